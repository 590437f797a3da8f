/*
 * Collects everything an activity's card in the feed shows and presents it again whenever a part
 * changes. The constructor sets up helpers for the map, details and sharing; onBound subscribes to
 * time, preferences, personal bests, profile and cohorts, which may answer in any order. Each
 * answer is stored in a field and followed by a call of present, so presentedData must cope with
 * any of them still lacking. Costly parts are wrapped in remember and take the state they depend
 * on as arguments.
 */
import { areCohortsAllowed } from "@features/Activities/Cohorts/CohortText";
import { createActivityCohortData } from "@features/Activities/Cohorts/createActivityCohortData";
import { remember } from "@features/Activities/Details/Contents/remember";
import {
  type ActivityCohortRecord,
  type ActivityDetails,
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  activityTypeOf,
  type DocumentOptions,
  type PersonalBestEntry,
  type PersonalBestRecord,
  type UserPreferences,
  type UserRecord,
} from "@framework";
import { type ActivityAssets, findActivityFeature } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { presenterAndView } from "@ui/Binding/Presenter";
import { KinetraMultipleChoiceOverlayPresenter } from "@ui/Controls/MultipleChoice/KinetraMultipleChoiceOverlayPresenter";
import { KinetraMultipleChoiceOverlayView } from "@ui/Controls/MultipleChoice/KinetraMultipleChoiceOverlayView";
import { getUi } from "@ui/getUi";
import { CardSharing } from "@ui/SocialShare/CardSharing";
import { type MapState, RouteMapAccess } from "../RouteMap/RouteMapAccess";
import type { ActivityCardProps } from "./ActivityCardView";
import { getActivityCardMenu, shareLinkOfCard } from "./activityCardMenu";
import { CardDetails } from "./CardDetails";
import { getCardExtension } from "./CardExtensionDetails";
import { cardPictures } from "./cardPictures";
import { getHeadline } from "./headline";

export type CardOptions = DocumentOptions & {
  /** Show par and score as the two main figures. */
  useGolfMetrics?: boolean;
};

type Parts = {
  app: AppImpl;
  activityRecord: ActivityRecord;
  /** Used if the activity has no name of its own. */
  title: string;
  assets: ActivityAssets;
  options?: CardOptions;
};

/** One activity in the feed. */
export class ActivityCardPresenter extends BasePresenter<ActivityCardProps> {
  static override readonly missingApp = "ActivityCardPresenter: app parameter is required";
  private readonly parts: Parts;
  private readonly relativeTime;
  private readonly mapAccess: RouteMapAccess;
  private readonly details: CardDetails;
  private readonly sharing: CardSharing;
  private readonly choice: KinetraMultipleChoiceOverlayPresenter;
  private readonly rootOverlay;
  /**
   * Null until the personal bests arrive, and also if this activity holds none.
   */
  private best: PersonalBestRecord | null = null;
  private cohorts: ActivityCohortRecord[] = [];
  /**
   * Stays false until the profile shows that the user permits comparison, so no tier appears
   * before that.
   */
  private isCompared = false;
  private hasAutoPauses = false;

  constructor(parts: Parts) {
    super(parts);
    const { app, activityRecord } = parts;
    // Checked before the record's box and links are read below, so that a missing record is
    // reported by this message.
    if (!activityRecord) throw new Error("ActivityCardPresenter: activityRecord parameter is required");
    this.parts = parts;
    this.relativeTime = app.getRelativeTime().session();
    this.mapAccess = new RouteMapAccess(app, activityRecord.bounding_box, this.present);
    this.details = new CardDetails(app, activityRecord.links.self, this.present);
    this.sharing = new CardSharing(app, this.present);
    // The overlay in the presented data and the one opened by chooseShare must be the same
    // presenter, or the share choices would not appear on this card.
    this.choice = new KinetraMultipleChoiceOverlayPresenter({ app });
    this.rootOverlay = presenterAndView(this.choice, KinetraMultipleChoiceOverlayView);
  }

