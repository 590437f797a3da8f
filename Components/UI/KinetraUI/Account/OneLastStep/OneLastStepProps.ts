import type { TextWithLinksPart } from "@framework";
import type { GenderProps } from "../Fields/GenderField";
import type { MeasureProps } from "../Fields/measureChoices";

type BirthDateProps = {
  shouldDisplayDateOfBirth: boolean;
  /** Empty until the user has confirmed one. */
  dateOfBirth: string;
  dateOfBirthLabel: string;
  dateOfBirthHint: string;
  dateFormat: string;
  editingDateOfBirth: Date;
  onDateChanged(date: string): void;
  onConfirmEditDateOfBirth(): void;
};

export type OneLastStepProps = GenderProps &
  BirthDateProps &
  MeasureProps & {
    shouldDisplayGender: boolean;
    shouldDisplayWeight: boolean;
    shouldDisplayHeight: boolean;
    weightValid: boolean;
    onWeightValueChanged(weight: number | null): void;
    title: string;
    privacyPolicyText: TextWithLinksPart[];
    errorMessage: string | null;
    /** What the user reads when there is an `errorMessage`, which is in English. */
    editFailed: string;
    okLabel: string;
    cancelLabel: string;
    updateProfileInfoButton: string;
    onUpdateProfileInfo(): void;
    isUpdating: boolean;
  };
