export type Sport = {
  typeId: number;
  fullType: string;
  /** Top speed, as a share of the user's top speed when running. 0 if the sport covers no distance. */
  speed: number;
  /** How much slower a slope makes: with 1, a slope of 10 % costs 10 % of the speed. */
  hillCost: number;
  /** How much the speed varies. */
  unsteadiness: number;
  /** Cadence per minute: `base` when hardly moving, plus `perSpeed` for each metre per second. */
  cadence?: { base: number; perSpeed: number };
  onFoot?: boolean;
};

export const SPORTS = {
  run: {
    typeId: 0,
    fullType: "RUN",
    speed: 1,
    hillCost: 2.2,
    unsteadiness: 0.05,
    cadence: { base: 70, perSpeed: 4.5 },
    onFoot: true,
  },
  treadmill: {
    typeId: 7,
    fullType: "RUN",
    speed: 0.97,
    hillCost: 0,
    unsteadiness: 0.01,
    cadence: { base: 71, perSpeed: 4.5 },
    onFoot: true,
  },
  trailRun: {
    typeId: 14,
    fullType: "RUN_TRAIL",
    speed: 0.88,
    hillCost: 2.8,
    unsteadiness: 0.1,
    cadence: { base: 69, perSpeed: 4.5 },
    onFoot: true,
  },
  hike: {
    typeId: 10,
    fullType: "WALK_HIKE",
    speed: 0.75,
    hillCost: 2,
    unsteadiness: 0.1,
    cadence: { base: 32, perSpeed: 17 },
    onFoot: true,
  },
  cycle: {
    typeId: 1,
    fullType: "CYCLE",
    speed: 2.5,
    hillCost: 6,
    unsteadiness: 0.09,
    cadence: { base: 55, perSpeed: 3.9 },
  },
  indoorCycle: {
    typeId: 11,
    fullType: "CYCLE",
    speed: 2.45,
    hillCost: 0,
    unsteadiness: 0.03,
    cadence: { base: 55, perSpeed: 4.1 },
  },
  poolSwim: {
    typeId: 2,
    fullType: "SWIM",
    speed: 0.34,
    hillCost: 0,
    unsteadiness: 0.04,
    cadence: { base: 17, perSpeed: 10 },
  },
  openSwim: {
    typeId: 3,
    fullType: "SWIM",
    speed: 0.32,
    hillCost: 0,
    unsteadiness: 0.07,
    cadence: { base: 19, perSpeed: 10 },
  },
  freestyle: { typeId: 8, fullType: "FREESTYLE", speed: 1.55, hillCost: 3, unsteadiness: 0.12 },
  gym: { typeId: 9, fullType: "GYM", speed: 0, hillCost: 0, unsteadiness: 0.12 },
  universal: { typeId: 13, fullType: "GYM", speed: 0, hillCost: 0, unsteadiness: 0.12 },
  triathlon: { typeId: 4, fullType: "TRIATHLON", speed: 1.4, hillCost: 3, unsteadiness: 0.1 },
  ski: { typeId: 15, fullType: "SKI", speed: 3.9, hillCost: 0, unsteadiness: 0.28 },
  snowboard: { typeId: 16, fullType: "SNOWBOARD", speed: 3.2, hillCost: 0, unsteadiness: 0.3 },
  golf: {
    typeId: 12,
    fullType: "GOLF",
    speed: 0.75,
    hillCost: 0.5,
    unsteadiness: 0.15,
    cadence: { base: 12, perSpeed: 40 },
    onFoot: true,
  },
} satisfies Record<string, Sport>;

export type SportName = keyof typeof SPORTS;
