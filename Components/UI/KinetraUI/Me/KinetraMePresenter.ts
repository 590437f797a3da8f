/*
 * Feeds the Me page with paired devices, goals, trails and sign-out. The queries followed in
 * onBound write into devices and trails and then present again, and presentedData builds new props
 * from those two fields each time. For device settings and goals the resolver names the screen to
 * start; a pressed trail is left to the resolver entirely.
 */
import {
  type AppImpl,
  type DeviceRecord,
  type FeedDocument,
  newDeviceDocument,
  newKinetraTrailDocument,
  StoreManagerKeys,
  type Trails,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { keepByDocument } from "../Home/keepByDocument";
import type { KinetraMeProps } from "./KinetraMeView";

export class KinetraMePresenter extends BasePresenter<KinetraMeProps> {
  private readonly app: AppImpl;
  /** By identifier of the connector. */
  private readonly devices = new Map<string, DeviceRecord[]>();
  /**
   * Null as long as the store has no entry; the page then has no trail sections.
   */
  private trails: Trails | null = null;
  /**
   * The arrow function puts off reading app, since this initializer runs before the constructor
   * has assigned it.
   */
  private readonly trailLines = keepByDocument((document) =>
    getUi(this.app).getResolver().resolveActivitiesLine(document),
  );

  constructor({ app }: { app: AppImpl }) {
    super();
    if (!app) throw new Error("KinetraMePresenter: app parameter is required");
    this.app = app;
  }

  /**
   * Devices of all connectors are joined in the order in which the connectors first reported, as a
   * Map keeps the place of a key that is set again. Two devices from one connector and one from
   * another give three entries.
   */
  presentedData(): KinetraMeProps {
    const strings = this.app.strings();
    const resolver = getUi(this.app).getResolver();
    return {
      title: strings.home_page__manage_label,
      devices: [...this.devices.values()].flat().map((device) => ({
        id: device.id,
        name: device.name,
        status: resolver.resolveLatestCard(newDeviceDocument(device)),
        onPressed: () => this.openSettings(device),
      })),
      addDeviceLabel: strings.device_status__add_new_device,
      addDeviceDescription: strings.device_status__add_new_device_description,
      onAddDevice: () => resolver.resolveStartPairingFlow(),
      goalsLabel: strings.manage_page__manage_goals_title,
      goalsDescription: strings.manage_page__manage_goals_subtitle,
      onGoals: this.onGoals,
      trails: this.trailSections(),
      newTrailLine: this.trailLines.get,
      onTrail: this.openTrail,
      signOutLabel: strings.account_settings_page__signout,
      onSignOut: this.onSignOut,
    };
  }

  /**
   * Each connector replaces only its own list, so its answer leaves the devices of the others in
   * place, and an empty answer removes the ones it had.
   */
  protected override onBound() {
    for (const connector of this.app.getConnectors())
      this.queries.follow(connector.query(), ({ paired }) => {
        this.devices.set(connector.getIdentifier(), paired);
        this.present();
      });
    const trails = this.app.getTrailsManager();
    this.queries.follow(trails.queryTrails(), ({ [StoreManagerKeys.Trails]: stored }) => {
      this.trails = stored ?? null;
      this.present();
    });
    // Only the request depends on being logged in; the query above is followed either way, so
    // trails already stored are still shown.
    if (this.app.getWebConnector().getStatus() === "loggedIn") trails.trails();
  }

  /**
   * The defaults cover a null trails field as well as a missing list. Sections without trails are
   * dropped: two selected and no unselected trails give one section.
   */
  private trailSections() {
    const { trails_synced_title, trails_archived_title } = this.app.strings();
    const { selected_trails = [], unselected_trails = [] } = this.trails ?? {};
    const section = (title: string, trails: typeof selected_trails, onWatch: boolean) => ({
      title: title.toUpperCase(),
      documents: trails.map((trail) => newKinetraTrailDocument(trail, { onWatch })),
    });
    return [
      section(trails_synced_title, selected_trails, true),
      section(trails_archived_title, unselected_trails, false),
    ].filter(({ documents }) => documents.length > 0);
  }

  /**
   * A field and not a method, so the view can call it detached from the presenter.
   */
  private openTrail = (document: FeedDocument) =>
    getUi(this.app).getResolver().resolveOpenDetailsPage(document);

  /**
   * The resolver may have no settings screen for a device; pressing it then does nothing.
   */
  private openSettings(device: DeviceRecord) {
    const ui = getUi(this.app);
    const settings = ui.getResolver().resolveDeviceSettings(device);
    if (settings) ui.startScreen(settings.routeName, settings.params);
  }

  private onGoals = () => {
    const ui = getUi(this.app);
    const route = ui.getResolver().resolveManageGoalPage();
    if (route) ui.startScreen(route);
  };

  private onSignOut = () => this.app.getUserManager().logout();
}
