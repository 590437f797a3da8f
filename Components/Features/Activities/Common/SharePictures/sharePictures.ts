import type { Picture } from "@framework";
import cycleFirst from "./cycle-medal-1st.svg";
import cycleSecond from "./cycle-medal-2nd.svg";
import cycleThird from "./cycle-medal-3rd.svg";
import cycling from "./cycling-indoor.svg";
import golf from "./golf.svg";
import gym from "./gym.svg";
import runFirst from "./run-medal-1st.svg";
import runSecond from "./run-medal-2nd.svg";
import runThird from "./run-medal-3rd.svg";
import running from "./run-treadmill.svg";
import snow from "./ski-snowboard.svg";
import swimming from "./swim.svg";
import outdoors from "./trailrun-hike-freestyle.svg";

const square = (uri: string): Picture => ({ uri, width: 640, height: 640 });

/** The background of a shared picture, until the user takes a photo. */
export const sharePictures = {
  cycling: square(cycling),
  golf: square(golf),
  gym: square(gym),
  outdoors: square(outdoors),
  running: square(running),
  snow: square(snow),
  swimming: square(swimming),
};

/** For the first, second and third place of a personal best. */
export const medalPictures = {
  cycling: [cycleFirst, cycleSecond, cycleThird].map(square),
  running: [runFirst, runSecond, runThird].map(square),
};
