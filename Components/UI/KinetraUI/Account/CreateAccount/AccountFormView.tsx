/*
 * Lays out the sign-up form and leads the user from field to field. `useFieldFocus` keeps track of
 * the focused field; the fields read it and move it, and it also supplies the panel in which
 * dates, countries and units are chosen. Entries leave through the handlers in the props, and
 * confirmed choices and errors come back the same way. The text inputs are an exception: they are
 * given no value, only the focus and their error.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { ChoiceField } from "../Fields/ChoiceField";
import { GenderField } from "../Fields/GenderField";
import { HeightFields } from "../Fields/HeightFields";
import { measureChoices } from "../Fields/measureChoices";
import { QuestionFrame } from "../Fields/QuestionFrame";
import { CHOOSER_HEIGHT, useFieldFocus } from "../Fields/useFieldFocus";
import { WeightField } from "../Fields/WeightField";
import { FormScrollView } from "../FormScrollView";
import { Consents } from "./Consents";
import type { CreateAccountProps } from "./CreateAccountProps";

/**
 * Fields that are typed in and built by `textField`. Adding one requires an entry in both tables
 * below.
 */
type TextField = "email" | "password" | "repeatPassword" | "firstName" | "lastName";
/**
 * All that can have the focus, by keyboard or chooser. The weight and its unit are separate here,
 * since one is typed and the other chosen.
 */
type Field =
  TextField | "gender" | "dateOfBirth" | "country" | "weight" | "weight_unit" | "height_unit" | "height";

/** Where the keyboard's "next" button leads. */
const following: Record<TextField, Field> = {
  email: "password",
  password: "repeatPassword",
  repeatPassword: "gender",
  firstName: "lastName",
  lastName: "dateOfBirth",
};

/**
 * The email address is marked as the user name because it is what the user later signs in with.
 * Both password fields ask for a new password, so that a password manager does not fill in a
 * stored one.
 */
const autoComplete = {
  email: "username",
  password: "new-password",
  repeatPassword: "new-password",
  firstName: "given-name",
  lastName: "family-name",
} as const;

/**
 * The heading role lets users of a screen reader jump between the parts of this long form.
 */
const Section = ({ children }: { children: string }) => (
  <KinetraLabel role="heading" look="subheading" style={styles.section}>
    {children}
  </KinetraLabel>
);

