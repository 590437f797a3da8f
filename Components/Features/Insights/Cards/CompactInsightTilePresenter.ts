import type { AppImpl, Insight, Picture } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import type { ReactNode } from "react";
import { primaryInfoOf } from "../Rules/insightPeriods";
import { getDescriptionStringForInsight, getHeadlineStringForInsight } from "../Texts/insightTexts";
import { lookOfCompactInsight, type Trend } from "./compactInsights";
import { UserFigures } from "./UserFigures";

export type CompactInsightProps = {
  headlineText?: string;
  contextText?: string;
  trend?: Trend;
  asset?: ReactNode;
  assetImage?: Picture;
};

/** One number beside its headline. */
export class CompactInsightTilePresenter<Props extends CompactInsightProps = CompactInsightProps>
  implements Presenter<Props>
{
  protected readonly app: AppImpl;
  protected readonly insight: Insight;
  private readonly queries = new OpenQueries();
  private readonly figures: UserFigures;
  private readonly relativeTimeSession;
  private view: ViewBinding<Props> | null = null;

  constructor({ app, insight }: { app: AppImpl; insight: Insight }) {
    this.app = app;
    this.insight = insight;
    this.figures = new UserFigures(app, "vo2_max");
    this.relativeTimeSession = app.getRelativeTime().session();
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
    return props as Props;
  }

  viewWillUpdate(view: ViewBinding<Props>) {
    this.view = view;
    this.relativeTimeSession.observe(this.push);
    this.figures.follow(this.queries, this.push);
  }

  viewWillNotUpdate() {
    this.view = null;
    this.relativeTimeSession.close();
    this.queries.closeAll();
  }

  protected push = () => this.view?.updatePresentedData(this.presentedData());
}
