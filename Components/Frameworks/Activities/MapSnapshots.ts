import { files } from "#phone/files";
import type { AppImpl, Platform } from "../Application/AppImpl";
import { taggedLog } from "../Native/Log";
import type { MapSnapshotRecord } from "../Store/schemas";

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
      await this.collection().insertOrUpdate([{ id, uri: nameOf(path) }]);
      void this.removeFiles(() => this.collection().all());
    } catch (error) {
      debug(`Error while caching map snapshot for ${id}: ${error}`);
    }
  }

  async removeFiles(getKept = async (): Promise<MapSnapshotRecord[]> => []) {
    const { folder, prefix } = this.place();
    try {
      // List the files first: a picture that is added in between would otherwise count as unknown and be deleted.
      const names = await files.list(folder);
      const kept = new Set((await getKept()).map(({ uri }) => uri));
      const unknown = names.filter((name) => name.startsWith(prefix) && !kept.has(name));
      await Promise.all(unknown.map((name) => files.remove(`${folder}/${name}`)));
    } catch (error) {
      debug(`Error while updating map snapshot files: ${error}`);
    }
  }

  private place() {
    return PLACES[this.app.getPlatform()];
  }

  private collection() {
    return this.app.getStoreManager().getCollection("activityMapSnapshots");
  }
}
