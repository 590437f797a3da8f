/*
 * Gives the features of the different sports their common behaviour: matching documents by
 * activity type, and building the card, the feed line and the details page. A subclass supplies
 * the assets and the content of its line, and may adjust the card options or the title. Documents
 * pass through doesDocumentTypeMatch before a card or page is made, which also narrows their type
 * so that the activity record can be read. Lines follow a rule of their own: they are made for the
 * user's activities and for the note about an empty list.
 */
import {
  type ActivityRecord,
  activityTypeOf,
  BaseComponent,
  type ComponentParts,
  type FeatureOptions,
  type FeedDocument,
} from "@framework";
import type { ActivityAssets, ActivityFeature, MapType } from "@ui/ActivityFeature";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureLine, LineOptions } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import type { RouteTable } from "@ui/Navigation/RouteEntry";
import { activityRoutes } from "./activityRoutes";
import { ActivityCardPresenter, type CardOptions } from "./Card/ActivityCardPresenter";
import { ActivityCardView } from "./Card/ActivityCardView";
import { EmptyActivitiesLinePresenter } from "./EmptyLine/EmptyActivitiesLinePresenter";
import { EmptyActivitiesLineView } from "./EmptyLine/EmptyActivitiesLineView";
import { ActivityLineView } from "./Line/ActivityLineView";

type ActivityFeatureParts = ComponentParts & {
  /** If there are several, the first one is used where only one is possible. */
  id: number | number[];
};

type ActivityDocument = Extract<FeedDocument, { type: "sport_activity" | "social_sport_activity" }>;

const isEmptyList = (document: FeedDocument) =>
  document.type === "assistive" && document.data.type === "empty-activities";

export abstract class BaseActivityFeature extends BaseComponent implements ActivityFeature {
  private readonly activityIds: number[];
  /**
   * Spread after the document's own options in newCard, so a value set by a subclass wins.
   */
  protected readonly cardOptions: CardOptions = {};

  constructor({ id, ...parts }: ActivityFeatureParts) {
    super(parts);
    // Accepts one id or a list and stores a list in both cases.
    this.activityIds = [id].flat();
  }

  abstract getAssets(): ActivityAssets;
  abstract newLineForActivityDocument(
    document: FeedDocument,
    options: LineOptions,
  ): PresenterAndView | undefined;

  routes(): RouteTable {
    return activityRoutes;
  }

  traits() {
    return ["activity"];
  }

  match({ activityTypeId }: FeatureOptions) {
    // A request without an activity type matches no sport.
    return activityTypeId !== undefined && this.activityIds.includes(activityTypeId);
  }

  getActivityIds() {
    return this.activityIds;
  }

  /**
   * The activity card uses the first entry, so the order sets its default map.
   */
  getMapTypes(): MapType[] {
    return ["standard", "satellite"];
  }

  getStatsMetrics() {
    // Returns a copy, so a caller that changes the list does not alter that of the activity type.
    // With several ids the first one decides the metrics.
    return [...(activityTypeOf(this.activityIds[0]).stats ?? [])];
  }

  getSplitMetrics() {
    return [...(activityTypeOf(this.activityIds[0]).split ?? [])];
  }

  matchesActivityRecord({ activity_type_id_hx }: ActivityRecord) {
    return this.activityIds.includes(activity_type_id_hx);
  }

  doesDocumentTypeMatch(document: FeedDocument): document is ActivityDocument {
    const { type, data } = document;
    // The document type is tested first because only these two types are known to carry an
    // activity record as their data.
    return (
      (type === "sport_activity" || type === "social_sport_activity") && this.matchesActivityRecord(data)
    );
  }

  openDetailsPage(document: FeedDocument) {
    // False tells the caller that the document belongs to another feature and that no screen was
    // started.
    if (!this.doesDocumentTypeMatch(document)) return false;
    const { data: activityRecord, options } = document;
    const { name: title, lightIcon: iconAsset } = this.getAssets();
    const owner = options?.owner;
    getUi(this.getApp()).startScreen("PageView", { activityRecord, title, iconAsset, owner });
    return true;
  }

  /** Used if the activity has no name of its own. */
  protected getTitle(_activity: ActivityRecord) {
    return this.getAssets().name;
  }

  newCard(document: FeedDocument): PresenterAndView | undefined {
    if (!this.doesDocumentTypeMatch(document)) return;
    const { data: activityRecord, options } = document;
    const presenter = new ActivityCardPresenter({
      app: this.getApp(),
      activityRecord,
      title: this.getTitle(activityRecord),
      assets: this.getAssets(),
      options: { ...options, ...this.cardOptions },
    });
    return presenterAndView(presenter, ActivityCardView);
  }

  newLine(document: FeedDocument, options: LineOptions): FeatureLine | null {
    // Handled before the activity types because this document has no activity. Its line has no
    // details page to open.
    if (isEmptyList(document)) {
      const presenter = new EmptyActivitiesLinePresenter({ app: this.getApp() });
      const ui = presenterAndView(presenter, EmptyActivitiesLineView);
      return { ui, hasDetails: false, testId: "Assistive Line" };
    }
    // Social activities get no line, only a card. If the subclass returns undefined, the result is
    // null.
    const ui = document.type === "sport_activity" && this.newLineForActivityDocument(document, options);
    return ui ? { ui, hasDetails: true, testId: "Activity Line" } : null;
  }

  /**
   * Must agree with the views chosen in newLine. Undefined means that no fixed height is known for
   * the document.
   */
  getLineHeight(document: FeedDocument) {
    if (isEmptyList(document)) return EmptyActivitiesLineView.fixedHeight;
    return document.type === "sport_activity" ? ActivityLineView.fixedHeight : undefined;
  }
}
