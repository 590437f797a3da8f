/*
 * Offers a picture of a view, or a link alone, for sharing and answers questions about camera,
 * photo and location permissions. Both share methods meet in `offer`, which loads the sharing code
 * only when it is needed. The permission methods reduce the answers from `permissions` to a
 * boolean or, for the location, to a word.
 */
import { gallery } from "../../gallery/gallery";
import { inBrowser } from "../../inBrowser";
import { isGranted, permissionStatus, requestPermission } from "../../permissions";
import { takePicture } from "./KinetraViewSnapshotter";

const ask = async (permission: string) => (await requestPermission(permission)) === "granted";

async function offer(picture: Blob | null, title: string, body: string, link: string) {
  if (!inBrowser) return true;
  const { share } = await import("./share");
  // Empty parts drop out, so a link without a body gets no blank line before it.
  return share({ picture, title, text: [body, link].filter(Boolean).join("\n") });
}

export const SocialShareModule = {
  async share(view: Element, link: string, _userAgent: string, body: string, title: string) {
    return offer(await takePicture(view), title, body, link);
  },
  shareLink: (link: string, body: string, _userAgent: string, title: string) =>
    offer(null, title, body, link),
  fetchLastSavedImage: gallery.newest,

  checkAVMediaTypeVideoAuthorizationStatus: async () => isGranted("CAMERA"),
  requestAccessForMediaTypeVideoAuthorization: () => ask("CAMERA"),
  checkPhotoLibraryAuthorizationStatus: async () => isGranted("PHOTO_LIBRARY"),
  requestPhotoLibraryoAuthorization: () => ask("PHOTO_LIBRARY"),

  async checkCoreLocationAuthorizationStatus() {
    // No answer yet is a case of its own here, while "denied" and "never_ask_again" both become
    // "Unavailable".
    const status = permissionStatus("ACCESS_COARSE_LOCATION");
    if (!status) return "Undetermined";
    return status === "granted" ? "Available" : "Unavailable";
  },

  async openSettings() {
    if (!inBrowser) return;
    const { showPermissions } = await import("./showPermissions");
    showPermissions();
  },
};
