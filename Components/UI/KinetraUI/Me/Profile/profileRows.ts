/*
 * Describes the editable parts of a profile as form rows, each with the text to show and a `read`
 * that turns a new text back into a patch. `getProfileRows` works out units and defaults once and
 * builds the rows on them, so display and reading use the same unit. Nothing is stored here: the
 * caller merges the patch into the profile and sends it. The rows hold for the given profile only
 * and must be built anew when it changes.
 */
import {
  type AppImpl,
  BirthDateHelper,
  dayjs,
  dayOfWeekFromLocalizedString,
  localisedDayOfWeekString,
  localizedDaysOfWeek,
  type ProfilePatch,
  Units,
  type UserProfile,
  WeightHeightHelper,
} from "@framework";
import type { FormRow } from "@ui/Controls/Forms/FormRow";

/**
 * The conditional type applies `Omit` to each kind of row separately. A plain `Omit` on the union
 * would keep only the fields that all kinds share. The omitted three are added by the presenter.
 */
type RowOf<Row> = Row extends { reference?: string }
  ? Omit<Row, "reference" | "isUpdating" | "error">
  : never;

type ProfileRow = {
  row: RowOf<FormRow>;
  /** As the form shows it. */
  display: string;
  /** What a new text of the row changes; nothing for a text that means nothing. */
  read(text: string): ProfilePatch | null;
};

/**
 * The pound limit in kilograms. Switching the weight unit to pounds lowers a heavier weight to
 * this within the same patch, so unit and weight change together.
 */
const HEAVIEST = Units.convertMass(WeightHeightHelper.WEIGHT_MAX_LB, "lbs", "kg");
const LONGEST_NAME = 30;
/**
 * The second entry is the default for a profile without a date format, so the order matters.
 */
const DATE_FORMATS = ["MM/DD/YY", "DD/MM/YYYY", "YYYY-MM-DD"];

/** A choice between named values: the first of them unless the profile has another one. */
function choice<Value extends string>(
  text: string,
  current: string | undefined,
  names: [Value, string][],
  patch: (value: Value) => ProfilePatch,
): ProfileRow {
  // `names` must not be empty, since its first entry stands in for a missing or unknown value. A
  // profile without `clock` therefore shows the 24-hour name.
  const [, name] = names.find(([value]) => value === current) ?? names[0];
  return {
    row: { type: "picker", text, options: names.map(([, option]) => option) },
    display: name,
    read(option) {
      // The picker hands back the shown name, not the value. Two options with the same name could
      // not be told apart, and the first would win.
      const chosen = names.find(([, one]) => one === option);
      return chosen ? patch(chosen[0]) : null;
    },
  };
}

const nameRow = (text: string, name: string | undefined, field: "first_name" | "last_name"): ProfileRow => ({
  row: { type: "textInput", text, autoCorrect: false, maxLength: LONGEST_NAME },
  display: name ?? "",
  // Any text is accepted, an empty one too, so a name row never gives null.
  read: (typed) => ({ [field]: typed }),
});

