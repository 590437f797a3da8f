/*
 * Runs a form that changes a sign-in credential. Typed text goes into a map, every edit checks the
 * form anew, and after a confirmation the subclass hands the values to the user manager. The
 * outcome does not come back from that call: the presenter follows the user record, lets the
 * form's stateOf pick the request state from it, and takes the step out of inProgress as the end.
 * The map of tellers is shared by the presenters of the module and settles which of them speaks.
 */
import type { AppImpl, RequestState, StringTable, UserRecord, WebFailure } from "@framework";
import { reasonsOf } from "@ui/Account/accountErrors";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { FormRow } from "@ui/Controls/Forms/FormRow";
import { getUi } from "@ui/getUi";
import { tellFailedChange } from "@ui/tellFailedChange";
import { Alert } from "react-native";
import type { ChangeFormProps } from "./ChangeFormView";

export type ChangeFormField = {
  reference: string;
  label: keyof StringTable;
  inputType: "email" | "password";
};

/** By the reference of the field. */
export type FieldErrors = Partial<Record<string, keyof StringTable>>;

/** All that tells one form from the other. */
export type ChangeForm = {
  fields: ChangeFormField[];
  stateOf(record: UserRecord): RequestState;
  /** What the service's reasons for a refusal mean, most telling first. */
  refusals: [reason: string, text: keyof StringTable][];
  texts: Record<"title" | "inProgress" | "warning" | "doneTitle" | "done" | "failedTitle", keyof StringTable>;
};

/**
 * A code that is neither here nor explained by a refusal ends as request_unknown_error.
 */
const FAILURES: Record<string, keyof StringTable> = {
  "webfailure.failed": "internet_connection_error",
  "webfailure.timeout": "request_timeout",
};

/** The presenter that tells the outcome of each kind of change: that of the form opened last. */
const tellers = new Map<ChangeForm, ChangeFormPresenter>();

/** Changes what the user signs in with. Who has done so signs in again. */
export abstract class ChangeFormPresenter extends BasePresenter<ChangeFormProps> {
  protected readonly values = new Map<string, string>();
  private readonly form: ChangeForm;
  private errors: FieldErrors = {};
  private isFormValid = false;
  /**
   * Undefined until the first record arrives, so an old outcome found on opening is not told: only
   * a change seen in progress before can end.
   */
  private isInProgress: boolean | undefined;
  private editing: string;

  constructor(app: AppImpl, form: ChangeForm) {
    super({ app });
    this.form = form;
    this.editing = form.fields[0].reference;
  }

  /** What is wrong with each of the fields. */
  protected abstract validate(): FieldErrors;
  /**
   * Called after the user has confirmed. It only has to start the request, as the outcome arrives
   * through the record.
   */
  protected abstract send(): void;
  protected onRecord(_: UserRecord) {}

  presentedData(): ChangeFormProps {
    const strings = this.app.strings();
    const { title, inProgress } = this.form.texts;
    return {
      titleLabel: strings[title].toUpperCase(),
      doneLabel: strings.update_button,
      inProgressLabel: strings[inProgress],
      isInProgress: Boolean(this.isInProgress),
      isFormValid: this.isFormValid,
      formData: this.values,
      generateFormContents: this.newRows,
      controlEditingMode: this.editing,
      onControlEditModeChange: this.edit,
      onValueChange: this.take,
      onDone: this.ask,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    tellers.set(this.form, this);
    this.followChange();
  }

  /** Who leaves during a change is still told its outcome. */
  protected override onReleased() {
    // The change is followed anew for as long as it runs; followChange closes the queries itself
    // when it is over.
    if (this.isInProgress) this.followChange();
  }

  private followChange() {
    this.queries.follow(this.app.getUserManager().query(), (record) => {
      this.onRecord(record);
      const { status, error } = this.form.stateOf(record);
      const isInProgress = status === "inProgress";
      // The field still holds the state of the previous record, so this has to come before the
      // assignment below. The step from inProgress to another status gives true once, and a later
      // record with that same status gives false.
      const hasEnded = this.isInProgress && !isInProgress;
      this.isInProgress = isInProgress;
      // Whoever leaves and reopens the form during a change has two presenters that see the end.
      // The later one has replaced the earlier in the map, so one alert appears.
      if (hasEnded && tellers.get(this.form) === this) this.tell(record, error);
      // Without a view the presenter only stays to tell the outcome, so it lets go after tell and
      // not before.
      if (!isInProgress && !this.view) this.queries.closeAll();
      this.present();
    });
  }

  private readonly newRows = (): FormRow[] => {
    const strings = this.app.strings();
    return this.form.fields.map(({ reference, label, inputType }) => {
      const error = this.errors[reference];
      return {
        type: "textInput",
        reference,
        text: strings[label],
        autoCorrect: false,
        inputType,
        error: error && strings[error],
      };
    });
  };

  /**
   * Naming the field that is being edited ends the editing, naming another moves to it.
   */
  private readonly edit = (reference: string) => {
    this.editing = this.editing === reference ? "" : reference;
    this.present();
  };

  private readonly take = (reference: string, text: string) => {
    this.values.set(reference, text);
    // All fields are checked, since they depend on each other: a new email can make an unchanged
    // repeatEmail wrong.
    this.errors = this.validate();
    // Both conditions are needed, because validate may let an empty field pass without an error. A
    // currentPassword of 123456 alone has no error, yet newPassword is missing and the form stays
    // invalid.
    this.isFormValid =
      Object.values(this.errors).every((error) => !error) &&
      this.form.fields.every((field) => this.values.get(field.reference));
    this.present();
  };

  private readonly ask = () => {
    const strings = this.app.strings();
    Alert.alert(strings.warning, strings[this.form.texts.warning], [
      { text: strings.no_button },
      { text: strings.yes_button, onPress: this.sendLast },
    ]);
  };

  /** The sign-in ends with the change, which therefore waits for those of the profile. */
  private readonly sendLast = () => {
    void tellFailedChange(this.app, this.app.getUserManager().finishChanges());
    this.send();
  };

  /**
   * Only a forbidden answer is searched for reasons. The order of the form's refusals decides and
   * not that of the answer: if several reasons apply, the first one listed gives the text.
   */
  private explain({ code, payload, ...failure }: WebFailure): keyof StringTable {
    const reasons = code === "webfailure.forbidden" ? reasonsOf({ code, payload, ...failure }) : [];
    const refusal = this.form.refusals.find(([reason]) => reasons.includes(reason));
    return refusal?.[1] ?? FAILURES[code] ?? "request_unknown_error";
  }

  /** Who was signed out because the sign-in was refused has changed nothing. */
  private tell({ loginState }: UserRecord, error: WebFailure | null) {
    const strings = this.app.strings();
    const { doneTitle, done, failedTitle } = this.form.texts;
    if (error) {
      Alert.alert(strings[failedTitle], strings[this.explain(error)], [{ text: strings.ok_button }]);
      return;
    }
    if (loginState.status !== "loggedIn") return;
    // The typed text, passwords included, goes after a success. A failure returns earlier and
    // keeps it for another try. The present call after tell in followChange shows the emptied
    // form.
    this.values.clear();
    this.errors = {};
    this.isFormValid = false;
    Alert.alert(strings[doneTitle], strings[done], [{ text: strings.ok_button }]);
  }
}
