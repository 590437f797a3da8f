/*
 * Describes what the sign-up presenter hands to its screen. Values go to the screen, and the
 * user's actions come back through the functions; confirmed and editing values are separate, so a
 * chooser can be moved without changing the answer.
 */
import type { MeasureProps } from "../Fields/measureChoices";
import type { FormErrors } from "./AccountForm";
import type { FormTexts } from "./formTexts";

type FormProps = MeasureProps & {
  gender: "M" | "F";
  dateOfBirth: string;
  editingDateOfBirth: Date;
  country: string;
  editingCountry: string;
  sortedISOCountryNames: string[];
  isReceiveNewsLetters: boolean;
  isHelpUsImprove: boolean;
  isAcceptTermsConditions: boolean;
  /** Absent until the user has tried to create the account. */
  createAccountFormError?: FormErrors;
  isFormError: boolean;

  onBack(): void;
  onEmailChanged(text: string): void;
  onPasswordChanged(text: string): void;
  onRepeatPasswordChanged(text: string): void;
  onFirstNameChanged(text: string): void;
  onLastNameChanged(text: string): void;
  /**
   * Gets the label the user saw, not "M" or "F".
   */
  onGenderChanged(label: string): void;
  /**
   * Gets text, although `editingDateOfBirth` is a `Date`.
   */
  onDateChanged(date: string): void;
  onConfirmEditDateOfBirth(): void;
  onCountryChanged(name: string): void;
  onConfirmEditCountry(): void;
  /**
   * Null makes the weight count as wrong.
   */
  onWeightValueChanged(weight: number | null): void;
  onNewsLetterChanged(checked: boolean): void;
  onHelpUsImproveChanged(checked: boolean): void;
  onTermsConditionsChanged(checked: boolean): void;
  onCreateAccount(): void;
};

/**
 * Separate from the form, so that the status page depends on nothing else.
 */
export type StatusProps = {
  createAccountStatus: "inProgress" | "success" | "fail";
  statusTitle: string;
  /** Set together with the button, once the account has been created or refused. */
  statusDescription?: string;
  statusButtonText?: string;
  onDismissStatusOverlay(): void;
};

export type CreateAccountProps = FormTexts &
  FormProps &
  StatusProps & {
    /**
     * Stays true while the exercise pattern overlay is shown, so both can be true at once.
     */
    isShownStatusOverlay: boolean;
    isShownExercisePatternOverlay: boolean;
    currentExercisePatternSettingIndex: number;
    onExercisePatternSettingIndexChanged(index: number): void;
    onDismissExercisePatternOverlay(): void;
    isLoggingIn: boolean;
  };
