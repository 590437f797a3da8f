/*
 * Makes the title and the body that go with a shared activity. All values are worked out first,
 * then the activity's type picks one pair of localised templates: by time for gym and universal
 * activities, by distance for the others. The keys of `values` are what `substituteKeys` fills in,
 * so renaming one means changing the translated strings too.
 */
import { type ActivityRecord, ActivityTypeConsts, type AppImpl, substituteKeys, Units } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";

const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

const isMeasuredInTime = (activityTypeId: number) =>
  [ActivityTypeConsts.gym, ActivityTypeConsts.universal].some(
    ({ activityId }) => activityId === activityTypeId,
  );

function distanceOf(app: AppImpl, { aggregates }: ActivityRecord) {
  const metres = aggregates?.distance_total;
  // A missing distance and a distance of zero both give a bare "0", without a unit.
  if (!metres) return "0";
  const { unitOfLength } = app.getUserPreferences();
  // Always two decimals: 5000 metres become "5.00" in an English locale if the user prefers
  // kilometres, and the short unit follows.
  const distance = app
    .getLocalizer()
    .formatNumber(Units.convertLength(metres, "m", unitOfLength), TWO_DIGITS);
  return `${distance} ${Units.toStringShort(app.strings(), unitOfLength)}`;
}

function timeOf(app: AppImpl, { aggregates }: ActivityRecord) {
  // A missing time is formatted as a duration of 0.
  const { value, unit } = app.getLocalizer().formatDuration(aggregates?.active_time_total ?? 0);
  return `${value} ${unit}`;
}

/** The texts that are sent with a shared activity. */
export function shareTexts(app: AppImpl, activity: ActivityRecord) {
  const strings = app.strings();
  const { activity_type_id_hx: type } = activity;
  const values = {
    DISTANCE: distanceOf(app, activity),
    LOCALISED_DATE: new Date(activity.start_datetime).toLocaleDateString(
      app.getLocalizer().getLocales().actual,
    ),
    TIME: timeOf(app, activity),
    ACTIVITY_NAME: findActivityFeature(app, type)?.getAssets().name ?? "Activity",
    appName: app.getAppInfo().appName,
  };
  const fill = (text: string) => substituteKeys(text, values);
  return isMeasuredInTime(type)
    ? { title: fill(strings.social_share_title__time), body: fill(strings.social_share_text__time) }
    : { title: fill(strings.social_share_title__distance), body: fill(strings.social_share_text__distance) };
}
