/*
 * Finds the page for a migration state. The status selects an entry, the entry looks at the error
 * and names a page function or none, and that function builds the props from the app's strings.
 * The button handlers call the migration manager, and the state that follows is looked up in the
 * same way. A separate check tells which states end the migration.
 */
import type { AppImpl, MigrationState } from "@framework";
import type { ActionOverlayProps } from "../Overlays/ActionOverlayProps";

/**
 * Pages are functions so that the tables below can be filled when the module loads, before there
 * is an app to take strings from.
 */
type Page = (app: AppImpl) => ActionOverlayProps;

const welcome: Page = (app) => {
  const strings = app.strings();
  return {
    mode: "welcome",
    title: strings.migration_get_started__title.toUpperCase(),
    primaryText: strings.migration_get_started__text_first_line,
    secondaryText: strings.migration_get_started__text_second_line,
    primaryButtonText: strings.migration__transfer_button,
    secondaryButtonText: strings.migration__transfer_manually_button,
    onPrimaryButtonPressed: () => app.getMigrationManager().startMigration(),
    onSecondaryButtonPressed: () => app.getMigrationManager().skipMigration(),
  };
};

/**
 * Keeps the mode and the button texts of the welcome page, so that only the texts and the spinner
 * change when the transfer begins. Both buttons are disabled, so the page needs no handlers.
 */
const transferring: Page = (app) => {
  const strings = app.strings();
  return {
    mode: "welcome",
    title: strings.migration_transferring__title.toUpperCase(),
    primaryText: strings.migration_transferring__text,
    primaryButtonText: strings.migration__transfer_button,
    secondaryButtonText: strings.migration__transfer_manually_button,
    buttonsDisabled: true,
    loadingButton: "primary",
  };
};

/**
 * Has no buttons, because the presenter moves on by itself after this page.
 */
const success: Page = (app) => ({
  mode: "success",
  title: app.strings().migration_success__title.toUpperCase(),
  primaryText: app.strings().migration_success__text,
});

/** The account was imported, but signing in has failed. The sign-in screen comes next. */
const signInFailed: Page = (app) => ({
  mode: "failure",
  title: app.strings().migration_failure__title.toUpperCase(),
  primaryText: app.strings().login__login_failed_connection_error_msg,
});

/**
 * Shared by the failures that offer another try. If the second text is left out, the view omits
 * that line.
 */
function failureWith(app: AppImpl, primaryText: string, secondaryText?: string): ActionOverlayProps {
  const strings = app.strings();
  return {
    mode: "failure",
    title: strings.migration_failure__title.toUpperCase(),
    primaryText,
    secondaryText,
    primaryButtonText: strings.migration__try_again_button,
    secondaryButtonText: strings.migration__transfer_manually_button,
    onPrimaryButtonPressed: () => app.getMigrationManager().startMigration(),
    onSecondaryButtonPressed: () => app.getMigrationManager().skipMigration(),
  };
}

const failure: Page = (app) =>
  failureWith(
    app,
    app.strings().migration_failure_generic_problem__first_line,
    app.strings().migration_failure_generic_problem__second_line,
  );

const noConnection: Page = (app) => failureWith(app, app.strings().migration_failure_no_connection__text);

/**
 * The only way on from here is to check the status again; unlike the other failures, this page has
 * no secondary button.
 */
const oldVersion: Page = (app) => {
  const strings = app.strings();
  return {
    mode: "failure",
    title: strings.migration__old_app_check_title,
    primaryText: strings.migration__old_app_version_check_primary_text,
    secondaryText: strings.migration__old_app_version_check_secondary_text,
    primaryButtonText: strings.migration__try_again_button,
    onPrimaryButtonPressed: () => app.getMigrationManager().refreshMigrationStatus(),
  };
};

type Asking = "askForLocationPermissions" | "askForPhonePermissions" | "askForContactsPermissions";

/**
 * Makes one page for each kind of permission. The value is also the name of the manager's method,
 * so agreeing on the phone page calls askForPhonePermissions(true).
 */
const permission =
  (ask: Asking): Page =>
  (app) => {
    // Only the location request has texts of its own. The phone and contacts requests both show
    // the notification texts.
    const strings = app.strings();
    const [title, primaryText] =
      ask === "askForLocationPermissions"
        ? [strings.migration_location_permissions_title, strings.migration_location_permissions_text]
        : [strings.migration_notification_permissions_title, strings.migration_notification_permissions_text];
    return {
      mode: "info",
      title: title.toUpperCase(),
      primaryText,
      primaryButtonText: strings.ok_button,
      secondaryButtonText: strings.cancel_button,
      onPrimaryButtonPressed: () => app.getMigrationManager()[ask](true),
      onSecondaryButtonPressed: () => app.getMigrationManager().resumeMigrationWithoutPermissions(),
    };
  };

const OBSTACLES: Partial<Record<NonNullable<MigrationState["error"]>, Page>> = {
  noConnection,
  migrationNotSupported: oldVersion,
  locationPermissionNotGranted: permission("askForLocationPermissions"),
  phonePermissionNotGranted: permission("askForPhonePermissions"),
  contactsPermissionNotGranted: permission("askForContactsPermissions"),
};

/**
 * A status that is missing here yields undefined through the optional call in the lookup, and the
 * presenter then keeps the page it has.
 */
const PAGES: Partial<Record<MigrationState["status"], (error: MigrationState["error"]) => Page | undefined>> =
  {
    available: () => welcome,
    availableWithFairlo: () => welcome,
    inProgress: () => transferring,
    success: () => success,
    // The sign-in error gets a page without buttons because it also ends the migration.
    // isMigrationOver tests for the same pair, so both have to change together.
    failed: (error) => (error === "loginError" ? signInFailed : failure),
    // Without an error, or with one that has no entry among the obstacles, the page stays as it
    // is.
    cannotMigrate: (error) => (error ? OBSTACLES[error] : undefined),
  };

/** Undefined for a status that does not change the page. */
export const findMigrationPage = ({ status, error }: MigrationState) => PAGES[status]?.(error);

/** True if there is nothing more to show. */
export const isMigrationOver = ({ status, error }: MigrationState) =>
  status === "success" || (status === "failed" && error === "loginError");
