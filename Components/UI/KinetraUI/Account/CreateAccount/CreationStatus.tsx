/*
 * Draws the page that hides the form from the moment an account is requested. The status picks the
 * picture and its circle from a table, while the texts come ready from the presenter. The
 * component holds no state: its button only reports the press, and the presenter decides what
 * follows.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { FocusedView } from "@ui/Controls/Containers/FocusedView";
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { type PictureName, pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraLogo } from "../SignIn/KinetraLogo";
import type { StatusProps } from "./CreateAccountProps";

/**
 * Being a `Record` over the status type, the table must have a look for each status or it does not
 * compile. While in progress the circle stays plain, as the spinner is drawn in it.
 */
const looks: Record<StatusProps["createAccountStatus"], { picture: PictureName; circle: ViewStyle }> = {
  inProgress: { picture: "ic_profile", circle: {} },
  success: { picture: "ic_completed", circle: { backgroundColor: "#08B26B" } },
  fail: { picture: "ic_error", circle: { borderWidth: 8, borderColor: Theme.colors.common.gray } },
};

/** Covers the form while the account is being created, and then tells the result. */
export function CreationStatus(props: StatusProps) {
  // Description and button are absent while the request runs, so the page cannot be dismissed
  // then. Title and description stand in a polite live region, which lets a screen reader tell the
  // result without the user having to look for it.
  const { createAccountStatus, statusTitle, statusDescription, statusButtonText } = props;
  const { picture, circle } = looks[createAccountStatus];
  const isSmall = Theme.isScreenSmall();
  return (
    <FocusedView style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, isSmall && styles.smallContent]}>
        <KinetraLogo />
        <View aria-live="polite" style={styles.outcome}>
          <KinetraLabel role="heading" testID="Status Label" look="heading" style={styles.title}>
            {statusTitle}
          </KinetraLabel>
          <KinetraCircularBackground
            size={CIRCLE}
            style={[styles.circle, isSmall && styles.smallCircle, circle]}
          >
            {createAccountStatus === "inProgress" && (
              <KinetraPulsatingSpinner size="large" style={styles.spinner} />
            )}
            <Image source={pictures[picture]} style={styles.picture} />
          </KinetraCircularBackground>
          {statusDescription && (
            <KinetraLabel
              look="body"
              style={[styles.description, createAccountStatus === "fail" && styles.failure]}
            >
              {statusDescription}
            </KinetraLabel>
          )}
        </View>
        {statusButtonText && (
          <KinetraButton
            testID="Confirm"
            onPress={props.onDismissStatusOverlay}
            style={[Theme.styles.buttonTextPrimary, styles.button]}
          >
            {statusButtonText}
          </KinetraButton>
        )}
      </ScrollView>
    </FocusedView>
  );
}

/**
 * May stand below the component, which reads it only when rendering, but must stay above the
 * styles, which read it as soon as the module loads.
 */
const CIRCLE = 200;

/**
 * The page needs its own background, or the form would show through. The spinner is positioned
 * absolutely at the size of the circle, so it surrounds the picture without pushing it aside.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: Theme.colors.common.surface },
  content: { alignItems: "center", paddingTop: 100, paddingHorizontal: 32, paddingBottom: 32 },
  smallContent: { paddingTop: 24 },
  outcome: { alignItems: "center" },
  title: { marginTop: 32, textAlign: "center" },
  circle: { marginVertical: 24 },
  smallCircle: { marginVertical: 16 },
  spinner: { position: "absolute", width: CIRCLE, height: CIRCLE },
  picture: { width: 96, height: 96 },
  description: { textAlign: "center" },
  failure: { color: Theme.colors.error },
  button: { minWidth: 200, marginTop: 24 },
});
