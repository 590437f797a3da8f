/*
 * Shows the golf scorecard, the shot pattern and the putts per hole, with rounds made by the
 * service's own course and round generators. newHoles plays a round and rowsOf turns it into
 * scorecard data, which feeds both the scorecard and the shot pattern. Only the scorecard is
 * interactive: edited strokes and putts go through rescore into its state, and the rows are
 * derived anew on the next render.
 */
import { PuttsPerHoleExtensionPresenter } from "@features/Activities/Golf/Putts/PuttsPerHoleExtensionPresenter";
import { PuttsPerHoleExtensionView } from "@features/Activities/Golf/Putts/PuttsPerHoleExtensionView";
import { getScorecardData } from "@features/Activities/Golf/Round/ScorecardHole";
import { ScorecardSectionList } from "@features/Activities/Golf/Scorecard/ScorecardSectionList";
import { KinetraShotPatternPresenter } from "@features/Activities/Golf/TeeShots/KinetraShotPatternPresenter";
import { KinetraShotPatternView } from "@features/Activities/Golf/TeeShots/KinetraShotPatternView";
import type { ActivityRecord, Insight } from "@framework";
import { courseNear } from "@service/account/golf/course";
import { playRound, rescore } from "@service/account/golf/round";
import { useState } from "react";
import { View } from "react-native";
import { app } from "../app";
import type { Example } from "../Example";

const newHoles = (isStableford = false) => playRound(courseNear({ lat: 52.4, lng: 4.6 }), 7, isStableford);
/**
 * The activity record holds just the scoring system, hence the cast. Pass the same isStableford
 * here as to newHoles, or the round and its rows follow different systems.
 */
const rowsOf = (hole: ReturnType<typeof newHoles>, isStableford = false) =>
  getScorecardData(app, { stableford_system: isStableford ? "STABLEFORD" : "NONE" } as ActivityRecord, {
    hole,
  })!;

function Scorecard({ isStableford = false }) {
  // The initializer function keeps the round from being generated again on each render, and each
  // Scorecard plays its own.
  const [holes, setHoles] = useState(() => newHoles(isStableford));
  return (
    <View style={{ height: 560, marginHorizontal: -16 }}>
      <ScorecardSectionList
        scorecardDatasource={rowsOf(holes, isStableford)}
        isStableford={isStableford}
        strings={app.strings()}
        onChangeActiveHole={() => {}}
        onUpdateShotsDone={(id, strokes, putts) => setHoles(rescore(holes, [{ id, strokes, putts }]))}
      />
    </View>
  );
}

const pattern = new KinetraShotPatternPresenter({ app, golfScorecardDataSource: rowsOf(newHoles()) });

/**
 * The figures agree with each other: the counts add up to 54 holes, and weighted by their index
 * they give 102 / 54, about 1.9. Change them together.
 */
const putts = new PuttsPerHoleExtensionPresenter(app, {
  infos: [
    { usageHint: "primary", newValue: 1.9, extraData: { numberOfHoles: 54, puttsStats: [1, 12, 34, 6, 1] } },
  ],
} as unknown as Insight);

export const examples: Example[] = [
  { name: "ScorecardSectionList", element: <Scorecard /> },
  { name: "ScorecardSectionList, Stableford", element: <Scorecard isStableford /> },
  { name: "KinetraShotPatternView", element: <KinetraShotPatternView {...pattern.presentedData()} /> },
  { name: "PuttsPerHoleExtensionView", element: <PuttsPerHoleExtensionView {...putts.presentedData()} /> },
];
