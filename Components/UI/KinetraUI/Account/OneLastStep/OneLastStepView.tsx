/*
 * Draws the form for the missing profile details: a scrolling column with title, note and the
 * fields that the props ask for, then a footer button and, when a choice is open, its panel.
 * `useFieldFocus` links these parts: it knows which question has the focus, gives the offset that
 * the form scrolls to and supplies the panel. The fields report their layout to it through
 * `keepBottom`. The answers themselves stay with the owner of the props.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { StyleSheet, View } from "react-native";
import { ChoiceField } from "../Fields/ChoiceField";
import { GenderField } from "../Fields/GenderField";
import { HeightFields } from "../Fields/HeightFields";
import { measureChoices } from "../Fields/measureChoices";
import { CHOOSER_HEIGHT, useFieldFocus } from "../Fields/useFieldFocus";
import { WeightField } from "../Fields/WeightField";
import { FormScrollView } from "../FormScrollView";
import type { OneLastStepProps } from "./OneLastStepProps";

/**
 * Names the places that can take the focus or report a layout. Weight and height each have a
 * separate entry for the unit, because the unit is chosen on its own.
 */
type Question = "gender" | "dateOfBirth" | "weight" | "weight_unit" | "height_unit" | "height";

function Note({ errorMessage, editFailed, privacyPolicyText }: OneLastStepProps) {
  // A failure takes the place of the privacy text. `errorMessage` decides that there is something
  // to say, while the translated `editFailed` is what appears.
  if (errorMessage)
    return (
      <KinetraLabel role="alert" look="body" style={[styles.note, styles.error]}>
        {editFailed}
      </KinetraLabel>
    );
  return (
    <KinetraTextWithLinks
      textWithLinks={privacyPolicyText}
      style={[textLooks.body, styles.note]}
      textStyle={[textLooks.body, styles.noteText]}
      linkStyle={[textLooks.body, styles.noteText]}
    />
  );
}

function Footer({ isUpdating, weightValid, updateProfileInfoButton, onUpdateProfileInfo }: OneLastStepProps) {
  // An unusable weight is held back here, by switching the button off. During an update the same
  // switch prevents a second press, and a spinner replaces the text; the `aria-label` keeps the
  // button's name for screen readers.
  const isOff = isUpdating || !weightValid;
  return (
    <View style={styles.footer}>
      <KinetraButton
        testID="Update profile info"
        aria-label={updateProfileInfoButton}
        disabled={isOff}
        onPress={onUpdateProfileInfo}
        style={[Theme.styles.buttonTextPrimary, styles.continue, isOff && styles.off]}
      >
        {isUpdating ? (
          <KinetraPulsatingSpinner size="small" color={Theme.colors.common.text} />
        ) : (
          updateProfileInfoButton
        )}
      </KinetraButton>
    </View>
  );
}

export function OneLastStepView(props: OneLastStepProps) {
  // The date needs a confirm step, so it has both `onPick` and `onConfirm`: moving the picker
  // changes the date being edited, and confirming makes it the answer. The choices for units and
  // height come from `measureChoices`.
  const { focused, focus, forcedOffset, keepBottom, choice, panel } = useFieldFocus<Question>(
    {
      dateOfBirth: {
        date: props.editingDateOfBirth,
        onPick: props.onDateChanged,
        onConfirm: props.onConfirmEditDateOfBirth,
      },
      ...measureChoices(props),
    },
    props,
  );
  // The footer stands outside the scroll view, so it does not move with the fields. While a panel
  // is open, the column gets extra room at the bottom; without it, the last field could not scroll
  // high enough. The weight field reports one layout for both "weight" and "weight_unit", as the
  // two share a row.
  return (
    <View style={Theme.styles.page}>
      <FormScrollView
        forcedOffset={forcedOffset}
        contentContainerStyle={[styles.column, panel && styles.columnAboveWheel]}
      >
        <KinetraLabel role="heading" style={styles.title}>
          {props.title}
        </KinetraLabel>
        <Note {...props} />
        {props.shouldDisplayGender && <GenderField {...props} onLayout={keepBottom("gender")} />}
        {props.shouldDisplayDateOfBirth && (
          <ChoiceField
            {...choice("dateOfBirth")}
            label={props.dateOfBirthLabel}
            value={props.dateOfBirth}
            placeholder={props.dateOfBirthHint}
            testID="Date of Birth"
          />
        )}
        {props.shouldDisplayWeight && (
          <WeightField
            {...props}
            focus={focused === "weight"}
            onFocus={() => focus("weight")}
            onPressUnit={() => focus("weight_unit")}
            onLayout={keepBottom("weight", "weight_unit")}
          />
        )}
        {props.shouldDisplayHeight && <HeightFields {...props} choice={choice} />}
      </FormScrollView>
      <Footer {...props} />
      {panel}
    </View>
  );
}

/**
 * Shared by the column and the footer, so that their sides line up.
 */
const inset = "8%";

/**
 * `paddingBottom` wins over `paddingVertical`, so `columnAboveWheel` replaces the lower 32 by
 * `CHOOSER_HEIGHT` and leaves the upper 32 as it is.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: inset, paddingVertical: 32 },
  columnAboveWheel: { paddingBottom: CHOOSER_HEIGHT },
  title: {
    fontFamily: KinetraFonts.getDefault().bold,
    fontSize: 18,
    lineHeight: 24,
    color: Theme.colors.common.text,
    textAlign: "center",
  },
  note: { marginTop: 12, marginBottom: 8, textAlign: "center" },
  noteText: { color: Theme.colors.common.quietText },
  error: { color: Theme.colors.error },
  footer: { alignItems: "center", paddingHorizontal: inset, paddingTop: 8, paddingBottom: 24 },
  continue: { minWidth: 200, minHeight: 40 },
  off: { opacity: 0.5 },
});
