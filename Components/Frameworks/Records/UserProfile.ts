/**
 * Describes a user's profile, and the patch that changes parts of it; a profile's heart rate zones
 * have this form.
 */
export type HeartRateZone = { start: number; end: number; name: string };

/**
 * Only email is certain to be present. The nested groups are optional, and so are the fields
 * inside them, so each level needs its own check.
 */
export type UserProfile = {
  email: string;
  first_name?: string;
  last_name?: string;
  nickname?: string;
  opaque_id?: string;
  gender?: string;
  birthdate?: string;
  country_code?: string;
  locale?: string;
  newsletter?: boolean;
  profile_share_level?: "PUBLIC" | "PRIVATE";
  home_location?: {
    municipality?: string;
    country_subdivision?: string;
    country_code?: string;
    location?: { lat: number; lon: number };
  };
  traits?: { trait: string }[];
  links?: { changeEmail?: string; changePassword?: string };
  display_flags?: Record<string, boolean>;
  user_metrics?: {
    weight_kg?: number;
    height_metres?: number;
    activity_class?: number;
    hr_zones?: HeartRateZone[];
  };
  user_prefs?: {
    default?: { distance?: "km" | "mi"; energy?: "kcal" | "kJ" };
    weight?: "kg" | "lbs";
    clock?: "24hr" | "12hr";
    date?: string;
    week_start_day?: string;
    anonymous_upload_enabled?: boolean;
    cohort_use_permitted?: boolean;
    auto_pauses_enabled?: Record<string, boolean>;
  };
};

/**
 * Makes fields optional at each depth and leaves plain values as they are, so { user_metrics: {
 * weight_kg: 70 } } is a valid patch without the height.
 */
type DeepPartial<T> = T extends object ? { [K in keyof T]?: DeepPartial<T[K]> } : T;

/** Some of the profile's fields, nested as in the profile. */
export type ProfilePatch = DeepPartial<UserProfile>;
