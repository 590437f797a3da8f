/*
 * Draws the form that asks for gender, birth date, weight and height, as far as the props want
 * them. Its own state is only which question has the focus and how far the form must scroll;
 * answers go straight to the presenter's callbacks and return as props. Focusing a question
 * scrolls it clear of the picker, using positions recorded during layout. On iOS the focus makes
 * the next render put a wheel at the bottom, while on other platforms it opens a dialog that
 * clears the focus when it closes.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraListPicker } from "@ui/Controls/Lists/KinetraListPicker";
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { writeNumber } from "@ui/Controls/Numbers/numberText";
import { KinetraRadioButton } from "@ui/Controls/Toggles/KinetraRadioButton";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { pickDate } from "#phone/pickers";
import { getPlatform } from "#phone/platform";
import { BirthDatePanel, birthDateLimits, writeBirthDate } from "../BirthDatePanel";
import { FieldLabel } from "../FieldLabel";
import { type ForcedOffset, FormScrollView } from "../FormScrollView";
import type { OneLastStepProps } from "./OneLastStepProps";

type Question = "gender" | "dateOfBirth" | "weight" | "weight_unit" | "height_unit" | "height";
/**
 * What a wheel or dialog needs to offer a choice, so that one description serves both.
 */
type List = { title: string; items: string[]; value?: string; onPick(item: string): void };
type State = { focused: Question | "none"; forcedOffset: ForcedOffset };

/**
 * Room taken at the bottom of the screen, in points. These are assumed heights, not measured ones,
 * so they have to follow any change to the footer or the pickers.
 */
const FOOTER_HEIGHT = 56;
const PICKER_HEIGHT = 280;

const isIos = () => getPlatform() === "ios";

export class OneLastStepView extends PureComponent<OneLastStepProps, State> {
  override state: State = { focused: "none", forcedOffset: null };
  /**
   * The lower edge of each question as last laid out. It is not in the state because nothing is
   * drawn from it, and a change need not cause a render.
   */
  private readonly bottoms: Partial<Record<Question, number>> = {};

  /**
   * Moves the focus, scrolls if needed and, except on iOS, opens the dialog. A question that
   * already has the focus is ignored, which prevents a second dialog on top of the first.
   */
  private focus(question: Question) {
    if (this.state.focused === question) return;
    // How far the question reaches below the part that stays visible. On a screen 800 high that
    // part is 800 - 56 - 280 = 464: a question ending at 600 needs an offset of 136, while one
    // ending at 300 gives -164 and keeps the former offset. A question not laid out yet counts as
    // 0 and does not scroll.
    const offset = (this.bottoms[question] ?? 0) - (Theme.screenHeight() - FOOTER_HEIGHT - PICKER_HEIGHT);
    this.setState(({ forcedOffset }) => ({
      focused: question,
      forcedOffset: offset > 0 ? { y: offset } : forcedOffset,
    }));
    if (!isIos()) void this.openDialog(question);
  }

  private leave = () => this.setState({ focused: "none" });

  /**
   * Birth date, gender and weight have no list and give null: the first has its own picker, the
   * other two are answered in the form itself.
   */
  private listFor(question: State["focused"]): List | null {
    const { props } = this;
    switch (question) {
      case "weight_unit":
        return {
          title: props.weightUnitLabel,
          items: props.weightUnits,
          value: props.weightUnit,
          onPick: props.onWeightUnitChanged,
        };
      case "height_unit":
        return {
          title: props.heightUnitLabel,
          items: props.heightUnits,
          value: props.heightUnit,
          onPick: props.onHeightUnitChanged,
        };
      case "height":
        return {
          title: props.heightLabel,
          items: props.heightDisplayArray,
          value: props.heightChoice,
          onPick: props.onHeightValueChanged,
        };
      default:
        return null;
    }
  }

  /**
   * Waits until the dialog is closed and then clears the focus. Without that, pressing the same
   * question again would do nothing, as `focus` ignores the question that has it. Questions
   * without a dialog return early and keep the focus, so a weight field is not left while the user
   * types.
   */
  private async openDialog(question: Question) {
    const list = this.listFor(question);
    if (question === "dateOfBirth") await this.askForBirthDate();
    else if (list) await this.askForItem(list);
    else return;
    this.leave();
  }

