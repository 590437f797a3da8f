/** Prompts about devices, drawn by their features. */
export type DevicePromptKind =
  | "add-device"
  | "trouble-reconnecting"
  | "out-of-sync"
  | "no-wifi-internet-connection"
  | "firmware-update-available"
  | "sync-large-files"
  | "bluetooth-off"
  | "no-internet-connection"
  | "unsupported-phone";

/** Prompts that greet the user or suggest what else the app can do. */
export type SuggestionKind =
  | "feedback"
  | "welcome-migrated"
  | "welcome-manual"
  | "welcome-fairlo"
  | "intro-social"
  | "search-social"
  | "get-started-ah-gf"
  | "intro-mass-ah-gf"
  | "let-us-help"
  | "help-us-improve"
  | "auto-pauses"
  | "statistics-and-rankings"
  | "fit-score-tutorial";

/** The last two are shown in a list that is empty. */
export type PromptKind = DevicePromptKind | SuggestionKind | "empty-activities" | "empty_insights";
