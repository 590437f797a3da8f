import { trailsFrom } from "./trails";
import { createTraining } from "./training/catalogue";
import type { Account, Profile } from "./types";

/** An account without any activities. Its trails and workouts are the same for all new users. */
export const emptyAccount = (profile: Profile, password: string, timeZone: string): Account => ({
  profile,
  password,
  signIn: "accepted",
  profileFails: false,
  timeZone,
  activities: [],
  rankings: {},
  guidance: null,
  phoneSteps: {},
  wornDays: new Set(),
  lastSyncs: new Map(),
  weights: [],
  goals: [],
  trails: trailsFrom([], []),
  ...createTraining(),
  asked: [],
});
