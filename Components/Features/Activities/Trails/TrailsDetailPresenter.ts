/*
 * Presents a trail with the page of an activity, reduced to its summary, and keeps the state of
 * the watch switch. The page is taken from the base presenter, and the parts that do not apply to
 * a trail are emptied or replaced. A toggle changes isOnWatch, isBusy and hasFailed and calls
 * presentSoon before and after the request, and watchSwitch turns the three fields into what is
 * shown.
 */
import type { AppImpl, DocumentOf, Picture } from "@framework";
import { tellFailure } from "@ui/tellFailedChange";
import { PagePresenter } from "../Details/PagePresenter";
import type { PageViewProps } from "../Details/PageViewProps";

export type TrailPageParams = { document: DocumentOf<"trail">; title: string; iconAsset: Picture };

/**
 * Compared with testID, so an item of the base page is dropped unless it is listed here.
 */
const MENU = ["ContextMenuItemMap", "ContextMenuItemSatellite", "ContextMenuItemViewMapOnWeb"];

/** Like the page of an activity, with a switch that puts the trail on the watch. */
export class TrailsDetailPresenter extends PagePresenter {
  private readonly trail: { app: AppImpl } & TrailPageParams;
  private isOnWatch: boolean;
  private isBusy = false;
  private hasFailed = false;

  constructor(parts: { app: AppImpl } & TrailPageParams) {
    const { app, document, title, iconAsset } = parts;
    super({ app, activityRecord: document.data, title, iconAsset });
    this.trail = parts;
    // Without options the trail counts as not on the watch.
    this.isOnWatch = document.options?.onWatch ?? false;
  }

  override presentedData(): PageViewProps {
    const page = super.presentedData();
    // The base values are spread first, so that the values of the trail replace them.
    return {
      ...page,
      summary: {
        ...page.summary,
        summaryFooterDetails: [],
        heroActivityMetric: null,
        isVantaroEnabled: false,
        onRenameActivity: undefined,
        watchSwitch: this.watchSwitch(),
      },
      backdrop: {
        ...page.backdrop,
        heroMode: this.trail.document.data.bounding_box ? "map" : "empty",
        splitRanges: undefined,
      },
      orderedPages: ["summary"],
      typeStates: [],
      onTypeSelected: undefined,
      contextMenuItems: page.contextMenuItems.filter(({ testID }) => MENU.includes(testID)),
    };
  }

  private watchSwitch() {
    const strings = this.trail.app.strings();
    const { isOnWatch: isOn, isBusy, hasFailed } = this;
    const subtitle = isOn ? strings.trails_archive_text : strings.trails_add_to_watch__text;
    return {
      title: isOn ? strings.trails_synced_title : strings.trails_add_to_watch_title,
      subtitle: hasFailed ? strings.edit_failed : subtitle,
      isOn,
      isBusy,
      onToggled: this.toggle,
    };
  }

  /** The switch moves immediately. It moves back if the service refuses, for example because the watch is full. */
  private readonly toggle = async () => {
    // A second tap during a request is ignored, so the step back below has just one change to
    // undo.
    if (this.isBusy) return;
    const { app, document } = this.trail;
    this.isOnWatch = !this.isOnWatch;
    this.isBusy = true;
    this.hasFailed = false;
    this.presentSoon();
    const isDone = await app.getTrailsManager().syncTrails(document.data.id, this.isOnWatch);
    this.isBusy = false;
    this.hasFailed = !isDone;
    if (!isDone) this.isOnWatch = !this.isOnWatch;
    // The failed subtitle needs a view to be seen in. Without one, the failure is told through the
    // app.
    if (!isDone && !this.view) tellFailure(app);
    this.presentSoon();
  };
}