  private async askForBirthDate() {
    const { okLabel, cancelLabel, editingDateOfBirth, onDateChanged, onConfirmEditDateOfBirth } = this.props;
    const date = await pickDate({
      date: editingDateOfBirth,
      okText: okLabel,
      cancelText: cancelLabel,
      ...birthDateLimits,
    });
    // Without a date from the dialog, the earlier answer stays as it was.
    if (!date) return;
    // The confirmation carries no date, so the new one has to be reported first.
    onDateChanged(writeBirthDate(date));
    onConfirmEditDateOfBirth();
  }

  private askForItem({ title, items, value, onPick }: List) {
    const { okLabel, cancelLabel } = this.props;
    // The texts themselves serve as values, so the callback gets the same string as from the
    // wheel.
    const entries = items.map((item) => ({ label: item, value: item }));
    return showListPicker(title, okLabel, cancelLabel, entries, value ?? "", onPick);
  }

  /**
   * Chooses what iOS shows at the bottom for the focused question: the date panel, a list, or
   * nothing. Unlike the dialog, a list wheel reports its choice while it stays open, and leaving
   * only closes it.
   */
  private renderWheel() {
    const { focused } = this.state;
    const { okLabel, cancelLabel, editingDateOfBirth, onDateChanged, onConfirmEditDateOfBirth } = this.props;
    if (focused === "dateOfBirth")
      return (
        <BirthDatePanel
          date={editingDateOfBirth}
          onDateChanged={onDateChanged}
          cancelLabel={cancelLabel}
          onCancel={this.leave}
          doneLabel={okLabel}
          onDone={() => {
            onConfirmEditDateOfBirth();
            this.leave();
          }}
        />
      );
    // The key is the question, so moving from the height unit to the height mounts a new picker
    // instead of reusing the scroll position of the old one.
    const list = this.listFor(focused);
    return (
      list && (
        <KinetraListPicker
          key={focused}
          itemStrings={list.items}
          value={list.value}
          onValueChange={list.onPick}
          doneLabel={okLabel}
          onDone={this.leave}
        />
      )
    );
  }

