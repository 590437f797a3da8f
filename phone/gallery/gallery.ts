import { files } from "#phone/files";

const FOLDER = "/pictures";

/** The phone's own pictures. What it hands out is an address that an image can show. */
export const gallery = {
  async save(picture: Blob) {
    const name = `${new Date().toISOString().replaceAll(":", "-")}.${picture.type.split("/")[1]}`;
    await files.writeBytes(`${FOLDER}/${name}`, new Uint8Array(await picture.arrayBuffer()));
    return URL.createObjectURL(picture);
  },

  async newest() {
    const name = (await files.list(FOLDER)).sort().at(-1);
    if (!name) return null;
    const bytes = (await files.readBytes(`${FOLDER}/${name}`)) as Uint8Array<ArrayBuffer>;
    return URL.createObjectURL(new Blob([bytes], { type: `image/${name.split(".").at(-1)}` }));
  },
};
