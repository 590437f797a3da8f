/*
 * Answers permission questions on iOS, where many have a constant answer and only camera, pictures
 * and the core location status reach the native module. A request for camera or pictures shows an
 * explanation, then stores its name and only then puts the system's question. Once the name is
 * stored, the same explanation leads to the settings.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { SocialShareModule } from "../Native/SocialShareModule";
import type { PermissionManager } from "./PermissionManager";
import { explainAndRequest } from "./permissionAlert";
import { updatePermissionStatus } from "./permissionStatus";

/**
 * Shared by the fields below. It ignores a title or text and shows nothing, so callers can use the
 * same calls as on Android.
 */
const allowed = async () => true;

/** Asks only for camera and pictures. The system itself asks for everything else on first use. */
export class IOSPermissionManagerImpl extends BaseComponent implements PermissionManager {
  readonly checkLocationServicePermission = allowed;
  readonly requestLocationServicePermission = allowed;
  readonly checkAndRequestLocationServicePermission = allowed;
  readonly checkWriteExternalStoragePermission = allowed;
  readonly requestWriteExternalStoragePermission = allowed;
  readonly checkAndRequestWriteExternalStoragePermission = allowed;
  readonly checkPhoneNotificationPermission = allowed;
  readonly requestPhoneNotificationPermission = allowed;
  readonly requestPhoneNotificationPermissionWithoutInfo = allowed;
  readonly checkContactsPermission = allowed;
  readonly requestContactsPermission = allowed;

  constructor(parts: ComponentParts) {
    super(parts);
    if (!parts.app) throw new Error("IOSPermissionManagerApp parameter is required");
  }

  /**
   * Passes on what the native module reports, so it can differ from the constant true of
   * checkLocationServicePermission.
   */
  checkCoreLocationPermission() {
    return SocialShareModule.checkCoreLocationAuthorizationStatus();
  }

  checkCameraPermission() {
    return SocialShareModule.checkAVMediaTypeVideoAuthorizationStatus();
  }

  requestCameraPermission(title: string, text: string) {
    // Handed over without being called: the system's question has to wait for the explanation's
    // first button.
    const request = SocialShareModule.requestAccessForMediaTypeVideoAuthorization;
    // The name is just a key in the stored list. Under a changed name, a question already put
    // would count as new.
    return this.explainAndRequestOnce("cameraAuthorization", title, text, request);
  }

  checkGalleryPermission() {
    return SocialShareModule.checkPhotoLibraryAuthorizationStatus();
  }

  requestGalleryPermission(title: string, text: string) {
    const request = SocialShareModule.requestPhotoLibraryoAuthorization;
    return this.explainAndRequestOnce("photoLibraryAuthorization", title, text, request);
  }

  /** iOS shows each question only once. */
  private explainAndRequestOnce(name: string, title: string, text: string, request: () => Promise<boolean>) {
    return explainAndRequest(this.getApp(), name, title, text, async () => {
      // Stored before the question is put, so the next explanation leads to the settings whatever
      // the answer is, even if the app ends meanwhile. The second button does not come here, so
      // declining the explanation leaves the question unused.
      await updatePermissionStatus(this.getApp().getStoreManager(), name);
      return request();
    });
  }
}