  /**
   * Makes a layout handler that notes the lower edge of a view for the questions given. A view at
   * y 200 with a height of 70 is noted as 270. Weight and its unit share one row and therefore one
   * edge. Layout runs again when the form changes, so the edges stay current.
   */
  private keepBottom =
    (...questions: Question[]) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      for (const question of questions) this.bottoms[question] = layout.y + layout.height;
    };

  /**
   * A question answered in a picker: the field only displays the value, and pressing it moves the
   * focus. The placeholder also decides the look, since a field without one is drawn as a
   * drop-down. The birth date has a hint because it can still be empty.
   */
  private renderChoice(
    question: Question,
    label: string,
    value: string,
    testID: string,
    placeholder?: string,
  ) {
    return (
      <View style={styles.question} onLayout={this.keepBottom(question)}>
        <FieldLabel>{label}</FieldLabel>
        <KinetraValidatingInput
          isDisplayOnly
          isDropDown={!placeholder}
          aria-label={label}
          testID={testID}
          placeholder={placeholder}
          value={value}
          focus={this.state.focused === question}
          onPressDisplay={() => this.focus(question)}
        />
      </View>
    );
  }

  private renderGender() {
    const { genderLabel, maleLabel, femaleLabel, gender, onGenderChanged } = this.props;
    // The order matters: index 0 is male and 1 is female, which `selected` relies on below.
    const options = [maleLabel, femaleLabel];
    return (
      <View style={styles.question} onLayout={this.keepBottom("gender")}>
        <FieldLabel>{genderLabel}</FieldLabel>
        <KinetraRadioButton
          aria-label={genderLabel}
          options={options}
          selected={gender === "F" ? 1 : 0}
          onSelectionChanged={(index) => {
            // The answer is reported first. Taking the focus then closes a wheel left open by
            // another question, because gender has none of its own.
            onGenderChanged(options[index]);
            this.focus("gender");
          }}
        />
      </View>
    );
  }

  /**
   * One row holds two questions: the number is typed in place, while pressing the unit focuses
   * "weight_unit" and so opens its list. Both the focus given to the field and the one it reports
   * go through the state, so starting to type also closes an open wheel.
   */
  private renderWeight() {
    const { weight, weightLabel, weightUnit, weightMin, weightMax, weightStep, ...props } = this.props;
    return (
      <View style={styles.question} onLayout={this.keepBottom("weight", "weight_unit")}>
        <FieldLabel>{weightLabel}</FieldLabel>
        <KinetraInputNumber
          mode="formInlineMode"
          testID="Weight"
          aria-label={weightLabel}
          value={weight}
          formatter={writeNumber}
          unit={weightUnit}
          step={weightStep}
          minValue={weightMin}
          maxValue={weightMax}
          maxLength={5}
          autoFocus={false}
          focus={this.state.focused === "weight"}
          onFocus={() => this.focus("weight")}
          onChangeValue={props.onWeightValueChanged}
          onPressUnit={() => this.focus("weight_unit")}
        />
      </View>
    );
  }

  /**
   * An error replaces the privacy text instead of adding to it, and its alert role lets screen
   * readers announce it.
   */
  private renderNote() {
    const { errorMessage, privacyPolicyText } = this.props;
    if (errorMessage)
      return (
        <KinetraLabel role="alert" style={[styles.note, styles.error]}>
          {errorMessage}
        </KinetraLabel>
      );
    return (
      <KinetraTextWithLinks
        textWithLinks={privacyPolicyText}
        style={styles.note}
        textStyle={styles.noteText}
        linkStyle={styles.noteText}
      />
    );
  }

  private renderFooter() {
    const { isUpdating, weightValid, updateProfileInfoButton, onUpdateProfileInfo } = this.props;
    // The button is off during an update, which prevents sending the form twice, and also while
    // the weight is not valid.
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
          {isUpdating ? <KinetraPulsatingSpinner size="small" color="#444444" /> : updateProfileInfoButton}
        </KinetraButton>
      </View>
    );
  }

  override render() {
    const { props } = this;
    // False on other platforms and null when the focused question has no wheel. In both cases
    // nothing is drawn at the bottom and the form gets no extra padding.
    const wheel = isIos() && this.renderWheel();
    this.componentWillRender();
    return (
      <View style={styles.screen}>
        <FormScrollView
          forcedOffset={this.state.forcedOffset}
          contentContainerStyle={[styles.column, wheel && styles.columnAboveWheel]}
        >
          <KinetraLabel role="heading" style={styles.title}>
            {props.title}
          </KinetraLabel>
          {this.renderNote()}
          {props.shouldDisplayGender && this.renderGender()}
          {props.shouldDisplayDateOfBirth &&
            this.renderChoice(
              "dateOfBirth",
              props.dateOfBirthLabel,
              props.dateOfBirth,
              "Date of Birth",
              props.dateOfBirthHint,
            )}
          {props.shouldDisplayWeight && this.renderWeight()}
          {props.shouldDisplayHeight && (
            <>
              {this.renderChoice("height_unit", props.heightUnitLabel, props.heightUnit, "Height Unit")}
              {this.renderChoice("height", props.heightLabel, props.height, "Height")}
            </>
          )}
        </FormScrollView>
        {this.renderFooter()}
        {wheel}
      </View>
    );
  }
}

/**
 * Eight percent of the screen on either side: 30 on a screen 375 wide. It is read once, when the
 * module loads.
 */
const inset = Theme.screenWidth() * 0.08;

/**
 * With a wheel open, the bottom padding grows from 32 to the height of the picker, so that even
 * the last question can be scrolled above it. The specific paddingBottom wins over
 * paddingVertical.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#ffffff" },
  column: { paddingHorizontal: inset, paddingVertical: 32 },
  columnAboveWheel: { paddingBottom: PICKER_HEIGHT },
  title: {
    fontFamily: KinetraFonts.getDefault().bold,
    fontSize: 18,
    lineHeight: 24,
    color: Theme.colors.common.text,
    textAlign: "center",
  },
  note: { marginTop: 12, marginBottom: 8, textAlign: "center", fontSize: 12, lineHeight: 18 },
  noteText: { fontSize: 12, lineHeight: 18, color: Theme.colors.common.quietText },
  error: { color: Theme.colors.error },
  question: { marginTop: 24 },
  footer: { alignItems: "center", paddingHorizontal: inset, paddingTop: 8, paddingBottom: 24 },
  continue: { minWidth: 200, minHeight: 40 },
  off: { opacity: 0.5 },
});