/** Everything of the profile that can be changed, by the reference of its row, in the order of the form. */
export function getProfileRows(app: AppImpl, profile: UserProfile) {
  const strings = app.strings();
  // These defaults step in for undefined, not for null.
  const { first_name, last_name, gender, birthdate = "", user_metrics = {}, user_prefs = {} } = profile;
  const { default: units = {}, weight, clock, date = DATE_FORMATS[1], week_start_day = "" } = user_prefs;
  // `distance` also decides the unit of the height: its options, its display and its reading all
  // take it, and must go on doing so together.
  const { distance = "km", energy } = units;
  const { weight_kg = WeightHeightHelper.DEFAULT_WEIGHT_IN_KG, height_metres } = user_metrics;

  // Anything but "lbs" counts as kilograms, which matches the first entry of the weight unit
  // picker.
  const weightUnit = weight === "lbs" ? strings.unit_lb : strings.unit_kg;
  const weightShown = WeightHeightHelper.getDisplayFromWeight(weight_kg, weightUnit, strings);
  // Shortens only what is shown: 70.46 appears as 70.5 where a point is the decimal sign, while
  // the profile keeps its own value.
  const formatWeight = (value: number) =>
    app.getLocalizer().formatNumber(value, { maximumFractionDigits: 1 });
  // The short form would show 1950 as 50, so the birthdate gets four digits for the year. The
  // preference itself stays "MM/DD/YY".
  const dateFormat = date === "MM/DD/YY" ? "MM/DD/YYYY" : date;
  const days = localizedDaysOfWeek(strings);

  return {
    firstNameTextInput: nameRow(strings.first_name_label, first_name, "first_name"),
    lastNameTextInput: nameRow(strings.last_name_label, last_name, "last_name"),
    genderPicker: choice(
      strings.gender_label,
      gender === "M" ? "M" : "F",
      [
        ["M", strings.gender_male],
        ["F", strings.gender_female],
      ],
      (value) => ({ gender: value }),
    ),
    birthdatePicker: {
      row: {
        type: "datePicker",
        text: strings.profile_settings_page__birthdate_field,
        minimumDate: BirthDateHelper.MINIMUM_DATE.toDate(),
        maximumDate: BirthDateHelper.MAXIMUM_DATE.toDate(),
        dateFormat: date,
      },
      display: dayjs(birthdate).format(dateFormat),
      read: (text) => ({ birthdate: text }),
    },
    heightPicker: {
      row: {
        type: "picker",
        text: strings.height_label,
        options: WeightHeightHelper.getHeightDisplayArray(distance, strings),
      },
      display: height_metres ? WeightHeightHelper.getDisplayFromHeight(height_metres, distance, strings) : "",
      // Holds the height alone. The patch has to be merged in depth, or the weight beside it in
      // `user_metrics` would be lost.
      read: (text) => ({
        user_metrics: { height_metres: WeightHeightHelper.getHeightFromDisplay(text, distance, strings) },
      }),
    },
    weightInput: {
      row: {
        type: "numberInput",
        text: strings.weight_label,
        value: weightShown,
        unit: weightUnit,
        step: WeightHeightHelper.getWeightEditStep(weightUnit, strings),
        minValue: WeightHeightHelper.getWeightMin(weightUnit, strings),
        maxValue: WeightHeightHelper.getWeightMax(weightUnit, strings),
        formatter: formatWeight,
      },
      display: `${formatWeight(weightShown)} ${weightUnit}`,
      read(text) {
        // `parseFloat` reads a leading number and ignores the rest: "70 kg" gives 70, while "kg"
        // gives NaN and so null. The number is taken in the shown unit and converted to kilograms.
        const value = Number.parseFloat(text);
        if (Number.isNaN(value)) return null;
        const kilograms = WeightHeightHelper.getWeightFromDisplay(value, weightUnit, strings);
        return { user_metrics: { weight_kg: kilograms } };
      },
    },
    dateDisplayPicker: choice(
      strings.profile_settings_page__date_display_field,
      date,
      DATE_FORMATS.map((format) => [format, format]),
      (value) => ({ user_prefs: { date: value } }),
    ),
    timeDisplayPicker: choice(
      strings.profile_settings_page__time_display_field,
      clock,
      [
        ["24hr", strings.profile_settings_page__twenty_four_hour_clock],
        ["12hr", strings.profile_settings_page__twelve_hour_clock],
      ],
      (value) => ({ user_prefs: { clock: value } }),
    ),
    dayOfWeekPicker: {
      row: { type: "picker", text: strings.profile_settings_page__start_of_week_day_field, options: days },
      display: localisedDayOfWeekString(strings, week_start_day),
      read: (text) => ({ user_prefs: { week_start_day: dayOfWeekFromLocalizedString(strings, text) } }),
    },
    weightUnitsPicker: choice(
      strings.profile_settings_page__weight_units_field,
      weight,
      [
        ["kg", strings.unit_kg],
        ["lbs", strings.unit_lb],
      ],
      (value) => ({
        user_prefs: { weight: value },
        ...(value === "lbs" && weight_kg > HEAVIEST && { user_metrics: { weight_kg: HEAVIEST } }),
      }),
    ),
    distanceUnitsPicker: choice(
      strings.profile_settings_page__distance_units_field,
      distance,
      [
        ["km", `${strings.unit_km}/${strings.unit_m}`],
        ["mi", `${strings.unit_miles}/${strings.unit_feet}`],
      ],
      (value) => ({ user_prefs: { default: { distance: value } } }),
    ),
    energyUnitsPicker: choice(
      strings.profile_settings_page__energy_units_field,
      energy,
      [
        ["kJ", strings.unit_kJ],
        ["kcal", strings.unit_kcal],
      ],
      (value) => ({ user_prefs: { default: { energy: value } } }),
    ),
  } satisfies Record<string, ProfileRow>;
}

/**
 * Follows from the keys above, so a new row becomes a valid reference by itself. `satisfies` keeps
 * those exact keys, where an annotation as a record would widen them to string.
 */
export type ProfileField = keyof ReturnType<typeof getProfileRows>;
