/*
 * Collects the sign-up entries, finds what is wrong with them and turns them into the account to
 * send. Birth date and country are held twice: the editing value follows the chooser, and only the
 * confirmed one is checked and sent. `newAccount` does no checks, so its result may be sent only
 * when `findErrors` gives null for each field.
 */
import { type AppImpl, isValidEmail, LinkProvider, type NewAccount } from "@framework";
import { HeightAnswer } from "../HeightAnswer";
import { WeightAnswer } from "../WeightAnswer";

const PASSWORD_LENGTH = { min: 8, max: 32 };

/** Null if the field is fine. An empty text marks the field without an explanation. */
export type FormErrors = Record<
  "email" | "password" | "repeatPassword" | "firstName" | "lastName" | "dateOfBirth" | "country" | "weight",
  string | null
>;

/** What the user has entered so far. */
export class AccountForm {
  email = "";
  password = "";
  repeatPassword = "";
  firstName = "";
  lastName = "";
  gender: "M" | "F" = "M";
  /** Empty until the user has confirmed one. */
  dateOfBirth = "";
  /**
   * The chooser starts here; confirming without picking takes this date.
   */
  editingDateOfBirth = "1969-07-20";
  country: string;
  editingCountry: string;
  isReceiveNewsLetters = false;
  isHelpUsImprove = false;
  isAcceptTermsConditions = false;
  readonly weight: WeightAnswer;
  readonly height: HeightAnswer;
  readonly countryNames: string[];
  /**
   * Kept with their codes, because the form holds a country's name and `newAccount` needs its
   * code.
   */
  private readonly countries;

  constructor(private readonly app: AppImpl) {
    this.weight = new WeightAnswer(app.strings());
    this.height = new HeightAnswer(app.strings());
    this.countries = app.getLocalizer().getSortedISOCountries();
    this.countryNames = this.countries.map(({ name }) => name);
    // An empty system name also falls through to the first of the list. With an empty list the
    // country stays "", which `findErrors` marks.
    this.country = app.getLocalizer().getSystemCountry().name || (this.countryNames[0] ?? "");
    this.editingCountry = this.country;
  }

  findErrors(): FormErrors {
    const strings = this.app.strings();
    const { email, password, weight } = this;
    const { min, max } = PASSWORD_LENGTH;
    const emailError = email ? strings.email_field_invalid : strings.email_field_empty;
    // Both limits are allowed: 8 and 32 characters pass, 7 and 33 do not.
    const hasLength = password.length >= min && password.length <= max;
    return {
      email: isValidEmail(email) ? null : emailError,
      password: hasLength ? null : strings.password_field_length_error,
      repeatPassword: this.repeatPassword === password ? null : strings.repeat_passord_not_match,
      firstName: this.firstName ? null : strings.first_name_field_empty,
      lastName: this.lastName ? null : strings.last_name_field_empty,
      dateOfBirth: this.dateOfBirth ? null : "",
      country: this.country ? null : "",
      weight: weight.isValid ? null : "",
    };
  }

  /**
   * Measures go out in kilograms and metres whatever units were chosen; the units travel
   * separately as preferences. The distance unit follows from the height unit: centimetres give
   * "km", otherwise "mi".
   */
  newAccount(): NewAccount {
    const { weight, height } = this;
    return {
      password: this.password,
      user: {
        birthdate: this.dateOfBirth,
        country_code: this.countries.find(({ name }) => name === this.country)?.code,
        email: this.email,
        first_name: this.firstName,
        gender: this.gender,
        last_name: this.lastName,
        locale: LinkProvider.getValidLanguageCode(this.app.getLocalizer().getLocales().loaded),
        newsletter: this.isReceiveNewsLetters,
        user_metrics: { weight_kg: weight.kilograms, height_metres: height.metres },
        user_prefs: {
          weight: weight.isInPounds ? "lbs" : "kg",
          anonymous_upload_enabled: this.isHelpUsImprove,
          default: { distance: height.isInCentimetres ? "km" : "mi" },
        },
      },
    };
  }
}
