/*
 * Tells exact distances from ranges by the form of their names, using patterns alone.
 */
import type { UserPreferences } from "../Application/UserPreferences";
import { Log } from "../Native/Log";

type UnitOfLength = UserPreferences["unitOfLength"];
type FixedBucketDistance = { distance: string; unit: UnitOfLength };

/**
 * Tied to the start, so "6-12km" fails: a hyphen follows the 6, not a unit. "10km" gives "10" and
 * "km".
 */
const FIXED = /^(\d+)(km|mi)/;
/**
 * The upper end may be absent: "42-km" is a range as well.
 */
const VARIABLE: Record<UnitOfLength, RegExp> = { km: /\d+-\d*km/, mi: /\d+-\d*mi/ };

/** Reads the distance classes of rankings, such as "10km" (fixed) and "6-12km" (variable). */
export const BucketUtility = {
  isFixedBucketDistance: (text: string) => FIXED.test(text),

  isVariableBucketWithUserUnits: (text: string, unit: UnitOfLength) => VARIABLE[unit].test(text),

  getFixedBucketDistance(text: string): FixedBucketDistance | undefined {
    const match = FIXED.exec(text);
    if (!match) return undefined;
    const [, distance, unit] = match;
    if (Log.D) Log.d("BucketUtility", `_getFixedBucketDistance ${distance}, ${unit}`);
    return { distance, unit: unit as UnitOfLength };
  },
};
