/*
 * Describes what the last onboarding form shows and reports, one group per question, joined into a
 * single type. Each group has a flag that decides whether its question appears, and its values
 * stay required even when the question is hidden.
 */
import type { TextWithLinksPart } from "@framework";

type GenderProps = {
  shouldDisplayGender: boolean;
  gender: "M" | "F";
  genderLabel: string;
  maleLabel: string;
  femaleLabel: string;
  /**
   * Receives the translated label that was picked, not "M" or "F", so the receiver has to map it
   * back.
   */
  onGenderChanged(label: string): void;
};

type BirthDateProps = {
  shouldDisplayDateOfBirth: boolean;
  /** Empty until one is confirmed. */
  dateOfBirth: string;
  dateOfBirthLabel: string;
  dateOfBirthHint: string;
  dateFormat: string;
  /**
   * The date at which the picker stands. It changes before the user confirms, so it is kept apart
   * from `dateOfBirth`.
   */
  editingDateOfBirth: Date;
  onDateChanged(date: string): void;
  onConfirmEditDateOfBirth(): void;
};

type WeightProps = {
  shouldDisplayWeight: boolean;
  weight: number;
  weightLabel: string;
  weightUnit: string;
  weightUnits: string[];
  weightUnitLabel: string;
  weightMin: number;
  weightMax: number;
  weightStep: number;
  weightValid: boolean;
  /**
   * The receiver has to cope with null as well as a number.
   */
  onWeightValueChanged(weight: number | null): void;
  onWeightUnitChanged(unit: string): void;
};

type HeightProps = {
  shouldDisplayHeight: boolean;
  height: string;
  /** The height as `heightDisplayArray` writes it. */
  heightChoice?: string;
  heightDisplayArray: string[];
  heightLabel: string;
  heightUnit: string;
  heightUnits: string[];
  heightUnitLabel: string;
  /**
   * Receives an entry of `heightDisplayArray` as it is written there.
   */
  onHeightValueChanged(height: string): void;
  onHeightUnitChanged(unit: string): void;
};

export type OneLastStepProps = GenderProps &
  BirthDateProps &
  WeightProps &
  HeightProps & {
    title: string;
    privacyPolicyText: TextWithLinksPart[];
    /**
     * Takes the place of the privacy text while it is set.
     */
    errorMessage: string | null;
    okLabel: string;
    cancelLabel: string;
    updateProfileInfoButton: string;
    onUpdateProfileInfo(): void;
    isUpdating: boolean;
  };
