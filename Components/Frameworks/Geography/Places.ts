/*
 * Asks a web service for towns that match a typed text and for the address parts of a chosen one.
 * Both calls share ask(), which adds the key and rejects on a failed status, so callers must
 * handle rejections.
 */
import { fetch } from "#phone/http";
import { settings } from "#phone/settings";
import { type Fields, fieldsOf, isString, isText, readList } from "../Web/Requests/checks";

export type PlaceSuggestion = { place_id: string; description: string };
type AddressComponent = { long_name: string; short_name: string; types: string[] };
export type PlaceDetails = { address_components: AddressComponent[] };

const isSuggestion = ({ place_id, description }: Fields) => isText(place_id) && isText(description);
/**
 * Checks that types is an array, but not what it contains.
 */
const isComponent = ({ long_name, short_name, types }: Fields) =>
  isString(long_name) && isString(short_name) && Array.isArray(types);

async function ask(path: string, query: Record<string, string>) {
  const { address, key } = settings.places;
  // The key is spread last, so no query field can replace it. URLSearchParams escapes what the
  // user typed.
  const response = await fetch(`${address}/${path}?${new URLSearchParams({ ...query, key })}`);
  if (!response.ok) throw new Error(`The places service answers with status ${response.status}`);
  return fieldsOf(JSON.parse(await response.text()));
}

/** Finds towns by the beginning of their names, with a service on the web. */
export const Places = {
  async suggest(input: string, language: string): Promise<PlaceSuggestion[]> {
    const { predictions } = await ask("suggestions", { input, language, types: "(cities)" });
    // An answer without a usable list gives no suggestions instead of an error.
    return readList(predictions, isSuggestion) ?? [];
  },

  async getDetails({ place_id }: PlaceSuggestion, language: string): Promise<PlaceDetails> {
    const { result } = await ask("details", { place_id, language });
    return { address_components: readList(fieldsOf(result).address_components, isComponent) ?? [] };
  },
};
