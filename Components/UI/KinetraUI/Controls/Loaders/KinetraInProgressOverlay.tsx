/*
 * Fills a cover with a loader and an optional text. It has no state or timer, so it stays until
 * its owner stops rendering it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";
import { Cover } from "../Containers/Cover";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { KinetraLoader } from "./KinetraLoader";

export type KinetraInProgressOverlayProps = {
  /**
   * Missing or empty text leaves the loader alone; with `hideLoader` as well, only the dimmed
   * cover remains.
   */
  inProgressText?: string;
  hideLoader?: boolean;
  testID?: string;
};

/** Dims the content below and blocks its touches while something is under way. */
export class KinetraInProgressOverlay extends PureComponent<KinetraInProgressOverlayProps> {
  override render() {
    const { inProgressText, hideLoader, testID } = this.props;
    return (
      <Cover {...(testID && testProps(testID))} aria-live="polite" style={styles.cover}>
        {!hideLoader && <KinetraLoader color={Theme.colors.dark.text} style={styles.loader} />}
        {inProgressText ? (
          <KinetraLabel look="body" style={styles.text}>
            {inProgressText}
          </KinetraLabel>
        ) : null}
      </Cover>
    );
  }
}

/**
 * The cover is dark whatever lies below, so loader and text take their colour from the dark
 * palette. An alpha of 0.75 lets a quarter of the content shine through.
 */
const styles = StyleSheet.create({
  cover: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(68, 68, 68, 0.75)" },
  loader: { height: 80 },
  text: { marginHorizontal: 8, lineHeight: 16, color: Theme.colors.dark.text, textAlign: "center" },
});
