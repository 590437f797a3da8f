/*
 * Draws a pressable row for each ultimate round and, below the rows, a pane that explains the
 * term. The rows need the activity assets and are left out without them, while the pane depends on
 * its own flag, so either can appear alone. A press hands the row's round back through the
 * callback, and opening the screen is left to the presenter.
 */
import { ActivityLineView } from "@features/Activities/Common/Line/ActivityLineView";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import { insightPictures } from "../Pictures/insightPictures";
import type { UltimateRoundsTileProps } from "./UltimateRoundsTilePresenter";

export class UltimateRoundsTileView extends PureComponent<UltimateRoundsTileProps> {
  override render() {
    // One set of assets serves all the rows, so it is checked once, before the list, and not for
    // each round.
    const { ultimateRoundDetails, ultimateRoundSubtitle, assets, onOpenUltimateRound } = this.props;
    // The flag comes from the number of rounds: with 1 or 2 the pane follows the rows, with 3 the
    // rows stand alone, and with none only the pane is left.
    const { showExplainPane, explainPaneTitle, explainPaneSubtitle } = this.props;
    this.componentWillRender();
    return (
      <View>
        {assets &&
          ultimateRoundDetails.map(({ ultimateRoundTitle, ultimateRoundMetrics, ultimateRound }, index) => (
            <TouchableOpacity
              // biome-ignore lint/suspicious/noArrayIndexKey: two courses can share a name
              key={index}
              role="button"
              onPress={() => onOpenUltimateRound(ultimateRound)}
            >
              <ActivityLineView
                assets={assets}
                title={ultimateRoundTitle}
                subtitle={ultimateRoundSubtitle}
                metrics={ultimateRoundMetrics}
                theme="light"
                activityTypeViewUsage="gold"
              />
            </TouchableOpacity>
          ))}
        {showExplainPane && (
          <View style={styles.pane}>
            <Image
              source={insightPictures.graphic_ultimate_round}
              resizeMode="contain"
              style={styles.picture}
            />
            <View style={styles.row}>
              <Image source={insightPictures.ic_ultimateround} style={styles.icon} />
              <View style={styles.texts}>
                <KinetraLabel look="title" style={styles.title}>
                  {explainPaneTitle}
                </KinetraLabel>
                <KinetraLabel look="caption">{explainPaneSubtitle}</KinetraLabel>
              </View>
            </View>
          </View>
        )}
      </View>
    );
  }
}

/**
 * The texts take the width that the icon and the gap leave, so a long explanation wraps beside the
 * icon. The pane's top border sets it apart from the rows above.
 */
const styles = StyleSheet.create({
  pane: { borderTopWidth: 1, borderColor: Theme.colors.common.gray },
  picture: { alignSelf: "center" },
  row: { flexDirection: "row", alignItems: "center", gap: 16, marginTop: 6, padding: 16 },
  icon: { width: 40, height: 40 },
  texts: { flex: 1 },
  title: { marginBottom: 2 },
});
