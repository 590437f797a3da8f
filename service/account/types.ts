export type GeoPoint = { lat: number; lng: number };
export type BoundingBox = { north_east: GeoPoint; south_west: GeoPoint };

export type HeartRateZone = { start: number; end: number; name: string };

export type Profile = {
  email: string;
  first_name?: string;
  last_name?: string;
  nickname?: string;
  opaque_id: string;
  gender?: "M" | "F";
  birthdate?: string;
  country_code?: string;
  locale: string;
  newsletter: boolean;
  profile_share_level: "PUBLIC" | "PRIVATE";
  home_location?: {
    municipality: string;
    country_subdivision: string;
    country_code: string;
    location: { lat: number; lon: number };
  };
  traits: { trait: string }[];
  links: { changeEmail: string; changePassword: string };
  display_flags: Record<string, boolean>;
  user_metrics: {
    weight_kg?: number;
    height_metres?: number;
    activity_class?: number;
    hr_zones?: HeartRateZone[];
  };
  user_prefs: {
    default: { distance: "km" | "mi"; energy: "kcal" | "kJ" };
    weight: "kg" | "lbs";
    clock: "24hr" | "12hr";
    date: "MM/DD/YY" | "DD/MM/YYYY" | "YYYY-MM-DD";
    week_start_day: string;
    anonymous_upload_enabled: boolean;
    cohort_use_permitted: boolean;
    auto_pauses_enabled: Record<string, boolean>;
  };
};

/** In metres, seconds, joules, kilograms and beats per minute. */
export type Aggregates = {
  distance_total?: number;
  trail_distance_total?: number;
  active_time_total?: number;
  moving_time_total?: number;
  elapsed_time_total?: number;
  speed_avg?: number;
  moving_speed_avg?: number;
  speed_3d_max?: number;
  heartrate_avg?: number;
  cadence_avg?: number;
  steps_total?: number;
  climb_total?: number;
  descent_total?: number;
  gradient_min?: number;
  lengths_total?: number;
  snowsport_run_count?: number;
  metabolic_energy_total?: number;
  activity_score?: number;
  hrz_dist?: number[];
  hrz_none?: number;
  round_strokes?: number;
  round_putts?: number;
  green_in_regulation?: number;
  sleep_asleep_daily?: number;
  fat_daily?: number;
  muscle_daily?: number;
  weight_daily?: number;
  vo2_max?: number;
  fit_age?: number;
};

export type CohortValues = {
  active_time_total?: number;
  distance_total?: number;
  steps_total?: number;
  metabolic_energy_total?: number;
  moving_speed_avg?: number;
};

export type Cohort = {
  cohort: string;
  features: { age: string; gender: string; distance?: string };
  medians: CohortValues;
  percentiles: CohortValues;
};

export type Activity = {
  id: number;
  activity_type_id_hx: number;
  full_type: string;
  start_datetime: string;
  start_datetime_user: string;
  display_offset_seconds: number;
  labels?: { name?: string };
  bounding_box?: BoundingBox;
  zones?: number[];
  aggregates: Aggregates;
  /** `self` identifies a version: after each change the activity needs a new one (`renewLink`). */
  links: { self: string; image?: string; webview?: string; share?: string; workout?: string };
  cohorts?: Cohort[];
  course_id?: number;
  course_name?: string;
  course_par?: string;
  round_id?: number;
  stableford_system?: string;
};

export type Sample<T = number> = [seconds: number, value: T];
export type Pause = [start: number, duration: number];

export type TimeSeries = {
  /** Samples without satellites have no position, only a height. */
  position?: Sample<Partial<GeoPoint> & { elevation: number }>[];
  distance?: Sample[];
  trail_distance?: Sample[];
  speed?: Sample[];
  heartrate?: Sample[];
  cadence?: Sample[];
  steps?: Sample[];
  climb?: Sample[];
  descent?: Sample[];
  timer_stop?: Pause[];
  auto_pause?: Pause[];
  lap_markers?: Sample[];
  markers?: Sample<{ type: "SEGMENT_START" | "SEGMENT_END"; segment_id: number }>[];
  snowsport_runs?: { offset: number; end_offset: number; descent: number }[];
};

export type Swing = {
  shot_type: "TEE" | "APPROACH";
  shot_distance_metres: number | null;
  swing_centreline_position: "left" | "mid" | "right" | "unknown";
  pos?: GeoPoint;
  centre_line?: GeoPoint;
};

export type Hole = {
  id: number;
  par: number;
  /** Does not include the putts. */
  strokes: number;
  putts: number;
  gir: boolean;
  adjusted_par?: number;
  stableford_points?: number;
  pin: GeoPoint;
  swings: Swing[];
};

