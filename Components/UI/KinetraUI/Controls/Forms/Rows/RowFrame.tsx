/*
 * Lays out a value with a caption below it and room for marks at its right. Text inputs and plain
 * values both go into this frame, which keeps rows of different kinds alike.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";

type RowFrameProps = {
  reference: string;
  caption?: string;
  /**
   * A text here takes the caption's place, changes its colour and adds a mark. With `null` or no
   * text the caption stays.
   */
  error?: string | null;
  isUpdating: boolean;
  /** The value, as text or as an input. */
  children: ReactNode;
};

/** A value with its caption. It also shows whether the last change is under way or has failed. */
export function RowFrame({ reference, caption, error, isUpdating, children }: RowFrameProps) {
  return (
    <View style={styles.frame}>
      <View style={styles.value}>
        {children}
        {isUpdating && <KinetraPulsatingSpinner size="small" style={styles.mark} />}
        {error ? <Image source={pictures.ic_error_red} style={styles.mark} /> : null}
      </View>
      <KinetraLabel
        testID={`${reference}_label`}
        aria-live="polite"
        look="caption"
        style={[styles.caption, Boolean(error) && styles.error]}
      >
        {error || caption}
      </KinetraLabel>
    </View>
  );
}

/**
 * `value` is at least as high as a mark, so the caption does not move down when a spinner appears
 * beside a lower input.
 */
const styles = StyleSheet.create({
  frame: { minHeight: 64, paddingHorizontal: 16, paddingVertical: 12, justifyContent: "center" },
  value: { flexDirection: "row", alignItems: "center", minHeight: 20 },
  mark: { width: 20, height: 20, marginLeft: 8 },
  caption: { marginTop: 4 },
  error: { color: Theme.colors.error },
});
