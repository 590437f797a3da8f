/*
 * Describes one tutorial page; isVideo tells whether graphic is a film or a picture.
 */
import type { ImageSourcePropType } from "react-native";
import type { DrawnFilm } from "#phone/video";

type Texts = { title: string; subtitle: string };

export type TutorialMessage = Texts &
  ({ isVideo: true; graphic: string | DrawnFilm } | { isVideo?: false; graphic: ImageSourcePropType });
