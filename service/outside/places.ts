/*
 * Suggests cities while a name is typed and then gives the address components of the chosen one.
 * Both routes need the key from the page settings.
 */
import { json, notFound, refused } from "../server/answers";
import type { Call } from "../server/Call";
import type { Routes } from "../server/routes";
import { pageSettings } from "../settings";
import { cities } from "./cities";

const SUGGESTIONS = 5;

const hasKey = ({ url, origin }: Call) => url.searchParams.get("key") === pageSettings(origin).places.key;

/**
 * NFD splits a letter from its accent, which is then removed, so "Zürich" and "zurich" compare as
 * equal.
 */
const plain = (text: string) => text.normalize("NFD").replace(/\p{M}/gu, "").toLowerCase();

/** Finds cities by the start of their names. `place_id` identifies a suggestion when its details are requested. */
export const placeRoutes: Routes = {
  "GET /places/suggestions": (call) => {
    if (!hasKey(call)) return refused("invalidField", 403);
    const input = plain(call.url.searchParams.get("input") ?? "").trim();
    // The index is taken before filtering, so that it still points into `cities` when the details
    // are requested. Empty input finds nothing.
    const found = cities
      .map((city, index) => ({ ...city, place_id: String(index) }))
      .filter(({ name }) => input && plain(name).startsWith(input))
      .slice(0, SUGGESTIONS);
    const predictions = found.map(({ place_id, name, subdivision, country }) => ({
      place_id,
      description: [...new Set([name, subdivision, country])].join(", "),
    }));
    return json({ predictions });
  },

  "GET /places/details": (call) => {
    if (!hasKey(call)) return refused("invalidField", 403);
    // A missing id becomes NaN, which finds no city and leads to `notFound`.
    const city = cities[Number(call.url.searchParams.get("place_id") ?? Number.NaN)];
    return city ? json({ result: { address_components: city.components } }) : notFound;
  },
};
