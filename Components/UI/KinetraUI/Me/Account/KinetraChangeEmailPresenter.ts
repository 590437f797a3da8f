/*
 * Supplies the fields, texts and checks for changing the email address, while ChangeFormPresenter
 * runs the form. The current address is taken from each user record, so that the same address can
 * be turned down before anything is sent.
 */
import { type AppImpl, isValidEmail, type UserRecord } from "@framework";
import { ERROR_CODE_EMAIL_IN_USE, ERROR_CODE_WRONG_PASSWORD } from "@ui/Account/accountErrors";
import { type ChangeForm, ChangeFormPresenter, type FieldErrors } from "./ChangeFormPresenter";
import { hasLength } from "./hasLength";

const FORM: ChangeForm = {
  fields: [
    { reference: "email", label: "change_email__new_email_label", inputType: "email" },
    { reference: "repeatEmail", label: "change_email__repeat_email_label", inputType: "email" },
    { reference: "password", label: "password_label", inputType: "password" },
  ],
  stateOf: ({ changeEmailState }) => changeEmailState,
  refusals: [
    [ERROR_CODE_EMAIL_IN_USE, "change_email__already_in_use"],
    [ERROR_CODE_WRONG_PASSWORD, "change_email__password_wrong"],
  ],
  texts: {
    title: "account_settings_page__change_email",
    inProgress: "change_email__in_progress",
    warning: "change_email__warning_description",
    doneTitle: "change_email__success_title",
    done: "change_email__success_msg",
    failedTitle: "change_email__failed_title",
  },
};

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export class KinetraChangeEmailPresenter extends ChangeFormPresenter {
  private currentEmail = "";

  constructor({ app }: { app: AppImpl }) {
    super(app, FORM);
  }

  protected override onRecord({ profileInfo: { content } }: UserRecord) {
    // A record may come without profile content; the address known last then stays in force.
    this.currentEmail = content?.email ?? this.currentEmail;
  }

  protected validate(): FieldErrors {
    // A field not yet typed in is missing from the map, and the defaults turn it into an empty
    // text for the checks.
    const { email = "", repeatEmail = "", password = "" } = Object.fromEntries(this.values);
    return {
      email: this.checkEmail(email),
      repeatEmail: this.checkRepeated(email, repeatEmail),
      password: hasLength(password, 8, 32) ? undefined : "password_field_length_error",
    };
  }

  private checkEmail(email: string): FieldErrors[string] {
    if (!email) return "email_field_empty";
    // Compared before the format is checked, so the user's own address in capitals is reported as
    // not different.
    if (isSame(email, this.currentEmail)) return "change_email__new_email_should_be_different";
    return isValidEmail(email) ? undefined : "email_field_invalid";
  }

  private checkRepeated(email: string, repeated: string): FieldErrors[string] {
    // An empty repetition gets its own error, even when the first field is empty too.
    if (!repeated) return "email_field_empty";
    return isSame(email, repeated) ? undefined : "change_email__two_emails_should_match";
  }

  /**
   * The address goes out as typed, with its letter case. The repetition only serves the check and
   * is not sent.
   */
  protected send() {
    const { email, password } = Object.fromEntries(this.values);
    if (email && password) this.app.getUserManager().changeEmail({ new_email: email, password });
  }
}
