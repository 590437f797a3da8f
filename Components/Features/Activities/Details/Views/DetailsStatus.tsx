import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";
import type { DetailsProps } from "../PageViewProps";

/** Shown in place of the details while they are loading or if that has failed. */
export function DetailsStatus({ isLoading, syncErrorMessage }: DetailsProps) {
  if (isLoading) return <KinetraLoader style={styles.loader} />;
  return syncErrorMessage ? <KinetraLabel style={styles.error}>{syncErrorMessage}</KinetraLabel> : null;
}

const styles = StyleSheet.create({
  loader: { margin: 40 },
  error: {
    marginVertical: 20,
    marginHorizontal: 24,
    textAlign: "center",
    color: Theme.colors.common.quietText,
  },
});
