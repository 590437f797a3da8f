/*
 * Presents the account's trails in two sections, the selected ones and the rest, and opens the one
 * that is pressed. onBound follows the stored trails and then asks the manager for them; stored
 * trails are shown as soon as they come, while the end of the request only settles whether the
 * page still counts as loading. Changes to trails and isFetching there are followed by present,
 * which rebuilds the sections.
 */
import {
  type AppImpl,
  type FeedDocument,
  newKinetraTrailDocument,
  readTrails,
  StoreManagerKeys,
  type Trails,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { FeatureLines } from "@ui/Home/Activities/Rows/FeatureLines";
import type { KinetraTrailsProps } from "./KinetraTrailsView";

/** The account's trails: those on the watch, then the others. */
export class KinetraTrailsPresenter extends BasePresenter<KinetraTrailsProps> {
  static override readonly missingApp = "KinetraTrailsPresenterApp parameter is required";
  private readonly lines: FeatureLines;
  private trails: Trails | null = null;
  /**
   * Starts as true, so the first presentation already counts as loading and not as an empty
   * account.
   */
  private isFetching = true;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.lines = new FeatureLines(app);
  }

  presentedData(): KinetraTrailsProps {
    const { app } = this;
    const { trails_page__title, trails_page__description } = app.strings();
    return {
      title: trails_page__title.toUpperCase(),
      description: trails_page__description,
      rowsForSections: this.sections(),
      isLoading: this.isFetching && !this.trails,
      onRefresh: this.present,
      createLineViewForDocument: this.lines.lineFor,
      onSelectLine: this.openTrail,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  /**
   * Following before awaiting lets stored trails appear during the wait. Afterwards isLoading
   * turns false even if no trails came.
   */
  protected override async onBound() {
    const manager = this.app.getTrailsManager();
    this.queries.follow(manager.queryTrails(), ({ [StoreManagerKeys.Trails]: stored = null }) => {
      // With nothing stored this goes back to null, and the sections disappear.
      this.trails = (stored && readTrails(stored)) ?? null;
      this.present();
    });
    await manager.trails();
    this.isFetching = false;
    this.present();
  }

  /**
   * Three selected and no unselected trails give one section of three, as empty sections are
   * dropped. The key is also the text of the section's header.
   */
  private sections() {
    const { selected_trails = [], unselected_trails = [] } = this.trails ?? {};
    const { trails_synced_title, trails_archived_title } = this.app.strings();
    const section = (title: string, trails: typeof selected_trails, onWatch: boolean) => ({
      key: title.toUpperCase(),
      data: trails.map((trail) => newKinetraTrailDocument(trail, { onWatch })),
    });
    return [
      section(trails_synced_title, selected_trails, true),
      section(trails_archived_title, unselected_trails, false),
    ].filter(({ data }) => data.length > 0);
  }

  private readonly openTrail = (document: FeedDocument) =>
    getUi(this.app).getResolver().resolveOpenDetailsPage(document);
}