  presentedData(): ActivityCardProps {
    const { app, mapAccess, best, rootOverlay } = this;
    const { activityRecord: activity, title, assets, options = {} } = this.parts;
    const units = app.getUserPreferences();
    const entries = this.getEntries(units, this.hasAutoPauses);
    const { primary, secondary } = this.getHeadline(
      app,
      activity,
      entries,
      units,
      Boolean(options.useGolfMetrics),
    );
    const menu = this.getMenu(mapAccess.state);
    // `overall` names which entry of the record is the main one. That entry supplies the medal,
    // the extension and the position passed on when sharing.
    const entry = best?.[best.overall];
    // The state of the map and the details is passed in rather than read inside, so that a change
    // of either leads to a new result.
    const hero = this.getHero(units, mapAccess.state, this.details.record, this.details.areMissing);
    return {
      ...this.sharing.presentedData(),
      contextMenuItems: menu,
      onContextMenuItemSelected: this.chooseFromMenu,
      strings: app.strings(),
      title: activity.labels?.name || title,
      subtitle: this.getSubtitle(),
      opaqueId: options.owner && app.getSocialManager().getUserDisplayInfo(options.owner).opaqueId,
      assets,
      primaryMetric: primary,
      secondaryMetric: secondary,
      ...hero,
      activityTypeViewUsage: entry?.medal ?? (hero.map ? "busyBackground" : "default"),
      heroActivityMetric: options.showActivityScore
        ? entries.find(({ type }) => type === "activity_score")
        : undefined,
      cohortUpperTier: this.isCompared ? this.getTier(this.cohorts) : undefined,
      extensionDetails: this.getExtension(units, entry),
      onChooseCTAShare: this.chooseShare,
      rootOverlay,
    };
  }

  protected override onBound() {
    const { app, queries, details } = this;
    const { activityRecord, options } = this.parts;
    const { id } = activityRecord;
    queries.followTime(this.relativeTime, this.present);
    // With an owner, the activity is another user's and its details are fetched; the user's own
    // are followed in the store.
    if (options?.owner) void details.fetch();
    else details.followStored();
    queries.follow(app.getPersonalBests().queryPersonalBests(), (records) => {
      // Replaced by null if the activity is no longer among the records, so that an old medal does
      // not stay on the card.
      this.best = records[id] ?? null;
      this.present();
    });
    queries.followPreferences(app, this.present);
    queries.follow(app.getUserManager().query(), (user) => this.takeUser(user));
    queries.follow(app.getActivityManager().queryActivityCohorts({ activity_id: id }), (cohorts) => {
      // Stored whether or not comparison is permitted: presentedData checks isCompared, so the
      // profile may arrive before or after the cohorts.
      this.cohorts = cohorts;
      this.present();
    });
  }

  protected override onReleased() {
    // The details helper is not among the queries followed in onBound, so it is closed here.
    this.details.close();
  }

  private takeUser({ profileInfo }: UserRecord) {
    const { content } = profileInfo;
    // Without profile content the earlier settings are kept and nothing is presented again.
    if (!content) return;
    const { fullType = "" } = activityTypeOf(this.parts.activityRecord.activity_type_id_hx);
    // The setting is stored per activity type, under the type's full name. A type without an entry
    // counts as having no auto pauses.
    this.hasAutoPauses = Boolean(content.user_prefs?.auto_pauses_enabled?.[fullType]);
    this.isCompared = areCohortsAllowed(content);
    this.present();
  }

  private getFeature() {
    return findActivityFeature(this.app, this.parts.activityRecord.activity_type_id_hx);
  }

  private getSubtitle() {
    const { activityRecord, options } = this.parts;
    const start = activityRecord.start_datetime_user;
    // This is the session that onBound follows, so the subtitle can be renewed as time passes.
    const time = this.relativeTime.getRelativeTimeSubscribeIfSooner(start, { showLastWeek: false });
    const nickname = options?.owner?.nickname;
    return nickname ? `${nickname}, ${time}` : time;
  }

  private readonly getHeadline = remember(getHeadline);
  /**
   * The units are not used in the body. They are an argument so that the call differs once the
   * preferences change, since the formatted values depend on them; getEntries and getHero do the
   * same.
   */
  private readonly getExtension = remember((_units: UserPreferences, entry: PersonalBestEntry | undefined) =>
    getCardExtension(this.app, entry),
  );

  private readonly getEntries = remember((_units: UserPreferences, hasAutoPauses: boolean) =>
    this.app.getMetrics().availableSummaryMetrics(this.parts.activityRecord, null, hasAutoPauses),
  );

