import { files } from "#phone/files";

const FOLDER = "/pictures";

async function read(path: string) {
  const bytes = (await files.readBytes(path)) as Uint8Array<ArrayBuffer>;
  return new Blob([bytes], { type: `image/${path.split(".").at(-1)}` });
}

/** The phone's own pictures. The name of each file is the time at which it was taken. */
export const gallery = {
  read,

  /** The newest first. */
  async list() {
    const names = (await files.list(FOLDER)).sort().reverse();
    return names.map((name) => ({
      path: `file://${FOLDER}/${name}`,
      time: new Date(Number.parseInt(name, 10)),
    }));
  },

  async save(picture: Blob) {
    const path = `${FOLDER}/${Date.now()}.${picture.type.split("/")[1]}`;
    await files.writeBytes(path, new Uint8Array(await picture.arrayBuffer()));
  },

  /** An address that an image can show. */
  async newest() {
    const [picture] = await gallery.list();
    return picture ? URL.createObjectURL(await read(picture.path)) : null;
  },
};
