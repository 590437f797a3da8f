import { inBrowser } from "../../inBrowser";

type Options = { width: number; height: number; cropping: boolean };

function pickFile() {
  return new Promise<File>((resolve, reject) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = "image/*";
    input.onchange = () => (input.files?.length ? resolve(input.files[0]) : undefined);
    input.oncancel = () => reject(new Error("No picture was chosen."));
    input.click();
  });
}

export const ImageCropPicker = {
  /** Completes with the address of the picture, as an image can show it. */
  async openPicker({ width, height, cropping }: Options) {
    if (!inBrowser) throw new Error("There are no pictures here.");
    const file = await pickFile();
    if (!cropping) return { path: URL.createObjectURL(file) };
    const { cropPicture } = await import("./cropPicture");
    return { path: URL.createObjectURL(await cropPicture(file, width, height)) };
  },
};
