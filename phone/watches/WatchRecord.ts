import { phone } from "../controls";

/** Ids of device families, as the app knows them. */
export const WATCH = "0";
export const BAND = "2";
export const GOLF_WATCH = "3";

/** The watch belongs to the next user who signs in. */
export const NEXT_OWNER = "next";

export type DeviceSettings = {
  heartRate: boolean;
  phoneNotification: boolean;
  glanceGesture: boolean;
  alwaysOnConnection: boolean;
  /** 1 left, 2 right. */
  wristPlacement: number;
};

export type Recording = {
  activity_type_id_hx: number;
  start_datetime: string;
  duration_seconds: number;
};

/** A simulated watch and everything that it stores. */
export type WatchRecord = {
  id: string;
  typeId: typeof WATCH | typeof BAND | typeof GOLF_WATCH;
  name: string;
  serialNumber: string;
  hardwareRevision: string;
  softwareRevision: string;
  otaUpdateSupported: boolean;
  /** A watch with "v1" has old software and cannot be paired with this app. */
  pairingMechanism: "v1" | "v2";
  /** True if only the earlier companion app supports it. */
  isUnsupported?: boolean;
  /**
   * Owner mark of its account, or `NEXT_OWNER`. A watch that has not been used may still have an e-mail
   * address here.
   */
  owner: string | null;
  battery: number;
  settings: DeviceSettings;
  sports: number[];
  /** An activity that has not been uploaded yet. */
  recorded: Recording | null;
  /** Owner mark of the account for which it was recorded. */
  recordedFor: string | null;
  lastRecorded: number;
  lastSync: number;
  lastConnection: number;
};

const RUN = 0;
const CYCLE = 1;
const GOLF = 12;
const HOUR = 3_600_000;
const MINUTE = 60_000;

const FAMILIES = {
  [WATCH]: { hardwareRevision: "2019", softwareRevision: "1.7.53", sports: [RUN, CYCLE] },
  [BAND]: { hardwareRevision: "3001", softwareRevision: "2.1.8", sports: [RUN] },
  [GOLF_WATCH]: { hardwareRevision: "2017", softwareRevision: "1.3.20", sports: [GOLF] },
};

export const newWatch = (
  given: Partial<WatchRecord> & Pick<WatchRecord, "id" | "typeId" | "name">,
): WatchRecord => ({
  serialNumber: `HX-${given.id}`,
  otaUpdateSupported: true,
  pairingMechanism: "v2",
  owner: null,
  battery: 84,
  settings: {
    heartRate: true,
    phoneNotification: false,
    glanceGesture: true,
    alwaysOnConnection: true,
    wristPlacement: 1,
  },
  recorded: null,
  recordedFor: null,
  lastRecorded: 0,
  lastSync: 0,
  lastConnection: 0,
  ...FAMILIES[given.typeId],
  ...given,
});

/** The watches near the phone when it is used for the first time. */
export const startingWatches = (): WatchRecord[] => [
  newWatch({ id: "W2", typeId: WATCH, name: "Watch 3072" }),
  newWatch({
    id: "W1",
    typeId: WATCH,
    name: "Watch 2148",
    owner: "runner@example.com",
  }),
  newWatch({ id: "W3", typeId: WATCH, name: "Watch 5519", owner: "somebody@example.com" }),
  newWatch({
    id: "W4",
    typeId: WATCH,
    name: "Watch 0806",
    pairingMechanism: "v1",
    softwareRevision: "1.1.4",
  }),
  newWatch({ id: "W5", typeId: WATCH, name: "Golf watch 17", isUnsupported: true }),
  newWatch({ id: "B2", typeId: BAND, name: "Band 7293" }),
  newWatch({ id: "B3", typeId: BAND, name: "Band 1186", hardwareRevision: "3002" }),
  newWatch({
    id: "B1",
    typeId: BAND,
    name: "Band 4410",
    owner: "miles@example.com",
  }),
  newWatch({ id: "G1", typeId: GOLF_WATCH, name: "Golf watch 62", owner: "golfer@example.com" }),
];

const capabilitiesOf = ({ typeId }: WatchRecord) => ({
  settingsSync: true,
  phoneNotifications: true,
  heartRate: true,
  glanceGesture: true,
  wristPlacement: true,
  alwaysOnConnection: typeId !== BAND,
  ...Object.fromEntries(phone.state.watchLacks.map((capability) => [capability, false])),
});

export const deviceInfoOf = (watch: WatchRecord) => ({
  id: watch.id,
  typeId: watch.typeId,
  name: watch.name,
  systemId: `s-${watch.id}`,
  modelNumber: `m-${watch.typeId}`,
  serialNumber: watch.serialNumber,
  manufacturerName: "Halvex",
  hardwareRevision: watch.hardwareRevision,
  softwareRevision: watch.softwareRevision,
  lastConnection: watch.lastConnection,
  lastSync: watch.lastSync,
  capabilities: capabilitiesOf(watch),
});

/** A new owner's activity can follow at once, unless the last one is left on the watch: it would be taken for that. */
export function beginAnew(watch: WatchRecord) {
  if (!watch.recorded) watch.lastRecorded = 0;
  watch.recorded = null;
}

/** Records an activity, unless there was one a few hours ago. */
export function recordSomething(watch: WatchRecord, now = Date.now()) {
  if (watch.recorded || now - watch.lastRecorded < 6 * HOUR) return;
  const sport = watch.sports[Math.floor(now / (24 * HOUR)) % watch.sports.length];
  const minutes = sport === GOLF ? 215 : 34;
  watch.lastRecorded = now;
  watch.recordedFor = watch.owner;
  watch.recorded = {
    activity_type_id_hx: sport,
    start_datetime: new Date(now - (minutes + 5) * MINUTE).toISOString(),
    duration_seconds: minutes * 60,
  };
}
