/*
 * Declares what the app can ask about permissions on either platform and picks the class that
 * answers. Callers hold only the interface, so both classes offer all its methods, with constant
 * answers where they ask nothing. The choice is made when the manager is created and stays for its
 * life.
 */
import type { BaseComponent, ComponentParts } from "../Application/BaseComponent";
import type { LocationAuthorization } from "../Native/SocialShareModule";
import { AndroidPermissionManagerImpl } from "./AndroidPermissionManager";
import { IOSPermissionManagerImpl } from "./IOSPermissionManager";

type Answer = Promise<boolean>;

/** Methods complete with true if the app may go on. Those with a title and a text explain the request first. */
export interface PermissionManager extends BaseComponent {
  checkLocationServicePermission(): Answer;
  requestLocationServicePermission(title: string, text: string): Answer;
  checkAndRequestLocationServicePermission(): Answer;
  /**
   * A status, not a yes or no. It must be compared and not tested for truth, since even
   * "Unavailable" is a non-empty string.
   */
  checkCoreLocationPermission(): Promise<LocationAuthorization>;
  checkCameraPermission(): Answer;
  requestCameraPermission(title: string, text: string): Answer;
  checkGalleryPermission(): Answer;
  requestGalleryPermission(title: string, text: string): Answer;
  checkWriteExternalStoragePermission(): Answer;
  requestWriteExternalStoragePermission(title: string, text: string): Answer;
  checkAndRequestWriteExternalStoragePermission(title: string, text: string): Answer;
  checkPhoneNotificationPermission(): Answer;
  requestPhoneNotificationPermission(title: string, text: string): Answer;
  requestPhoneNotificationPermissionWithoutInfo(): Answer;
  checkContactsPermission(): Answer;
  requestContactsPermission(): Answer;
}

/**
 * Whatever is not "android" gets the iOS class, so a third platform would need a case of its own.
 */
export const newPermissionManager = ({ app }: Pick<ComponentParts, "app">): PermissionManager =>
  app.getPlatform() === "android"
    ? new AndroidPermissionManagerImpl({ app, identifier: "androidpermissionmanager" })
    : new IOSPermissionManagerImpl({ app, identifier: "iospermissionmanager" });
