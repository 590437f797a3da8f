import { BirthDateHelper, type ProfilePatch, type UserProfile, WeightHeightHelper } from "@framework";

/** In place of values that no scale and no calendar would give. They are stored with the next change. */
export function getCorrections({ birthdate, user_metrics, user_prefs }: UserProfile): ProfilePatch {
  const isBorn = BirthDateHelper.isBirthDateValid(birthdate);
  const isWeighed = WeightHeightHelper.isWeightValid(user_metrics?.weight_kg, user_prefs?.weight);
  return {
    ...(!isBorn && { birthdate: BirthDateHelper.MAXIMUM_DATE.format(BirthDateHelper.BIRTHDATE_FORMAT) }),
    ...(!isWeighed && { user_metrics: { weight_kg: WeightHeightHelper.DEFAULT_WEIGHT_IN_KG } }),
  };
}
