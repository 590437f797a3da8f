/*
 * Draws the tutorial's forward and skip buttons, side by side when Theme.isTurnedAside() holds and
 * otherwise one below the other. It keeps no state: the owner says whether the last page is
 * reached and decides what both presses do.
 */
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { KinetraButton } from "../Buttons/KinetraButton";
import { KinetraLabel } from "../Labels/KinetraLabel";

type TutorialFooterProps = {
  isLastPage: boolean;
  nextButtonText?: string;
  okButtonText?: string;
  skipButtonText?: string;
  testIdPrefix?: string;
  onForward(): void;
  onSkip(): void;
};

export function TutorialFooter(props: TutorialFooterProps) {
  const { isLastPage, nextButtonText, okButtonText, skipButtonText, testIdPrefix = "" } = props;
  // nextButtonText decides whether there is a forward button at all, even on the last page, where
  // okButtonText is its label. On that page an empty box of the same minimum size replaces the
  // skip button, so the forward button hardly moves.
  return (
    <View style={[styles.footer, Theme.isTurnedAside() && styles.row]}>
      {nextButtonText && (
        <KinetraButton
          testID={`${testIdPrefix} Next button`}
          onPress={props.onForward}
          style={[styles.button, styles.forward]}
        >
          <KinetraLabel look="title">{isLastPage ? okButtonText : nextButtonText}</KinetraLabel>
        </KinetraButton>
      )}
      {skipButtonText &&
        (isLastPage ? (
          <View style={styles.button} />
        ) : (
          <KinetraButton
            testID={`${testIdPrefix} OK button`}
            highlight="opacity"
            onPress={props.onSkip}
            style={styles.button}
          >
            <KinetraLabel look="title">{skipButtonText}</KinetraLabel>
          </KinetraButton>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: "center", gap: 12, paddingHorizontal: 24, paddingBottom: 16 },
  row: { flexDirection: "row", justifyContent: "center" },
  button: {
    minHeight: 40,
    minWidth: 100,
    paddingHorizontal: 24,
    alignItems: "center",
    justifyContent: "center",
  },
  forward: { borderRadius: 24, backgroundColor: Theme.colors.highlight },
});
