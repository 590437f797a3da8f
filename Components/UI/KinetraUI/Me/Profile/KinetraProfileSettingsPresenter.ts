/*
 * Lays names not yet stored and corrections over the profile from the user manager, and builds the
 * form's rows and callbacks from the result. An edit enters through `change`, where the row's own
 * `read` turns the text into a patch. Names then wait in `typed` until `storeNames` runs, while
 * other rows go to `store` straight away. `send` records how the change goes in the row's mark and
 * in `failedAt`, which `goBack` consults to leave, wait, ask or stay.
 */
import {
  type AppImpl,
  isEqual,
  isRefusedToken,
  mergeInDepth,
  type ProfilePatch,
  type UserProfile,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { FormRow } from "@ui/Controls/Forms/FormRow";
import { ChangeMark } from "@ui/Controls/Lists/ChangeMark";
import { getUi } from "@ui/getUi";
import { tellFailedChange, tellFailure } from "@ui/tellFailedChange";
import { Alert } from "react-native";
import { getCorrections } from "./corrections";
import type { KinetraProfileSettingsProps } from "./KinetraProfileSettingsView";
import { getProfileRows, type ProfileField } from "./profileRows";

type Parts = { app: AppImpl; colorIndex?: number };

const NAMES: ProfileField[] = ["firstNameTextInput", "lastNameTextInput"];
/**
 * Going back waits quietly for a change on one of these rows, whereas a change on another row
 * brings up the question.
 */
const TYPED: ProfileField[] = [...NAMES, "weightInput"];
const DIVIDED_AFTER: ProfileField[] = ["weightInput", "energyUnitsPicker"];

/** The row that shows how a change goes which the form makes by itself. */
function rowOf(patch: ProfilePatch): ProfileField {
  // The first match wins: a patch with `last_name` and `birthdate` is shown on the last name row.
  // Corrections alone land on the birthdate row, or on the weight row if only the weight is
  // corrected.
  if ("first_name" in patch) return "firstNameTextInput";
  if ("last_name" in patch) return "lastNameTextInput";
  return "birthdate" in patch ? "birthdatePicker" : "weightInput";
}

const isEmpty = (patch: object) => Object.keys(patch).length === 0;

/** Pressing "Back" ends the typing first. What became of that is then not to be left unread. In milliseconds. */
const UNREAD = 1000;

/** The user's details, and how the app writes numbers and dates. Every change is stored at once. */
export class KinetraProfileSettingsPresenter extends BasePresenter<KinetraProfileSettingsProps> {
  static override readonly missingApp = "KinetraProfileSettingsPresenterApp parameter is required";
  private readonly colorIndex: number;
  private readonly formData = new Map<string, string>();
  private isSocial = false;
  /** Names are stored when their field is left. Until then no profile that arrives replaces them. */
  private typed: Pick<ProfilePatch, "first_name" | "last_name"> = {};
  /**
   * Reference of the row that is open for editing, empty if there is none.
   */
  private editing = "";
  /** How the last change of each row goes. */
  private readonly marks = new Map<ProfileField, ChangeMark>();
  private isWeightInvalid = false;
  /** Null if nothing has failed since the last change began. */
  private failedAt: number | null = null;
  private lastField: ProfileField | null = null;
  /**
   * Completes with true once the latest change is stored. It starts as true because nothing is
   * under way yet.
   */
  private lastChange = Promise.resolve(true);
  /**
   * True while a press of "Back" waits for a change to end. An edit made in the meantime clears
   * it, and the screen then stays.
   */
  private isLeaving = false;

  constructor({ app, colorIndex = 0 }: Parts) {
    super({ app });
    this.colorIndex = colorIndex;
  }

  presentedData(): KinetraProfileSettingsProps {
    const strings = this.app.strings();
    return {
      pageTitle: strings.profile_settings_page__page_heading.toUpperCase(),
      settingDescriptionText: strings.profile_settings_page__description,
      doneButtonText: strings.done_button,
      cancelButtonText: strings.cancel_button,
      colorIndex: this.colorIndex,
      opaqueId: (this.isSocial && this.profile()?.opaque_id) || "",
      // A new function each time, or else the view would see no change and keep the old values.
      generateFormContents: () => this.newRows(),
      formData: this.formData,
      controlEditingMode: this.editing,
      isUpdating: this.fieldUnderWay() !== null,
      onValueChange: this.change,
      onUpdate: this.storeNames,
      onControlEditModeChange: this.edit,
      onBack: this.goBack,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    queries.follow(app.getUserManager().query(), this.present);
    queries.follow(app.getConfigurationManager().queryConfiguration("Social"), ({ value }) => {
      this.isSocial = value === true;
      this.present();
    });
    app.getUserManager().self();
    // Who leaves the app may close it there.
    queries.followApp("background", this.storeNames);
  }

  onHardwareBack() {
    this.goBack();
    return true;
  }

  /** A swipe leaves the screen without asking. */
  onExit() {
    // The rows are about to go, so a failure from the last second is told outright. What is still
    // pending goes directly to the user manager, without a mark or a wait.
    if (this.hasUnreadFailure()) tellFailure(this.app);
    const patch = this.pending();
    if (!isEmpty(patch)) void tellFailedChange(this.app, this.app.getUserManager().updateSelf(patch));
  }

  /** As it will be stored, with what is not stored yet. */
  private profile(): UserProfile | null {
    const wanted = this.app.getUserManager().getWantedProfile();
    // The order matters: corrections replace bad stored values, and typed names go on top so that
    // an arriving profile cannot overwrite them.
    return wanted && mergeInDepth(mergeInDepth(wanted, getCorrections(wanted)), this.typed);
  }

  private pending(): ProfilePatch {
    const wanted = this.app.getUserManager().getWantedProfile();
    if (!wanted) return {};
    // A name typed back to what is already wanted is dropped. With "Ann" wanted and "Ann" typed,
    // no name is left to send, and "Back" need not wait for one.
    const names = Object.entries(this.typed).filter(
      ([name, text]) => text !== wanted[name as keyof typeof this.typed],
    );
    // Corrections that cannot be stored must not hold anybody back.
    return { ...(this.failedAt === null && getCorrections(wanted)), ...Object.fromEntries(names) };
  }

  private isUpdating(field: ProfileField) {
    return this.marks.get(field)?.type === "spinner";
  }

  /** Changes end in their order. */
  private fieldUnderWay() {
    // So the last field is enough to tell whether something is still running.
    return this.lastField && this.isUpdating(this.lastField) ? this.lastField : null;
  }

  /**
   * The order sets the priority: an unreadable weight first, then a failed change, then a stored
   * value that needs correcting.
   */
  private errorOf(field: ProfileField) {
    const strings = this.app.strings();
    const isWeight = field === "weightInput";
    if (isWeight && this.isWeightInvalid) return strings.weight_invalid_text;
    if (this.marks.get(field)?.type === "redCross-mark") return strings.internet_connection_error;
    const wanted = this.app.getUserManager().getWantedProfile();
    // Taken from the wanted profile itself, because `profile()` already has the corrections laid
    // over it and would hide the problem.
    const { birthdate, user_metrics } = wanted ? getCorrections(wanted) : {};
    if (field === "birthdatePicker" && birthdate) return strings.date_of_birth_invalid_text;
    if (isWeight && user_metrics) return strings.weight_invalid_text;
    return null;
  }

  private newRows(): FormRow[] {
    const profile = this.profile();
    if (!profile) return [];
    const strings = this.app.strings();
    const rows = Object.entries(getProfileRows(this.app, profile)).flatMap(([name, { row, display }]) => {
      const reference = name as ProfileField;
      // The map is one object for the presenter's whole life and is refilled whenever rows are
      // built, so texts and rows come from the same profile.
      this.formData.set(reference, display);
      const isUpdating = this.isUpdating(reference);
      const line = { ...row, reference, isUpdating, error: this.errorOf(reference) } as FormRow;
      return DIVIDED_AFTER.includes(reference) ? [line, { type: "sectionDivider" } as const] : [line];
    });
    this.formData.set("hrZone", strings.profile_settings_page__heart_rate_settings_field.toUpperCase());
    this.formData.set("account", strings.account_title.toUpperCase());
    return [
      ...rows,
      { type: "actionLine", reference: "hrZone" },
      { type: "sectionDivider" },
      { type: "actionLine", reference: "account" },
      { type: "sectionDivider" },
    ];
  }

  private readonly change = (reference: string, text: string) => {
    const profile = this.profile();
    if (!profile) return;
    // Whoever edits again wants to stay, so a leave that is still waiting is called off.
    this.isLeaving = false;
    if (reference === "hrZone" || reference === "account") {
      this.storeNames();
      const screen = reference === "hrZone" ? "KinetraHeartRateZonesSettingsView" : "KinetraAccountView";
      return getUi(this.app).startScreen(screen);
    }
    const field = reference as ProfileField;
    // The cast is unchecked: apart from the two action lines above, a reference has to be a key of
    // `getProfileRows`, or `read` is called on undefined.
    const patch = getProfileRows(this.app, profile)[field].read(text);
    this.failedAt = null;
    if (field === "weightInput") this.isWeightInvalid = !patch;
    // A text without meaning is not sent, but it counts as a failure, so pressing "Back" right
    // after it stays on the screen where the error shows.
    if (!patch) this.fail();
    else if (NAMES.includes(field)) this.type(field, patch);
    else if (this.isNew(patch)) void this.store(field, mergeInDepth(this.pending(), patch));
    this.present();
  };

  private type(field: ProfileField, name: ProfilePatch) {
    // Replaced, not altered in place: `send` compares the object itself to find out whether
    // somebody typed while it waited.
    this.typed = { ...this.typed, ...name };
    this.marks.delete(field);
  }

  /**
   * Picking the value that is already wanted sends nothing. Merging first means that a patch with
   * only part of `user_prefs` is compared fairly.
   */
  private isNew(patch: ProfilePatch) {
    const wanted = this.app.getUserManager().getWantedProfile();
    return !isEqual(mergeInDepth(wanted, patch), wanted);
  }

  private readonly storeNames = () => {
    // Corrections alone do not start a change here, but they go along when a name does.
    const patch = this.pending();
    if ("first_name" in patch || "last_name" in patch) void this.store(rowOf(patch), patch);
  };

  private store(field: ProfileField, patch: ProfilePatch) {
    // `send` runs up to its first await within this call, so field, mark and promise already
    // belong together when `store` returns.
    this.lastField = field;
    this.lastChange = this.send(field, patch);
    return this.lastChange;
  }

  /** Tells whether the change is stored. */
  private async send(field: ProfileField, patch: ProfilePatch) {
    const { app, typed } = this;
    const mark = new ChangeMark(this.present);
    this.marks.set(field, mark);
    this.failedAt = null;
    const change = app.getUserManager().updateSelf(patch);
    void mark.follow(change);
    const failure = await change;
    // If "Anna" is typed while "Ann" is being sent, `typed` is another object by now and stays, so
    // "Anna" is still pending. Otherwise it is dropped, after a failure too, and the row follows
    // the user manager again.
    if (this.typed === typed) this.typed = {};
    // A refused token ends here without a failure time, a sync or a new presentation.
    if (isRefusedToken(failure)) return false;
    if (failure) this.fail();
    app.getActivityManager().sync(false);
    this.present();
    return !failure;
  }

  private fail() {
    this.failedAt = Date.now();
    // Without a view no row can show the error, so it is told outright.
    if (!this.view) tellFailure(this.app);
  }

  private hasUnreadFailure() {
    // A failure at 5000 holds "Back" at 5400 but no longer at 6000, since the difference must be
    // below 1000.
    return this.failedAt !== null && Date.now() - this.failedAt < UNREAD;
  }

  private readonly edit = (reference: string) => {
    // The same reference a second time closes the row again.
    this.editing = this.editing === reference ? "" : reference;
    this.present();
  };

  private readonly leave = () => getUi(this.app).exitScreen();

  private readonly goBack = () => {
    // The first press may be what ended the typing, so it does nothing while the failure is fresh,
    // and a later one goes on.
    if (this.hasUnreadFailure()) return;
    const updating = this.fieldUnderWay();
    const patch = this.pending();
    if (!isEmpty(patch)) void this.leaveAfter(this.store(rowOf(patch), patch));
    else if (updating && TYPED.includes(updating) && !this.isLeaving) void this.leaveAfter(this.lastChange);
    else if (updating) this.askToLeave();
    else this.leave();
  };

  private async leaveAfter(change: Promise<boolean>) {
    this.isLeaving = true;
    const isStored = await change;
    // Checked again after the wait, as an edit, the question or a new failure may have come in
    // between.
    if (this.isLeaving && isStored && !this.hasUnreadFailure()) getUi(this.app).exitScreenOf(this);
    this.isLeaving = false;
  }

  private askToLeave() {
    // Ends the wait, or else the screen could close beneath the open question.
    this.isLeaving = false;
    const strings = this.app.strings();
    Alert.alert(
      strings.profile_setting_page__quit_screen_alert_title,
      strings.profile_setting_page__quit_screen_alert_text,
      [
        { text: strings.profile_setting_page__quit_screen_no_button },
        { text: strings.profile_setting_page__quit_screen_yes_button, onPress: this.leave },
      ],
    );
  }
}
