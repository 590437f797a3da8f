/*
 * Draws two activity lines with the same assets, the upper in the "gold" usage and the lower
 * "highlighted". Only the upper one can be pressed, and only if onShowUltimateRound is given.
 */
import { ActivityLineView } from "@features/Activities/Common/Line/ActivityLineView";
import { TouchableOpacity, View } from "react-native";
import type { SummaryProps } from "../PageViewProps";

/** This round, and below it the best holes of all rounds on the course. */
export function UltimateRoundLines(props: SummaryProps) {
  const { ultimateRoundAssets: assets, onShowUltimateRound } = props;
  // The assets decide whether there is anything to show; titles and metrics alone draw nothing.
  if (!assets) return null;
  // Without a handler the frame is a plain View, the spread below adds neither role nor onPress,
  // and the arrow is hidden, so the line doesn't look pressable.
  const Frame = onShowUltimateRound ? TouchableOpacity : View;
  return (
    <>
      <Frame {...(onShowUltimateRound && { role: "button", onPress: onShowUltimateRound })}>
        <ActivityLineView
          assets={assets}
          theme="dark"
          title={props.ultimateRoundTitle ?? ""}
          subtitle={props.ultimateRoundSubtitle}
          metrics={props.ultimateRoundMetrics}
          activityTypeViewUsage="gold"
          showArrow={Boolean(onShowUltimateRound)}
        />
      </Frame>
      <ActivityLineView
        assets={assets}
        theme="dark"
        title={props.ultimateRoundThisRoundTitle ?? ""}
        metrics={props.ultimateRoundThisRoundMetrics}
        activityTypeViewUsage="highlighted"
      />
    </>
  );
}