export function AccountFormView(props: CreateAccountProps) {
  const { createAccountFormError: errors, isFormError, isHelpUsImprove, isAcceptTermsConditions } = props;
  // Picking changes only the editing value; confirming makes it the form's answer. That is why the
  // chooser is given `editingCountry` while the field below shows `country`. Confirming the date
  // of birth leads on to the country, which names no next field.
  const { focused, focus, blur, forcedOffset, scrollToTop, keepBottom, choice, panel } = useFieldFocus<Field>(
    {
      dateOfBirth: {
        date: props.editingDateOfBirth,
        onPick: props.onDateChanged,
        onConfirm: props.onConfirmEditDateOfBirth,
        next: "country",
      },
      country: {
        title: props.countryDialogTitle,
        items: props.sortedISOCountryNames,
        value: props.editingCountry,
        onPick: props.onCountryChanged,
        onConfirm: props.onConfirmEditCountry,
      },
      ...measureChoices(props),
    },
    props,
  );

  // Builds one typed field and ties it to the shared focus. Errors are compared with null and not
  // tested for truth, because an empty text is also an error: it marks the field without a
  // message. Before the first try `errors` is undefined and nothing is marked. The "next" button
  // follows the table, so `repeatPassword` leads to the gender and not straight to the first name.
  const textField = (
    field: TextField,
    label: string,
    placeholder: string,
    testID: string,
    onChangeText: (text: string) => void,
    type?: "email" | "password",
  ) => (
    <QuestionFrame label={label} onLayout={keepBottom(field)}>
      <KinetraValidatingInput
        type={type}
        autoComplete={autoComplete[field]}
        aria-label={label}
        placeholder={placeholder}
        testID={testID}
        focus={focused === field}
        isErrorState={errors ? errors[field] !== null : false}
        errorInfo={errors?.[field]}
        returnKeyType="next"
        onChangeText={onChangeText}
        onFocus={() => focus(field)}
        onBlur={() => blur(field)}
        onSubmitEditing={() => focus(following[field])}
      />
    </QuestionFrame>
  );

  // The button needs these two consents, but not the newsletter. Wrong entries do not disable it:
  // pressing it is what gets them marked.
  const canCreate = isHelpUsImprove && isAcceptTermsConditions;
  return (
    <>
      <FormScrollView forcedOffset={forcedOffset} contentContainerStyle={panel && styles.aboveWheel}>
        <View style={styles.column}>
          <KinetraLabel
            role={isFormError ? "alert" : undefined}
            look="body"
            style={[styles.description, isFormError && styles.error]}
          >
            {isFormError ? props.formErrorMessage : props.pageDescription}
          </KinetraLabel>
          <Section>{props.accountDetail}</Section>
          {textField(
            "email",
            props.emailLabel,
            props.emailHint,
            "Email Input",
            props.onEmailChanged,
            "email",
          )}
          {textField(
            "password",
            props.passwordLabel,
            props.newPasswordHint,
            "Password Input",
            props.onPasswordChanged,
            "password",
          )}
          {textField(
            "repeatPassword",
            props.repeatPasswordLabel,
            props.newPasswordHint,
            "Repeat Password Input",
            props.onRepeatPasswordChanged,
            "password",
          )}
          <Section>{props.personalDetail}</Section>
          <GenderField
            {...props}
            onLayout={keepBottom("gender")}
            onGenderChanged={(label) => {
              // The focus moves on only if "next" brought the user to the gender. Someone who taps
              // the gender at another time, say to correct it, is not thrown into the first name.
              props.onGenderChanged(label);
              if (focused === "gender") focus("firstName");
            }}
          />
          {textField(
            "firstName",
            props.firstNameLabel,
            props.firstNameHint,
            "First Name Input",
            props.onFirstNameChanged,
          )}
          {textField(
            "lastName",
            props.lastNameLabel,
            props.lastNameHint,
            "Last Name Input",
            props.onLastNameChanged,
          )}
          <ChoiceField
            {...choice("dateOfBirth")}
            label={props.dateOfBirthLabel}
            value={props.dateOfBirth}
            placeholder={props.dateOfBirthHint}
            isErrorState={errors ? errors.dateOfBirth !== null : false}
            testID="Date of Birth"
          />
          <ChoiceField
            {...choice("country")}
            isDropDown
            label={props.countryLabel}
            value={props.country}
            placeholder={props.countryHint}
            isErrorState={errors ? errors.country !== null : false}
            testID="Country"
          />
          <WeightField
            {...props}
            focus={focused === "weight"}
            onFocus={() => focus("weight")}
            onPressUnit={() => focus("weight_unit")}
            onLayout={keepBottom("weight", "weight_unit")}
          />
          <HeightFields {...props} choice={choice} />
          <Consents {...props} />
        </View>
        <View style={styles.band}>
          <KinetraButton
            testID="Create Account Button"
            disabled={!canCreate}
            onPress={() => {
              // Dropping the focus ends typing or choosing before the form is handed over.
              // Scrolling up matters when entries are wrong, because the message that says so
              // replaces the description at the top.
              focus(null);
              scrollToTop();
              props.onCreateAccount();
            }}
            style={[Theme.styles.buttonTextPrimary, styles.create, !canCreate && styles.off]}
          >
            {props.createAccountButtonText}
          </KinetraButton>
        </View>
      </FormScrollView>
      {panel}
    </>
  );
}

/**
 * Shared by the fields and the band with the button, so that their edges line up.
 */
const inset = "8%";

/**
 * `aboveWheel` applies only while a chooser is open. The panel lies outside the scroll view, and
 * the extra space at the end lets the last fields be scrolled clear of it.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: inset, paddingVertical: 24, backgroundColor: Theme.colors.common.surface },
  aboveWheel: { paddingBottom: CHOOSER_HEIGHT },
  description: { textAlign: "center" },
  error: { color: Theme.colors.error },
  section: { marginTop: 32, lineHeight: 20 },
  band: { alignItems: "center", paddingHorizontal: inset, paddingVertical: 24 },
  create: { minWidth: 200 },
  off: { opacity: 0.5 },
});
