/**
 * Holds a fixed list of cities and turns each compact row into a `City` with address components. A
 * row gives name, subdivision, country and country code, and a level only where the place is not a
 * plain locality. The rows are converted once, when the module loads, and the result keeps their
 * order.
 */
type Component = { long_name: string; short_name: string; types: string[] };
export type City = { name: string; subdivision: string; country: string; components: Component[] };

type Level = "locality" | "administrative_area_level_3" | "colloquial_area";
type Row = [name: string, subdivision: string, country: string, countryCode: string, level?: Level];

/**
 * `placeRoutes` uses the position in this list as `place_id`, so a row inserted in the middle
 * shifts the ids of those after it. Names may repeat, as Cambridge does, and the subdivision tells
 * them apart.
 */
const CITIES: Row[] = [
  ["Amersfoort", "Utrecht", "Netherlands", "NL"],
  ["Amsterdam", "North Holland", "Netherlands", "NL"],
  ["Barcelona", "Catalonia", "Spain", "ES"],
  ["Beijing", "Beijing", "China", "CN"],
  ["Berlin", "Berlin", "Germany", "DE"],
  ["Boston", "Massachusetts", "United States", "US"],
  ["Brno", "South Moravian Region", "Czechia", "CZ"],
  ["Brussels", "Brussels", "Belgium", "BE"],
  ["Cambridge", "England", "United Kingdom", "GB"],
  ["Cambridge", "Massachusetts", "United States", "US"],
  ["Copenhagen", "Capital Region", "Denmark", "DK"],
  ["Edinburgh", "Scotland", "United Kingdom", "GB"],
  ["Gothenburg", "Västra Götaland County", "Sweden", "SE"],
  ["Graz", "Styria", "Austria", "AT"],
  ["Greve in Chianti", "Tuscany", "Italy", "IT", "administrative_area_level_3"],
  ["Haarlem", "North Holland", "Netherlands", "NL"],
  ["Helsinki", "Uusimaa", "Finland", "FI"],
  ["Istanbul", "Istanbul", "Türkiye", "TR"],
  ["Lake District", "England", "United Kingdom", "GB", "colloquial_area"],
  ["Leiden", "South Holland", "Netherlands", "NL"],
  ["Lisbon", "Lisbon", "Portugal", "PT"],
  ["London", "England", "United Kingdom", "GB"],
  ["Lyon", "Auvergne-Rhône-Alpes", "France", "FR"],
  ["Melbourne", "Victoria", "Australia", "AU"],
  ["Milan", "Lombardy", "Italy", "IT"],
  ["Montréal", "Québec", "Canada", "CA"],
  ["Oslo", "Oslo", "Norway", "NO"],
  ["Paris", "Île-de-France", "France", "FR"],
  ["Poznań", "Greater Poland", "Poland", "PL"],
  ["Rotterdam", "South Holland", "Netherlands", "NL"],
  ["São Paulo", "São Paulo", "Brazil", "BR"],
  ["Seoul", "Seoul", "South Korea", "KR"],
  ["Tokyo", "Tokyo", "Japan", "JP"],
  ["Utrecht", "Utrecht", "Netherlands", "NL"],
  ["Zürich", "Zürich", "Switzerland", "CH"],
];

/**
 * The short name equals the long one unless it is given, which only the country does.
 */
const component = (name: string, type: string, short_name = name): Component => ({
  long_name: name,
  short_name,
  types: [type, "political"],
});

/**
 * Graz becomes three components: "Graz" as locality, "Styria" as administrative_area_level_1, and
 * "Austria" as country with the short name "AT".
 */
export const cities: City[] = CITIES.map(([name, subdivision, country, countryCode, level = "locality"]) => ({
  name,
  subdivision,
  country,
  components: [
    component(name, level),
    component(subdivision, "administrative_area_level_1"),
    component(country, "country", countryCode),
  ],
}));
