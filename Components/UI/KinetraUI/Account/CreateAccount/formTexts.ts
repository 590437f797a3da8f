/*
 * Collects the fixed texts of the account form and of its fitness level question in one object,
 * under the names the views use for their props. Labels above inputs are put in capitals here,
 * while hints and button texts stay as they are in the string table. The two legal sentences are
 * combined with their web addresses by the localizer, so they come out as texts with links.
 */
import type { AppImpl } from "@framework";
import { LinkProvider } from "@framework";

/**
 * The strings are read during the call. A result that is kept does not follow a later change of
 * language; call this again for that.
 */
export function formTexts(app: AppImpl) {
  const strings = app.strings();
  const localizer = app.getLocalizer();
  // Both legal pages are looked up with the same locales.
  const locales = localizer.getLocales();
  // The fitness level details are built from the numbers 1 to 6, so index 0 holds the texts of
  // setting 1 and index 5 those of setting 6. The "as const" keeps the numbers as literal types,
  // which lets the compiler check each built key, such as fitness_level_page__setting_1_title,
  // against the string table.
  return {
    title: strings.create_account_page__page_title,
    pageDescription: strings.create_account_page__description,
    formErrorMessage: strings.create_account_page__form_error,
    accountDetail: strings.create_account_page__account_details,
    personalDetail: strings.create_account_page__personal_details,
    emailLabel: strings.login__email_label.toUpperCase(),
    emailHint: strings.login__email_hint,
    passwordLabel: strings.password_label.toUpperCase(),
    repeatPasswordLabel: strings.repeat_password_label.toUpperCase(),
    newPasswordHint: strings.new_password_hint,
    genderLabel: strings.gender_label.toUpperCase(),
    maleLabel: strings.gender_male,
    femaleLabel: strings.gender_female,
    firstNameLabel: strings.first_name_label.toUpperCase(),
    firstNameHint: strings.create_account_page__first_name_hint,
    lastNameLabel: strings.last_name_label.toUpperCase(),
    lastNameHint: strings.create_account_page__last_name_hint,
    dateOfBirthLabel: strings.date_of_birth.toUpperCase(),
    dateOfBirthHint: strings.date_of_birth_hint,
    countryLabel: strings.create_account_page__country_label.toUpperCase(),
    countryHint: strings.create_account_page__country_hint,
    countryDialogTitle: strings.create_account_page__choose_country_dialog_title.toUpperCase(),
    newsLetterLabel: strings.create_account_page__subscribe_to_news,
    termsAndConditionsText: localizer.createTextWithLinks(strings.create_account_page__terms_and_conditions, [
      {
        text: strings.create_account_page__terms_and_conditions_link_text,
        url: LinkProvider.getTermsConditionWebsite(locales),
      },
    ]),
    privacyPolicyText: localizer.createTextWithLinks(strings.create_account_page__privacy_policy, [
      {
        text: strings.create_account_page__privacy_policy_link_text,
        url: LinkProvider.getPrivacyPolicyWebsite(locales),
      },
    ]),
    createAccountButtonText: strings.create_account,
    okLabel: strings.ok_button,
    cancelLabel: strings.cancel_button,

    exercisePatternTitle: strings.fitness_level_page__page_title,
    exercisePatternSettingTitle: strings.fitness_level_page__setting_title,
    exercisePatternSettingDescription: strings.fitness_level_page__setting_description,
    exercisePatternContinueButtonTitle: strings.fitness_level_page__continue_button_title,
    exercisePatternSedentaryLabelTitle: strings.fitness_level_page__sedentary_label_title,
    exercisePatternAthleticLabelTitle: strings.fitness_level_page__athletic_label_title,
    exercisePatternSettingDetails: ([1, 2, 3, 4, 5, 6] as const).map((number) => ({
      title: strings[`fitness_level_page__setting_${number}_title`],
      description: strings[`fitness_level_page__setting_${number}_description`],
    })),
  };
}

/**
 * Derived from the function, so a text added there is part of the type at once.
 */
export type FormTexts = ReturnType<typeof formTexts>;
