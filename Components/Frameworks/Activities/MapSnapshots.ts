import { files } from "#phone/files";
import type { AppImpl, Platform } from "../Application/AppImpl";
import { taggedLog } from "../Native/Log";

/** Where the map view writes its pictures, and how their names begin. */
const PLACES: Record<Platform, { folder: string; prefix: string }> = {
  ios: { folder: files.documents, prefix: "snapshot-" },
  android: { folder: files.caches, prefix: "AirMapSnapshot" },
};

const { debug } = taggedLog("ActivityManager");

const nameOf = (path: string) => path.slice(path.lastIndexOf("/") + 1);

/** Remembers which picture file shows which map, and deletes the files that nobody remembers. */
export class MapSnapshots {
  constructor(private readonly app: AppImpl) {}

  async get(id: string): Promise<string> {
    try {
      const snapshot = await this.collection().find(id);
      if (!snapshot) return "";
      const path = `file://${this.place().folder}/${snapshot.uri}`;
      return (await files.exists(path)) ? path : "";
    } catch (error) {
      debug(`Error while fetching map snapshot from cache for ${id}: ${error}`);
      return "";
    }
  }

  async put(id: string, path: string) {
    try {
      // The picture of the next map may come while this entry is stored, and has none of its own yet.
      const names = await this.listFiles();
      await this.collection().insertOrUpdate([{ id, uri: nameOf(path) }]);
      const kept = new Set((await this.collection().all()).map(({ uri }) => uri));
      void this.removeFiles(names.filter((name) => !kept.has(name)));
    } catch (error) {
      debug(`Error while caching map snapshot for ${id}: ${error}`);
    }
  }

  async removeFiles(names?: string[]) {
    const { folder } = this.place();
    try {
      const unknown = names ?? (await this.listFiles());
      await Promise.all(unknown.map((name) => files.remove(`${folder}/${name}`)));
    } catch (error) {
      debug(`Error while updating map snapshot files: ${error}`);
    }
  }

  private async listFiles() {
    const { folder, prefix } = this.place();
    return (await files.list(folder)).filter((name) => name.startsWith(prefix));
  }

  private place() {
    return PLACES[this.app.getPlatform()];
  }

  private collection() {
    return this.app.getStoreManager().getCollection("activityMapSnapshots");
  }
}
