/*
 * Collects the profile details that are missing and stores them in one update. The first user
 * record with content fixes the questions in `asked`; that set then decides both which fields are
 * shown and what `answers` sends. Weight and height live in their own objects, which convert
 * between display units and metric values. `onUpdateProfileInfo` awaits the update itself instead
 * of watching the record, so updates from elsewhere do not move the app to the home screen.
 */
import {
  type AppImpl,
  BirthDateHelper,
  type Detail,
  dayjs,
  findMissingDetails,
  isRefusedToken,
  LinkProvider,
  Log,
  type ProfilePatch,
  type UserRecord,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { HeightAnswer } from "../HeightAnswer";
import { WeightAnswer } from "../WeightAnswer";
import type { OneLastStepProps } from "./OneLastStepProps";

const { BIRTHDATE_FORMAT, MAXIMUM_DATE } = BirthDateHelper;
/**
 * Used twice: as the date that the picker starts with, and as the answer when no date was
 * confirmed.
 */
const LATEST_BIRTH_DATE = MAXIMUM_DATE.format(BIRTHDATE_FORMAT);

/** Asks for details that the profile lacks. The app opens when they are stored. */
export class OneLastStepPresenter extends BasePresenter<OneLastStepProps> {
  private readonly weight: WeightAnswer;
  private readonly height: HeightAnswer;
  private readonly privacyText;
  /** Does not change when an answer is stored, so that the answered question stays on the screen. */
  private asked: ReadonlySet<Detail> | null = null;
  /**
   * The preset counts as an answer: if gender is asked and not touched, "M" is sent.
   */
  private gender: "M" | "F" = "M";
  private birthDate: string | null = null;
  /**
   * The date under the picker. It becomes `birthDate` on confirmation, so a picker that is left
   * without confirming changes no answer.
   */
  private editingBirthDate: string | null = null;
  private isUpdating = false;
  private errorMessage: string | null = null;

  constructor({ app }: { app: AppImpl }) {
    // Has to come first, because `newPrivacyText` reads `this.app`.
    super({ app });
    this.weight = new WeightAnswer(app.strings());
    this.height = new HeightAnswer(app.strings());
    this.privacyText = this.newPrivacyText();
  }

  presentedData(): OneLastStepProps {
    const strings = this.app.strings();
    const { weight, height } = this;
    return {
      title: strings.last_step_additional_info_page_title.toUpperCase(),
      privacyPolicyText: this.privacyText,
      errorMessage: this.errorMessage,
      editFailed: strings.edit_failed,

      shouldDisplayGender: this.isAsked("gender"),
      gender: this.gender,
      genderLabel: strings.gender_label.toUpperCase(),
      maleLabel: strings.gender_male,
      femaleLabel: strings.gender_female,
      onGenderChanged: this.onGenderChanged,

      shouldDisplayDateOfBirth: this.isAsked("birthDate"),
      dateOfBirth: this.birthDate ?? "",
      dateOfBirthLabel: strings.date_of_birth.toUpperCase(),
      dateOfBirthHint: strings.date_of_birth_hint,
      dateFormat: BIRTHDATE_FORMAT,
      editingDateOfBirth: dayjs(this.editingBirthDate ?? LATEST_BIRTH_DATE).toDate(),
      onDateChanged: this.onDateChanged,
      onConfirmEditDateOfBirth: this.onConfirmEditDateOfBirth,

      shouldDisplayWeight: this.isAsked("weight"),
      ...weight.presentedData(),
      weightValid: weight.isValid,
      onWeightValueChanged: this.onWeightValueChanged,
      onWeightUnitChanged: this.onWeightUnitChanged,

      shouldDisplayHeight: this.isAsked("height"),
      ...height.presentedData(),
      onHeightValueChanged: this.onHeightValueChanged,
      onHeightUnitChanged: this.onHeightUnitChanged,

      okLabel: strings.ok_button,
      cancelLabel: strings.cancel_button,
      updateProfileInfoButton: strings.last_step_additional_info_page_continue_button_text,
      onUpdateProfileInfo: this.onUpdateProfileInfo,
      isUpdating: this.isUpdating,
    };
  }

  protected override onBound() {
    // The record feeds nothing but the questions. Progress and failure of the update come from the
    // promise in `onUpdateProfileInfo`.
    this.queries.follow(this.app.getUserManager().query(), (record) => this.onUserRecord(record));
  }

  private newPrivacyText() {
    const strings = this.app.strings();
    const localizer = this.app.getLocalizer();
    return localizer.createTextWithLinks(strings.last_step_additional_info_page_privacy_information, [
      {
        text: strings.last_step_additional_info_page_privacy_information_link,
        url: LinkProvider.getPrivacyPolicyWebsite(localizer.getLocales()),
      },
    ]);
  }

  private isAsked(detail: Detail) {
    // Before any profile content has arrived, `asked` is null and no question is shown.
    return this.asked?.has(detail) ?? false;
  }

  private onUserRecord({ profileInfo: { content } }: UserRecord) {
    // `??=` computes the set once. If it were computed again after a record with the new height,
    // the height field would vanish while the user is still on the screen.
    if (content) this.asked ??= findMissingDetails(content);
    this.present();
  }

  private onGenderChanged = (label: string) => {
    // Compares with the translated label, since that is what the view hands over. Any other text
    // counts as male.
    this.gender = label === this.app.strings().gender_female ? "F" : "M";
    this.present();
  };

  private onDateChanged = (date: string) => {
    this.editingBirthDate = date;
    this.present();
  };

  private onConfirmEditDateOfBirth = () => {
    // If the picker was not moved, this stays null: the field remains empty and `answers` falls
    // back to `LATEST_BIRTH_DATE`.
    this.birthDate = this.editingBirthDate;
    this.present();
  };

  private onWeightValueChanged = (value: number | null) => {
    this.weight.change(value);
    this.present();
  };

  private onWeightUnitChanged = (unit: string) => {
    // The new unit also decides the limits that are presented and which `user_prefs` value is
    // sent.
    this.weight.changeUnit(unit);
    this.present();
  };

  private onHeightValueChanged = (text: string) => {
    this.height.change(text);
    this.present();
  };

  private onHeightUnitChanged = (unit: string) => {
    this.height.changeUnit(unit);
    this.present();
  };

  private onUpdateProfileInfo = async () => {
    const update = this.answers();
    if (Log.D) Log.d("OneLastStepPresenter", `_onUpdateProfileInfo() update: ${JSON.stringify(update)}`);
    // With no questions there is nothing to send, and a press during an update is dropped. Neither
    // case reaches the home screen.
    if (this.isUpdating || Object.keys(update).length === 0) return;
    // Set before the `await`, so that a second press finds it true.
    this.isUpdating = true;
    this.present();
    const failure = await this.app.getUserManager().updateSelf(update);
    this.isUpdating = false;
    // Success clears an earlier message. Until then the old one stays, also while a new attempt is
    // running.
    this.errorMessage = failure?.message ?? null;
    this.present();
    // After a refused token the session is over, so this screen must not sync or choose the next
    // screen.
    if (isRefusedToken(failure)) return;
    // Runs after any other outcome, including a failed update; going home needs success.
    this.app.getActivityManager().sync(false);
    if (!failure) this.app.getUIManager().queryable().setState({ state: "home" });
  };

  private answers(): ProfilePatch {
    const hasWeight = this.isAsked("weight");
    const hasHeight = this.isAsked("height");
    // Spreading `false` adds nothing, so a detail that was not asked leaves no key behind. With
    // only the height asked, the result is `{ user_metrics: { height_metres: 1.65 } }`, and with
    // no questions it is an empty object, which the caller checks for.
    return {
      ...(this.isAsked("gender") && { gender: this.gender }),
      ...(this.isAsked("birthDate") && { birthdate: this.birthDate ?? LATEST_BIRTH_DATE }),
      ...(hasWeight && { user_prefs: { weight: this.weight.isInPounds ? "lbs" : "kg" } }),
      ...((hasWeight || hasHeight) && {
        user_metrics: {
          ...(hasWeight && { weight_kg: this.weight.kilograms }),
          ...(hasHeight && { height_metres: this.height.metres }),
        },
      }),
    };
  }
}
