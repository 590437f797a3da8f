/*
 * Turns the ultimate rounds of an insight into rows with a title, metrics and the round itself,
 * and adds the texts of a pane that explains the term. An insight without rounds gives an empty
 * list, and the pane is still shown. The shared icon and text lines aren't part of the data, but
 * the inherited binding still presents it again as time passes.
 */
import type { LineMetric } from "@features/Activities/Common/Line/ActivityLineView";
import { getUltimateRoundMetrics } from "@features/Activities/Golf/UltimateRound/getUltimateRoundFooter";
import { ActivityTypeConsts, type UltimateRound } from "@framework";
import { type ActivityAssets, findActivityFeature } from "@ui/ActivityFeature";
import { getUi } from "@ui/getUi";
import { BaseInsightTilePresenter } from "./BaseInsightTilePresenter";

export type UltimateRoundsTileProps = {
  ultimateRoundDetails: {
    ultimateRoundTitle: string;
    ultimateRoundMetrics: LineMetric[];
    ultimateRound: UltimateRound;
  }[];
  ultimateRoundSubtitle: string;
  /**
   * Undefined if no golf feature is found, and the view then draws no rows.
   */
  assets?: ActivityAssets;
  /** Explains what an ultimate round is, until there are several courses to choose from. */
  showExplainPane: boolean;
  explainPaneTitle: string;
  explainPaneSubtitle: string;
  onOpenUltimateRound(round: UltimateRound): void;
};

/**
 * The largest number of rounds that still shows the pane: 2 rounds show it, 3 don't.
 */
const FEW = 2;

/** The ultimate round of each course. */
export class UltimateRoundsTilePresenter extends BaseInsightTilePresenter<UltimateRoundsTileProps> {
  presentedData(): UltimateRoundsTileProps {
    const { golf_ultimate_round_label, golf_ultimate_round_insight__explain_page_subtitle } =
      this.app.strings();
    const { ultimateRounds = [] } = this.insight;
    return {
      ultimateRoundDetails: ultimateRounds.map((ultimateRound) => ({
        ultimateRoundTitle: ultimateRound.courseName,
        ultimateRoundMetrics: getUltimateRoundMetrics(this.app, ultimateRound),
        ultimateRound,
      })),
      ultimateRoundSubtitle: golf_ultimate_round_label,
      assets: findActivityFeature(this.app, ActivityTypeConsts.golf.activityId)?.getAssets(),
      showExplainPane: ultimateRounds.length <= FEW,
      explainPaneTitle: golf_ultimate_round_label,
      explainPaneSubtitle: golf_ultimate_round_insight__explain_page_subtitle,
      onOpenUltimateRound: this.open,
    };
  }

  /**
   * An arrow function in a field keeps its presenter when the view calls it as a plain prop, and
   * it stays the same function in every presentation.
   */
  private readonly open = (ultimateRound: UltimateRound) =>
    getUi(this.app).startScreen("UltimateRoundView", { ultimateRound });
}
