/*
 * Builds web addresses for the app and fetches the correction for maps of China. The progress page
 * comes from the service as a template whose parameters in braces are filled in, and those left
 * open are dropped. The remaining members are handed through from the engine and customer care as
 * they are.
 */
import type { TransformVector } from "@framework/Geography/china";
import { LinkProvider } from "@framework/Localization/LinkProvider";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { settings } from "#phone/settings";
import { log } from "../log";
import type { Point } from "../WebEngine";
import type { WebSession } from "../WebSession";

/**
 * Fills the first {name} only. The value is given as a function because replace would otherwise
 * interpret patterns such as "$&" inside it.
 */
const replaceParameter = (text: string, name: string, value: string | number | undefined) =>
  value === undefined ? text : text.replace(`{${name}}`, () => String(value));

/**
 * Removes parameters that were not filled, such as a sport for a page about all sports. The site then uses
 * its defaults.
 */
function withoutOpenParameters(address: string) {
  const [page, query = ""] = address.split("?");
  // "page?type={ACTIVITY_TYPE}&lang=en" becomes "page?lang=en". The test for an empty parameter
  // covers an address without a query.
  const filled = query.split("&").filter((parameter) => parameter && !parameter.includes("{"));
  return filled.length ? `${page}?${filled.join("&")}` : page;
}

export function linkOperations(session: WebSession) {
  const { engine, customerCare } = session;
  return {
    getUploadActivityURL: engine.getUploadActivityURL,
    getSelfURL: engine.getSelfURL,
    sendFeedback: engine.sendFeedback,
    makeIncident: customerCare.makeIncident,

    /** Undefined if the address is unknown and cannot be fetched. */
    async getWebsiteProgressURL(activityType?: { activityId: number }, goalType?: string, period?: string) {
      const page = await engine.getWebsiteProgressURL().catch(() => null);
      if (!page) return null;
      const { loaded } = session.getApp().getLocalizer().getLocales();
      const values = {
        ACTIVITY_TYPE: activityType?.activityId,
        GOAL_TYPE: goalType,
        PERIOD: period,
        LOCALE: LinkProvider.getValidLanguageCode(loaded),
      };
      // An undefined value leaves its placeholder in the text, which is how the next step
      // recognises what to remove.
      const address = Object.entries(values).reduce(
        (text, [name, value]) => replaceParameter(text, name, value),
        page,
      );
      return withoutOpenParameters(address);
    },

    getActivityWebUrl({ links }: Pick<ActivityRecord, "links">): string {
      const isBeta = session.getState().serverConfig.mode === "beta";
      return (isBeta ? settings.publicSite : engine.services().serverUrl) + links.webview;
    },

    /** The distance by which maps of China show a point in the wrong place. */
    async getAutoNaviTransformVectorAsync(point: Point): Promise<TransformVector | undefined> {
      try {
        const locations = await engine.getAutoNaviTransformVector(point);
        log(`transformed location: ${locations}`);
        // The answer is text with the longitude first, such as "116.5,39.9".
        const [longitude, latitude] = locations.split(",").map(Number.parseFloat);
        const vector = { degreesEast: longitude - point.longitude, degreesNorth: latitude - point.latitude };
        // A missing or unreadable coordinate becomes NaN and ends up here. The catch below turns
        // the error into undefined, so callers never get a vector with NaN in it.
        if (!Object.values(vector).every(Number.isFinite)) throw new Error(`${locations} is no point`);
        log(`transform vector: ${JSON.stringify(vector)}`);
        return vector;
      } catch (error) {
        log(`Error fetching coordinates from AutoNavi Rest API: ${JSON.stringify(error)}`);
        return undefined;
      }
    },
  };
}