export type ActivityDetails = {
  id: number;
  start_datetime_user: string;
  start_locale_timezone: string;
  time_series?: TimeSeries;
  extended?: {
    activity?: { lap_times: number[] };
    settings?: { laps?: { type: string }; training?: { goal: { metric: string } } };
  };
  round_id?: number;
  hole?: Hole[];
  /** For tracking days: what was counted in each hour. The time of a sample is the hour's first second. */
  tracking_detail?: Record<"steps" | "distance" | "active_time" | "metabolic_energy", Sample[]>;
  heartrate_detail?: { heartrate: Sample[]; resting_heartrate: number };
  /** `start` and `end` are local times; `asleep` is in seconds. */
  sleep_detail?: { start: string; end: string; asleep: number };
};

export type WeightMeasurement = { datetime_user: string; weight_kg: number };

export type Goal = {
  active: boolean;
  type: string;
  full_type: {
    activity: string;
    metric: string;
    period: "daily" | "weekly" | "monthly" | "yearly";
    source: "watch" | "web" | "body";
  };
  targets: { value: string }[];
  time: string;
  muid: string;
  links: { self: string };
};

export type SportRankings = {
  distance: number[];
  zoned_best_speeds: { zone: string; best_results: number[] }[];
  zoned_best_speeds_no_autopause: { zone: string; best_results: number[] }[];
};
/** Ids of activities by `full_type`, the best first. */
export type Rankings = Record<string, SportRankings>;

export type Guidance = {
  activity_class: number;
  date: string;
  rest_of_today: Record<string, { points: { threshold: number; seconds: number }[] }>;
};

/** Keys look like "t4711": keys that are numbers would be sorted. */
export type Trails = {
  max_selected_trails: number;
  selected_trails: Record<string, Activity>;
  unselected_trails: Record<string, Activity>;
};

export type IntervalCriterion = {
  hr_zone_index?: number;
  distance_in_mm?: number;
  speed_mm_sec?: number;
  duration_in_seconds?: number;
  pace_ms_km?: number;
  cadence?: number;
  manual_complete?: boolean;
};

export type IntervalSegment = {
  segment_id: number;
  segment_type:
    | "INTERVAL_SEGMENT_TYPE_WARMUP"
    | "INTERVAL_SEGMENT_TYPE_WORK"
    | "INTERVAL_SEGMENT_TYPE_REST"
    | "INTERVAL_SEGMENT_TYPE_COOLDOWN";
  name_key: number;
  description_key?: number;
  exit_criteria: IntervalCriterion;
  intensity_goal?: IntervalCriterion;
};

export type Workout = {
  string_map: { key: number; str: string }[];
  interval_pattern: {
    name_key: number;
    description_summary_key: number;
    unique_id: string;
    goal: string;
    type: string;
    user_difficulty: number;
    actions: { sets: number; segments: IntervalSegment[] }[];
  };
};

export type TrainingCatalogue = {
  interval_cross_references: {
    unique_id: string;
    goal: string;
    bitfield_of_activity_types: string;
    name_key: number;
    description_summary_key: number;
  }[];
  /** Keys of `Account.workouts` by `unique_id`. */
  id_mapping: Record<string, string>;
  string_map: { key: number; str: string }[];
};

/** How one user is related to another. The other's record has a link with this name. */
export type Relation =
  "self" | "friend" | "friend_request" | "received_friend_request" | "sent_friend_request";

export type SignIn = "accepted" | "refused" | "merged";

export type Account = {
  profile: Profile;
  /** A hash. If it is empty, nobody can sign in. */
  password: string;
  signIn: SignIn;
  /** If true, requests for the profile fail with status 500. */
  profileFails: boolean;
  timeZone: string;
  /** Activities and tracking days, the newest first. Change records in place: their details are found by the object. */
  activities: Activity[];
  rankings: Rankings;
  guidance: Guidance | null;
  /** Steps that the phone has counted, by local date. */
  phoneSteps: Record<string, number>;
  /** Numbers of the local days on which a watch was worn that the account has synced. */
  wornDays: Set<number>;
  /** The day of each watch's last sync, by the watch's id. */
  lastSyncs: Map<string, number>;
  /** The oldest first. */
  weights: WeightMeasurement[];
  goals: Goal[];
  trails: Trails;
  training: TrainingCatalogue;
  /** By the ids in `training.id_mapping`. */
  workouts: Record<string, Workout>;
  /** Opaque ids of users to whom a friend request was sent. */
  asked: string[];
};

export type AccountOptions = {
  now: Date;
  seed: number;
  /** Where most sample users live. Default: "Europe/Amsterdam". */
  timeZone?: string;
  /** Number of activities in the main account. Default: two usual years. */
  activities?: number;
};

export type NewAccount = {
  profile: Profile;
  password: string;
  /** Absent in files of earlier versions, as is the time zone. */
  seed?: number;
  timeZone?: string;
};

export type NewActivity = {
  device_id: string;
  activity_type_id_hx: number;
  start_datetime: string;
  duration_seconds: number;
};

export type HoleEdit = { id: number; strokes: number; putts: number };
