/*
 * Chooses between a loader, a text and nothing, by the props alone.
 */
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { KinetraLoader } from "./KinetraLoader";

type Props = { isLoading: boolean; text?: string | null };

/** In place of what is still loading, or what could not be loaded. */
export function LoaderOrText({ isLoading, text }: Props) {
  // Loading comes first, so a text left from before stays hidden meanwhile.
  if (isLoading) return <KinetraLoader style={styles.loader} />;
  // Null, missing or empty text draws nothing, not even the margins.
  return text ? <KinetraLabel style={styles.text}>{text}</KinetraLabel> : null;
}

const styles = StyleSheet.create({
  loader: { margin: 40 },
  text: {
    marginVertical: 20,
    marginHorizontal: 24,
    textAlign: "center",
    color: Theme.colors.common.quietText,
  },
});
