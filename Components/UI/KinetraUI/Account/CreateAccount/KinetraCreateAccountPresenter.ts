/*
 * Leads the user from an empty form to being signed in. A single stage decides what is shown and
 * which events count: handlers change the form or the stage, and records from the web connector
 * and the user manager move it on when a request ends. After each change `presentedData` builds
 * all props afresh from the form and the stage, so nothing shown has to be updated separately.
 */
import {
  type AppImpl,
  dayjs,
  Log,
  StoreManagerKeys,
  type UserRecord,
  type WebConnectorState,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { AccountForm, type FormErrors } from "./AccountForm";
import type { CreateAccountProps } from "./CreateAccountProps";
import { failureText } from "./failureText";
import { formTexts } from "./formTexts";

const TAG = "KinetraCreateAccountPresenter";

/**
 * The path is editing, creating, choosingFitnessLevel, created, signingIn. A refused account goes
 * from creating to failed and back to editing; once the account exists, no step leads back to the
 * form.
 */
type Stage = "editing" | "creating" | "failed" | "choosingFitnessLevel" | "created" | "signingIn";

/** Creates an account, asks how fit the user is, and signs them in. */
export class KinetraCreateAccountPresenter extends BasePresenter<CreateAccountProps> {
  private readonly texts;
  private readonly form: AccountForm;
  private stage: Stage = "editing";
  private errorMessage = "";
  /** Wrong fields are marked only after the first try. */
  private wasTried = false;
  /**
   * Dismissing the question without choosing stores this 0.
   */
  private fitnessLevel = 0;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.texts = formTexts(app);
    this.form = new AccountForm(app);
  }

  presentedData(): CreateAccountProps {
    const { form, stage } = this;
    // Found anew each time, so a mark disappears as soon as its field is right.
    const errors = this.wasTried ? form.findErrors() : undefined;
    return {
      ...this.texts,
      gender: form.gender,
      dateOfBirth: form.dateOfBirth,
      editingDateOfBirth: dayjs(form.editingDateOfBirth).toDate(),
      country: form.country,
      editingCountry: form.editingCountry,
      sortedISOCountryNames: form.countryNames,
      ...form.weight.presentedData(),
      ...form.height.presentedData(),
      isReceiveNewsLetters: form.isReceiveNewsLetters,
      isHelpUsImprove: form.isHelpUsImprove,
      isAcceptTermsConditions: form.isAcceptTermsConditions,
      createAccountFormError: errors,
      isFormError: errors !== undefined && hasError(errors),
      ...this.handlers,

      ...this.status(),
      isShownStatusOverlay: stage !== "editing",
      isShownExercisePatternOverlay: stage === "choosingFitnessLevel",
      currentExercisePatternSettingIndex: this.fitnessLevel,
      isLoggingIn: stage === "signingIn",
    };
  }

  /**
   * Both are followed from the start; the stage decides whether a record means anything.
   */
  protected override onBound() {
    this.queries.follow(this.app.getUserManager().query(), (record) => this.onUserRecord(record));
    this.queries.follow(this.app.getWebConnector().query(), (state) => this.onWebState(state));
  }

  /** The user cannot go back once the account is being created. */
  onHardwareBack() {
    // The order matters. Were "failed" handled first, it would become "editing", and the same
    // press would then leave the screen too.
    if (this.stage === "editing") this.handlers.onBack();
    if (this.stage === "failed") this.moveTo("editing");
    return true;
  }

  private status() {
    const strings = this.app.strings();
    switch (this.stage) {
      // The status page is hidden while editing, but its props are still required, so they are the
      // same as for creating.
      case "editing":
      case "creating":
        return {
          createAccountStatus: "inProgress" as const,
          statusTitle: strings.create_account_page__in_process_title,
        };
      case "failed":
        return {
          createAccountStatus: "fail" as const,
          statusTitle: strings.create_account_page__account_creation_failed_title,
          statusDescription: this.errorMessage,
          statusButtonText: strings.ok_button,
        };
      // Covers the three stages after the account has been created.
      default:
        return {
          createAccountStatus: "success" as const,
          statusTitle: strings.create_account_page__account_created_title.toUpperCase(),
          statusDescription: strings.create_account_page__account_created_description,
          statusButtonText: strings.create_account_page_account_created_button_text,
        };
    }
  }

  /**
   * The stage is set before presenting, because the props are built from it. Dragging back is
   * possible only in the form, like the hardware button's way out.
   */
  private moveTo(stage: Stage) {
    this.stage = stage;
    getUi(this.app).setDragBackEnabled(stage === "editing");
    this.present();
  }

  private onWebState({ createAccountState: { status, error } }: WebConnectorState) {
    // The connector's state is also idle before a request, so only a record that arrives while
    // creating can be its result.
    if (this.stage !== "creating" || status === "inProgress") return;
    // Set before the move, which presents the message.
    if (error) this.errorMessage = this.app.strings()[failureText(error)];
    this.moveTo(error ? "failed" : "choosingFitnessLevel");
  }

  /** If signing in fails, the sign-in screen explains it. */
  private onUserRecord({ loginState }: UserRecord) {
    // The user is logged out in the earlier stages as well. Without the check on the stage, such a
    // record would close the form.
    if (this.stage === "signingIn" && loginState.status === "loggedOut") getUi(this.app).exitScreenOf(this);
  }

  private createAccount() {
    const { form } = this;
    // Stops a second press from sending the account twice.
    if (this.stage !== "editing") return;
    this.wasTried = true;
    const account = form.newAccount();
    // Logs a copy, so the account to be sent keeps its password.
    if (Log.D)
      Log.d(TAG, `_onCreateAccount(): info = ${Log.inspect({ ...account, password: "[FILTERED]" }, true)}`);
    if (hasError(form.findErrors())) {
      this.present();
      return;
    }
    // The stage changes before the request starts, so that an answer is not ignored however early
    // it comes. `dismissStatus` keeps the same order for signing in.
    this.moveTo("creating");
    this.app.getWebConnector().createAccount(account);
  }

  private dismissStatus() {
    // Leaves the stage at "editing", so the next line returns and no sign-in starts.
    if (this.stage === "failed") this.moveTo("editing");
    if (this.stage !== "created") return;
    this.moveTo("signingIn");
    this.app.getUserManager().login(this.form.email, this.form.password);
  }

  private storeFitnessLevel() {
    const key = StoreManagerKeys.UserProvidedFitnessLevelIndex;
    // Not awaited: the user moves on while the level is being stored.
    void this.app.getStoreManager().setItem(key, this.fitnessLevel);
    this.moveTo("created");
  }

  /** Makes a handler that changes the form and then redraws. */
  private noting =
    <Value>(note: (form: AccountForm, value: Value) => void) =>
    (value: Value) => {
      note(this.form, value);
      this.present();
    };

  /**
   * For answers that go into the form unchanged. The type ties each handler's value to its field.
   */
  private storing = <Field extends keyof AccountForm>(field: Field) =>
    this.noting<AccountForm[Field]>((form, value) => {
      form[field] = value;
    });

  /**
   * Must stay below `noting` and `storing`, which are called while this field is being set up.
   */
  private readonly handlers = {
    onBack: () => getUi(this.app).exitScreen(),
    onEmailChanged: this.storing("email"),
    onPasswordChanged: this.storing("password"),
    onRepeatPasswordChanged: this.storing("repeatPassword"),
    onFirstNameChanged: this.storing("firstName"),
    onLastNameChanged: this.storing("lastName"),
    onGenderChanged: this.noting<string>((form, label) => {
      // The view reports the label it showed, so it is compared with the same text; any other
      // label gives "M".
      form.gender = label === this.texts.femaleLabel ? "F" : "M";
    }),
    onDateChanged: this.storing("editingDateOfBirth"),
    onConfirmEditDateOfBirth: this.noting<void>((form) => {
      form.dateOfBirth = form.editingDateOfBirth;
    }),
    onCountryChanged: this.storing("editingCountry"),
    onConfirmEditCountry: this.noting<void>((form) => {
      form.country = form.editingCountry;
    }),
    onWeightValueChanged: this.noting<number | null>(({ weight }, value) => weight.change(value)),
    onWeightUnitChanged: this.noting<string>(({ weight }, unit) => weight.changeUnit(unit)),
    onHeightValueChanged: this.noting<string>(({ height }, text) => height.change(text)),
    onHeightUnitChanged: this.noting<string>(({ height }, unit) => height.changeUnit(unit)),
    onNewsLetterChanged: this.storing("isReceiveNewsLetters"),
    onHelpUsImproveChanged: this.storing("isHelpUsImprove"),
    onTermsConditionsChanged: this.storing("isAcceptTermsConditions"),
    onCreateAccount: () => this.createAccount(),
    onDismissStatusOverlay: () => this.dismissStatus(),
    // Only remembers the choice; it is stored when the overlay is dismissed.
    onExercisePatternSettingIndexChanged: (index: number) => {
      this.fitnessLevel = index;
      this.present();
    },
    onDismissExercisePatternOverlay: () => this.storeFitnessLevel(),
  };
}

/**
 * Compares with null because "" is an error too. A missing birth date gives "", and a test for
 * truth would let that form be sent.
 */
const hasError = (errors: FormErrors) => Object.values(errors).some((error) => error !== null);
