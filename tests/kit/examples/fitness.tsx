/*
 * Shows the week graph, its header and the tutorial pictures as named examples. Weeks owns the
 * state of the graph: a press on the button hides it, the graph then gets next as its animation
 * callback, and next moves on to the following row of WEEKS and shows the graph again. Weeks also
 * renders the graph's root extensions itself, in a layer fixed to the top left corner.
 */
import { dayjs, textsAreRead } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { RootExtensions } from "@ui/Root/RootExtensions";
import { tutorialPictures } from "@ui/Vantaro/Tutorial/tutorialPictures";
import { KinetraFitScoreGraph } from "@ui/Vantaro/Week/KinetraFitScoreGraph";
import { KinetraFitScoreHeader } from "@ui/Vantaro/Week/KinetraFitScoreHeader";
import { rollingWeek } from "@ui/Vantaro/Week/weekDays";
import type { FitScoreGraphZone } from "@ui/Vantaro/Week/ZoneRow";
import { useReducer, useState } from "react";
import { Image, View } from "react-native";
import type { Example } from "../Example";

// The module waits here because the next statement needs the app's strings at load time; whoever
// imports examples waits as well.
await textsAreRead;
const days = rollingWeek(newTestApp().strings(), dayjs());
const zones: FitScoreGraphZone[] = [
  { type: "inactive", label: "", subLabel: "0+" },
  { type: "active", label: "Active", subLabel: "100+" },
  { type: "improving", label: "Improving", subLabel: "500+" },
  { type: "overdrive", label: "Overdrive", subLabel: "1500+" },
];

const WEEKS = [
  [0, 0, 0, 0, 0, 0, 0],
  [0, 20, 120, 0, 250, 480, 90],
  [700, 640, 1490, 1400, 1450, 520, 510],
  [80, 1600, 300, 2100, 700, 0, 1800],
];

function Weeks() {
  // The count itself is not used: RootExtensions gets draw as its callback, and a new count makes
  // Weeks render and read extensions.all() again.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const [extensions] = useState(() => new RootExtensions(draw));
  const [week, setWeek] = useState(1);
  const [isShown, setShown] = useState(true);
  // Passed to the graph only while it is hidden, so the end of the appearing animation does not
  // skip to another week. The index wraps: after row 3 comes (3 + 1) % 4 = 0.
  const next = () => {
    setWeek((week + 1) % WEEKS.length);
    setShown(true);
  };
  const values = WEEKS[week];
  return (
    <View>
      <KinetraButton onPress={() => setShown(false)}>Another week</KinetraButton>
      <View style={{ height: 480 }}>
        <KinetraFitScoreGraph
          days={days}
          today="Today"
          values={values}
          formattedValues={values.map(String)}
          zones={zones}
          visible={isShown}
          isShowBubbles
          rootExtensionManager={extensions}
          animationsCompleteCallback={isShown ? undefined : next}
          onBubbleTapped={() => {}}
          onSetFinalBubblesXY={() => {}}
        />
      </View>
      <View style={{ position: "fixed" as "absolute", top: 0, left: 0 }}>
        {extensions.all().map(({ extension, state }) => extension.renderRootExtension(state))}
      </View>
    </View>
  );
}

export const examples: Example[] = [
  {
    name: "KinetraFitScoreHeader",
    isDark: true,
    element: (
      <View style={{ gap: 24 }}>
        <KinetraFitScoreHeader starCount={2} title="Nearly there" text="One more star, and you get fitter." />
        <KinetraFitScoreHeader starCount={0} title="Ready to get moving?" text="Every step counts." />
      </View>
    ),
  },
  { name: "KinetraFitScoreGraph", isDark: true, element: <Weeks /> },
  {
    name: "FitScoreTutorialPresenter",
    element: (
      <View style={{ gap: 8 }}>
        {Object.entries(tutorialPictures).map(([name, picture]) => (
          <Image key={name} source={picture} />
        ))}
      </View>
    ),
  },
];
