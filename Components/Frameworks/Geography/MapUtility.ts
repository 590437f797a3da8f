/*
 * Finds out for each route map whether it must be shifted to fit maps of China. On iOS a request
 * passes the permission check, then the position lookup, and asks the web service for a vector if
 * the phone is in China; on other platforms it goes to the web service directly. Requests that
 * meet an undecided permission wait together behind one alert. Results come back through the
 * callbacks of each request.
 */
import { getCurrentPosition, type Position } from "#phone/position";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { taggedLog } from "../Native/Log";
import { showPermissionAlert } from "../Permissions/permissionAlert";
import type { BoundingBox } from "../Records/BoundingBox";
import { centreOfBoundingBox, isPointInChina, type TransformVector } from "./china";

/**
 * Milliseconds: 5 seconds to answer, and a position up to an hour old will do, as it only has to
 * tell whether the phone is in China.
 */
const POSITION_OPTIONS = { enableHighAccuracy: false, timeout: 5_000, maximumAge: 3_600_000 };

type Request = {
  boundingBox: BoundingBox;
  /**
   * True asks for a plain map, false says that no map can be shown.
   */
  onShowMapWithoutTransform(isMapAvailable: boolean): void;
  onTransformVector(vector: TransformVector): void;
};

const { debug } = taggedLog("MapUtility");

/** Decides whether a route map inside China is shifted, plain or not available. */
export class MapUtility extends BaseComponent {
  /**
   * Requests held back until the permission alert is answered.
   */
  private waiting: Request[] = [];
  private isAlertShowing = false;

  calculateTransformVector(
    boundingBox: BoundingBox,
    onShowMapWithoutTransform: Request["onShowMapWithoutTransform"],
    onTransformVector: Request["onTransformVector"],
  ) {
    debug("calculateTransformVector");
    const request = { boundingBox, onShowMapWithoutTransform, onTransformVector };
    void (this.getApp().getPlatform() === "ios" ? this.askLocation(request) : this.createVector(request));
  }

  private async askLocation(request: Request) {
    const status = await this.getApp().getPermissionManager().checkCoreLocationPermission();
    debug(`location authorizationStatus: ${status}`);
    if (status === "Available") this.locate(request);
    if (status === "Unavailable") request.onShowMapWithoutTransform(false);
    if (status === "Undetermined") this.waitForPermission(request);
  }

  private waitForPermission(request: Request) {
    debug(`add to callbacks${JSON.stringify(request.boundingBox)}`);
    this.waiting.push(request);
    // The alert already on screen will answer this request too, since it is in the list by now.
    if (this.isAlertShowing) return;
    debug("show permission alert");
    this.isAlertShowing = true;
    const { core_location_alert_title, core_location_alert_message, ok_button } = this.getApp().strings();
    void showPermissionAlert(
      this.getApp(),
      core_location_alert_title,
      core_location_alert_message,
      ok_button,
      null,
      () => this.answerWaiting(),
    );
  }

  private answerWaiting() {
    debug("_calculateAllTransformVectors");
    // The list is taken over and the flag cleared before any lookup starts, so a request that
    // comes later starts a new list with its own alert.
    const requests = this.waiting;
    this.waiting = [];
    this.isAlertShowing = false;
    // The permission is not checked again: if the phone still gives no position, locate() answers
    // false.
    for (const request of requests) this.locate(request);
  }

  private locate(request: Request) {
    debug(`_getLocationAndCreateVector${JSON.stringify(request.boundingBox)}`);
    getCurrentPosition(
      (position) => this.decide(request, position),
      (error) => {
        debug(`GeoLocation Lookup error: ${JSON.stringify(error)}`);
        request.onShowMapWithoutTransform(false);
      },
      POSITION_OPTIONS,
    );
  }

  private decide(request: Request, position: Position) {
    debug(`location: ${JSON.stringify(position)}`);
    // The phone's position decides whether a shift is needed, while the vector is computed for the
    // centre of the route. Mind the order of the arguments: longitude comes first.
    if (isPointInChina(position.coords.longitude, position.coords.latitude)) {
      void this.createVector(request);
      return;
    }
    debug("current location outside China");
    request.onShowMapWithoutTransform(true);
  }

  private async createVector({ boundingBox, onTransformVector }: Request) {
    debug(`_createVector${JSON.stringify(boundingBox)}`);
    const { lat, lng } = centreOfBoundingBox(boundingBox);
    const vector = await this.getApp()
      .getWebConnector()
      .getAutoNaviTransformVectorAsync({ latitude: lat, longitude: lng });
    if (!vector) return;
    debug(`Transform Vector: ${JSON.stringify(vector)}`);
    onTransformVector(vector);
  }
}

export const newMapUtility = ({ app }: Pick<ComponentParts, "app">) =>
  new MapUtility({ app, identifier: "MapUtility" });
