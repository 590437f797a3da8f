/*
 * Joins two native modules into one object: the functions for sharing and permissions are copied
 * from the first, and the picker of images is added from the second.
 */
import { NativeModules } from "react-native";

export type LocationAuthorization = "Available" | "Undetermined" | "Unavailable";
export type PickedImage = { path: string };

type NativeShare = {
  /**
   * Here `userAgent` comes before `body`, in `shareLink` after it. Both are strings, so the
   * compiler does not notice if they are swapped.
   */
  share(viewTag: unknown, link: string, userAgent: string, body: string, title: string): Promise<boolean>;
  shareLink(link: string, body: string, userAgent: string, title: string): Promise<boolean>;
  fetchLastSavedImage(): Promise<string | null>;
  checkAVMediaTypeVideoAuthorizationStatus(): Promise<boolean>;
  requestAccessForMediaTypeVideoAuthorization(): Promise<boolean>;
  checkPhotoLibraryAuthorizationStatus(): Promise<boolean>;
  requestPhotoLibraryoAuthorization(): Promise<boolean>;
  checkCoreLocationAuthorizationStatus(): Promise<LocationAuthorization>;
  openSettings(): void;
};

type PhotoLibrary = {
  openPicker(options: { width: number; height: number; cropping: boolean }): Promise<PickedImage>;
};

const photoLibrary: PhotoLibrary = NativeModules.ImageCropPicker;

export const SocialShareModule: NativeShare & {
  openPicker(width: number, height: number, cropping: boolean): Promise<PickedImage>;
} = {
  ...(NativeModules.SocialShareModule as NativeShare),
  // Turns the separate arguments into the options object that the native picker expects.
  openPicker: (width, height, cropping) => photoLibrary.openPicker({ width, height, cropping }),
};
