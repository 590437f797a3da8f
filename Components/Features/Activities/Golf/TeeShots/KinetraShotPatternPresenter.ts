/*
 * Prepares the tee shot panel of a round: rows become points, points become ranges and an average,
 * and these are joined with the translated labels. This happens once, in the constructor, so
 * changed rows need a new presenter.
 */
import { type AppImpl, golfUnitOf, UNKNOWN_2DIGITS, Units } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import type { ScorecardHole } from "../Round/ScorecardHole";
import { createTeeShotsData } from "./createTeeShotsData";
import { getTeeShotPattern } from "./getTeeShotPattern";
import { type KinetraShotPatternProps, KinetraShotPatternView } from "./KinetraShotPatternView";

type Parts = { app: AppImpl; golfScorecardDataSource: ScorecardHole[] };

/**
 * One decimal even for whole numbers: 200 becomes "200.0" in English.
 */
const ONE_DIGIT = { minimumFractionDigits: 1, maximumFractionDigits: 1 };

export class KinetraShotPatternPresenter extends BasePresenter<KinetraShotPatternProps> {
  private readonly data: KinetraShotPatternProps;

  constructor({ app, golfScorecardDataSource }: Parts) {
    super({ app });
    const strings = app.strings();
    const pattern = getTeeShotPattern(createTeeShotsData(golfScorecardDataSource));
    // Swings alone are enough for the panel to exist, but a first shot without positions gives no
    // point. The placeholder then stands in for an average of 0.
    const average = pattern.dataSource.length
      ? app.getLocalizer().formatNumber(pattern.averageDistance, ONE_DIGIT)
      : UNKNOWN_2DIGITS;
    // The unit label comes from the app, while the lengths were converted by the unit of their
    // rows, so the two have to agree.
    this.data = {
      ...pattern,
      title: strings.metric_tee_shot_pattern,
      average: `${average} ${Units.toStringLong(strings, golfUnitOf(app))}`,
      subtitle: strings.metric_avg_tee_distance_long,
      averageShortLabel: strings.graph_avg_short,
      maxLabel: strings.graph_max_short,
    };
  }

  presentedData() {
    return this.data;
  }
}

/** Null for a round without measured shots. */
export const getShotPatternViewAndPresenter = (
  app: AppImpl,
  rows: ScorecardHole[],
): PresenterAndView | undefined =>
  rows.some(({ swings }) => swings.length)
    ? presenterAndView(
        new KinetraShotPatternPresenter({ app, golfScorecardDataSource: rows }),
        KinetraShotPatternView,
      )
    : undefined;
