/*
 * Supplies the fields, texts and checks for changing the password, while ChangeFormPresenter runs
 * the form. Empty fields get no error here, so the form does not complain about what the user has
 * yet to type; the base class still refuses to send it until each field has text.
 */
import type { AppImpl } from "@framework";
import { ERROR_CODE_WRONG_PASSWORD } from "@ui/Account/accountErrors";
import { type ChangeForm, ChangeFormPresenter, type FieldErrors } from "./ChangeFormPresenter";
import { hasLength } from "./hasLength";

const FORM: ChangeForm = {
  fields: [
    { reference: "currentPassword", label: "change_password__current_password", inputType: "password" },
    { reference: "newPassword", label: "change_password__new_password", inputType: "password" },
    { reference: "confirmPassword", label: "change_password__confirm_password", inputType: "password" },
  ],
  stateOf: ({ changePasswordState }) => changePasswordState,
  refusals: [[ERROR_CODE_WRONG_PASSWORD, "change_password__current_password_wrong"]],
  texts: {
    title: "account_settings_page__change_password",
    inProgress: "change_password__in_progress",
    warning: "change_password__warning_description",
    doneTitle: "change_password__success_title",
    done: "change_password__success_message",
    failedTitle: "change_password__failed_title",
  },
};

/**
 * The lower limit varies and the upper one is 32. With a least of 8, an empty text gives no error,
 * 1234567 gives one and 12345678 passes.
 */
const checkLength = (password: string, least: number): FieldErrors[string] =>
  password && !hasLength(password, least, 32) ? "password_field_length_error" : undefined;

export class KinetraChangePasswordPresenter extends ChangeFormPresenter {
  constructor({ app }: { app: AppImpl }) {
    super(app, FORM);
  }

  protected validate(): FieldErrors {
    const { currentPassword = "", newPassword = "", confirmPassword = "" } = Object.fromEntries(this.values);
    // The comparison is exact, so abcdefgh and Abcdefgh do not match.
    const isRepeated = !confirmPassword || confirmPassword === newPassword;
    // The current password may be shorter than a new one: 123456 passes as the current one but not
    // as the new one.
    return {
      currentPassword: checkLength(currentPassword, 6),
      newPassword: checkLength(newPassword, 8),
      confirmPassword: isRepeated ? undefined : "change_password__confirm_password_no_match",
    };
  }

  /**
   * The confirmation has done its work in validate, so only the old and the new password are sent.
   */
  protected send() {
    const { currentPassword, newPassword } = Object.fromEntries(this.values);
    if (!currentPassword || !newPassword) return;
    this.app.getUserManager().changePassword({ old_password: currentPassword, new_password: newPassword });
  }
}
