/*
 * Turns an insight into a headline, a context line and a look. Texts and look get the same
 * options, made of the relative time session, the user profile and the latest VO2 max, so they
 * rest on the same figures. Once bound, the figures are followed with present as the callback,
 * which brings new ones to the tile.
 */
import type { AppImpl, Insight, Picture } from "@framework";
import type { ReactNode } from "react";
import { primaryInfoOf } from "../Rules/insightPeriods";
import { getDescriptionStringForInsight, getHeadlineStringForInsight } from "../Texts/insightTexts";
import { BaseInsightTilePresenter } from "../Tiles/BaseInsightTilePresenter";
import { lookOfCompactInsight, type Trend } from "./compactInsights";
import { UserFigures } from "./UserFigures";

export type CompactInsightProps = {
  headlineText?: string;
  contextText?: string;
  trend?: Trend;
  asset?: ReactNode;
  assetImage?: Picture;
};

/** A number with a headline beside it. */
export class CompactInsightTilePresenter<
  Props extends CompactInsightProps = CompactInsightProps,
> extends BaseInsightTilePresenter<Props> {
  private readonly figures: UserFigures;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    this.figures = new UserFigures(parts.app, "vo2_max");
  }

  presentedData(): Props {
    const { app, insight, relativeTimeSession } = this;
    const { userProfile, latest: vo2max } = this.figures;
    const options = { relativeTimeSession, userProfile, vo2max };
    const props: CompactInsightProps = {
      headlineText: getHeadlineStringForInsight(app, insight, options),
      contextText: getDescriptionStringForInsight(app, insight, options),
      ...lookOfCompactInsight(insight, primaryInfoOf(insight), options),
    };
    // The cast is needed because Props may be wider than what is built here. A subclass that
    // widens it has to add the rest, as CompactInsightCardPresenter does.
    return props as Props;
  }

  protected override onBound() {
    super.onBound();
    this.figures.follow(this.queries, this.present);
  }
}
