type Device = { type_id: string; hardware_revision: string };

const MEASURING_BANDS = ["3001", "3003"];

const OF_ALL = ["HasFitScore", "CanSyncSettings"];

/** By id of the device family. */
const TRAITS: Record<string, string[]> = {
  0: ["OwnsTrails", "OwnsStructuredWorkouts", "CanSwim", "CanHike", "CanTrailRun", ...OF_ALL],
  2: OF_ALL,
};

/** What an account can do once it has had this device. */
export const traitsOf = ({ type_id, hardware_revision }: Device) => [
  ...(TRAITS[type_id] ?? []),
  ...(type_id === "2" && MEASURING_BANDS.includes(hardware_revision) ? ["CanMeasureBIA"] : []),
];
