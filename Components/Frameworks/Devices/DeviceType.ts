/** One device family. */
export type DeviceType = { id: string; description: string; pinLength: number };

/** GPS watch. */
export const TARVIK_DEVICE_TYPE: DeviceType = { id: "0", description: "watch", pinLength: 6 };
/** Fitness band. */
export const MERILO_DEVICE_TYPE: DeviceType = { id: "2", description: "band", pinLength: 6 };
/** Golf watch. */
export const FAIRLO_DEVICE_TYPE: DeviceType = { id: "3", description: "fairlo", pinLength: 6 };
