/*
 * Looks for a picture in the store and, failing that, requests it from the service and stores it.
 * One address serves as request, as key in the store and as key of the running downloads, so
 * callers who want the same picture must arrive at the same text. Those who ask during a download
 * share its promise.
 */
import type { AppImpl } from "../Application/AppImpl";
import { Log, taggedLog } from "../Native/Log";
import type { ThumbnailRecord } from "../Store/schemas";

/** In pixels; colours are six hexadecimal digits. */
type ThumbnailParameters = {
  metric?: string | null;
  width?: number | null;
  height?: number | null;
  colour?: string | null;
  thickness?: number | null;
  outlineColour?: string | null;
};

const { debug } = taggedLog("ActivityManager");

export function thumbnailAddress(link: string, parameters: ThumbnailParameters) {
  const [base] = link.split("?", 1);
  const added = Object.entries(parameters).filter(([, value]) => value);
  // Starts with "?" or "&", or is empty; the first character is then replaced by "?". For a width
  // of 300, "/a" becomes "/a?width=300" and "/a?v=2" becomes "/a?v=2&width=300".
  const query = link.slice(base.length) + added.map(([name, value]) => `&${name}=${value}`).join("");
  return query ? `${base}?${query.slice(1)}` : base;
}

/** Small pictures drawn by the service. Each is fetched once. */
export class Thumbnails {
  private downloads = new Map<string, Promise<ThumbnailRecord | null>>();

  constructor(private readonly app: AppImpl) {}

  async get(address: string): Promise<ThumbnailRecord | null> {
    return (await this.find(address)) ?? this.download(address);
  }

  /** After a sign-out, so that the next user does not get a picture that was requested for the last one. */
  forgetDownloads() {
    this.downloads = new Map();
  }

  private async find(address: string) {
    try {
      return await this.collection().find(address);
    } catch (error) {
      debug(`Error while fetching thumbnail from cache for ${address}: ${error}`);
      // A failed lookup counts as not found, so get() goes on to the download.
      return undefined;
    }
  }

  private download(address: string) {
    // Keeps hold of the present map. After forgetDownloads() the field has a new one, and an old
    // download that ends must not delete an entry made there for the same address.
    const { downloads } = this;
    const running = downloads.get(address);
    if (running) return running;
    const download = this.fetchAndStore(address).finally(() => downloads.delete(address));
    downloads.set(address, download);
    return download;
  }

  private async fetchAndStore(address: string): Promise<ThumbnailRecord | null> {
    const web = this.app.getWebConnector();
    // Taken before the request and tested after it: a picture that arrives when its session is
    // over is neither stored nor returned.
    const token = web.getToken();
    let data: string | undefined;
    try {
      data = (await web.syncActivityThumbnailAsync(address))?.data;
    } catch (error) {
      debug(`Thumbnail download for ${address} failed with error ${Log.inspect(error)}`);
    }
    if (!data || web.isOver(token)) return null;
    const record = { link: address, data };
    try {
      await this.collection().insertOrUpdate([record]);
    } catch (error) {
      // The caller still gets the picture; it is merely not kept for the next time.
      debug(`Error while caching thumbnail for ${address}: ${error}`);
    }
    return record;
  }

  private collection() {
    return this.app.getStoreManager().getCollection("activityThumbnails");
  }
}
