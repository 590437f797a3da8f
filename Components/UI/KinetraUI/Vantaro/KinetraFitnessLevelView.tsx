/*
 * Shows a page with an explanation, a question and a slider for the answer, above a confirm
 * button. The page keeps no state: the slider reports a new level through onSliderIndexChanged,
 * and the button calls onDismiss without passing a level. The owner must therefore keep the level
 * when the slider reports it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";
import { KinetraLevelSlider, type KinetraLevelSliderProps } from "./KinetraLevelSlider";

/**
 * Two of the slider's props can't be given here: the page uses settingTitle as the label, and the
 * details of the level are meant to stay visible.
 */
export type KinetraFitnessLevelProps = Omit<KinetraLevelSliderProps, "hideSettingDetails" | "aria-label"> & {
  headerTitle: string;
  settingDescription: string;
  settingTitle: string;
  actionButtonTitle: string;
  onDismiss(): void;
};

export class KinetraFitnessLevelView extends PureComponent<KinetraFitnessLevelProps> {
  override render() {
    // What is left over goes to the slider as it is. A new prop for the page itself has to be
    // named here, or it is handed on too.
    const { headerTitle, settingDescription, settingTitle, actionButtonTitle, onDismiss, ...slider } =
      this.props;
    this.componentWillRender();
    return (
      <View style={styles.page}>
        <KinetraHeader title={headerTitle.toUpperCase()} style={styles.wide} />
        <ScrollView style={styles.wide} contentContainerStyle={styles.content}>
          <KinetraLabel look="largeBody" style={styles.explanation}>
            {settingDescription}
          </KinetraLabel>
          <KinetraLabel look="heading" style={styles.question}>
            {settingTitle}
          </KinetraLabel>
          <KinetraLevelSlider {...slider} aria-label={settingTitle} />
        </ScrollView>
        <View style={Theme.styles.footer}>
          <KinetraButton
            testID="Exercise Pattern Confirm"
            onPress={onDismiss}
            style={[Theme.styles.buttonTextPrimary, styles.confirm]}
          >
            {actionButtonTitle}
          </KinetraButton>
        </View>
      </View>
    );
  }
}

/**
 * A percentage counts from the parent's width, so a width of 400 leaves 32 free on both sides.
 */
const inset = "8%";
const FOOTER_HEIGHT = 100;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", backgroundColor: Theme.colors.common.surface },
  wide: { width: "100%" },
  content: { paddingHorizontal: inset, paddingTop: 32, paddingBottom: FOOTER_HEIGHT },
  explanation: { lineHeight: 22, textAlign: "center" },
  question: { marginTop: 32, marginBottom: 24, textAlign: "center" },
  confirm: { minWidth: 200 },
});
