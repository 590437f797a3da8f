import { inBrowser } from "../../inBrowser";

type Options = { width: number; height: number; cropping: boolean };

export const ImageCropPicker = {
  /** Completes with an address that images can show. Fails if the user has chosen no picture. */
  async openPicker(options: Options) {
    if (!inBrowser) throw new Error("There are no pictures here.");
    const { pickPicture } = await import("../../gallery/pickPicture");
    const picture = await pickPicture(options);
    if (!picture) throw new Error("No picture was chosen.");
    return { path: URL.createObjectURL(picture) };
  },
};