  private readonly getTier = remember((cohorts: ActivityCohortRecord[]) => {
    // Without aggregates, distance and speed are undefined. A tier is still possible because it
    // rests on the percentile in the cohorts, not on these values.
    const { activity_type_id_hx, aggregates = {} } = this.parts.activityRecord;
    const { distance_total, moving_speed_avg } = aggregates;
    // Only the ranking text carries a tier, from percentile 55 up. At 50 there is a text but
    // nothing for the card.
    return createActivityCohortData(this.app, activity_type_id_hx, cohorts, distance_total, moving_speed_avg)
      ?.upperTier;
  });

  /**
   * The menu depends on the state of the map, so chooseFromMenu has to ask for it with the same
   * state for an index to mean the same item.
   */
  private readonly getMenu = remember((mapState: MapState) =>
    getActivityCardMenu({
      app: this.app,
      activity: this.parts.activityRecord,
      mapState,
      isOwn: !this.parts.options?.owner,
      onSharePicture: this.sharePicture,
    }),
  );

  /** Top of the card: a map if there is one, else a graph, else the sport's picture. */
  private readonly getHero = remember(
    (_units: UserPreferences, mapState: MapState, details: ActivityDetails | null, areMissing: boolean) => {
      const { app, mapAccess } = this;
      const { activityRecord: activity, assets } = this.parts;
      const feature = this.getFeature();
      // A map is shown as soon as it is ready, even before the details arrive: the box sets the
      // area while path and pins stay undefined. Once the details are known to be missing, the map
      // is dropped, and the graph or the sport's picture takes its place.
      const isMap = mapState === "ready" && !areMissing;
      return {
        activityPlaceholder: assets.placeholder,
        map:
          isMap && activity.bounding_box
            ? {
                id: activity.links.self,
                boundingBox: mapAccess.placeBox(activity.bounding_box),
                path: details ? mapAccess.placePath(details.time_series?.position ?? []) : undefined,
                pins: details ? feature?.getMapPins?.(details.hole) : undefined,
                mapType: feature?.getMapTypes()[0] ?? "standard",
                mapSource: mapAccess.source,
              }
            : undefined,
        graphMetric: details && !isMap ? this.findGraph(details) : undefined,
        mapPictures: app.getPlatform() === "ios" && mapAccess.source === "standard" ? getUi(app) : undefined,
      };
    },
  );

  private findGraph(details: ActivityDetails) {
    const [graph] = this.app.getMetrics().availableGraphMetrics(this.parts.activityRecord, details);
    // The first available graph is the one considered. Without an average, or with an average of
    // 0, the card gets no graph, and later ones are not tried.
    return graph?.average ? graph : undefined;
  }

  private readonly chooseFromMenu = (index: number) => {
    // An index without an item does nothing.
    void this.getMenu(this.mapAccess.state)[index]?.choose();
  };

  private readonly sharePicture = () => {
    const { golf } = ActivityTypeConsts;
    // Golf has a share card of its own; the other sports use the common one.
    const isGolf = this.parts.activityRecord.activity_type_id_hx === golf.activityId;
    void this.sharing.share(isGolf ? "GolfCard" : "ActivityCard");
  };

  private readonly chooseShare = () => {
    const { app, choice, best } = this;
    const { activityRecord } = this.parts;
    const strings = app.strings();
    const hide = () => choice.resetAndHideOverlay();
    const option = (optionIcon: object, optionText: string, choose: () => unknown) => ({
      optionIcon,
      optionText,
      onOptionPressed() {
        // The overlay is closed before the choice runs, so it does not stay open over the screen
        // or dialog that follows.
        hide();
        void choose();
      },
    });
    choice.showMultipleChoiceOverlay(
      [
        option(cardPictures.ic_link_darkgray, strings.share_activity_url, () =>
          shareLinkOfCard(app, activityRecord),
        ),
        option(cardPictures.ic_images, strings.activity__context_menu__share_image, () => {
          // Read when the user chooses, from the record held when the overlay was opened. Without
          // a personal best, the position is undefined and the screen starts without a ranking.
          getUi(app).startScreen("ShareView", { activityRecord, rankingCTA: best?.[best.overall]?.position });
          this.track("SocialSharing", "Enter", "CTA");
        }),
      ],
      strings.cancel_button,
      hide,
    );
  };
}
