import { trailsFrom } from "./trails";
import { createTraining } from "./training/catalogue";
import type { Account, Profile } from "./types";

/** Somebody who has not done anything yet; what can be trained is the same for everybody. */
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
  weights: [],
  goals: [],
  trails: trailsFrom([], []),
  ...createTraining(),
  asked: [],
});
