/*
 * Gives a question its label and top margin, and reports its layout.
 */
import type { ReactNode } from "react";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { FieldLabel } from "../FieldLabel";

/**
 * The reported y is relative to the frame's parent and leaves out the margin.
 */
type Props = { label: string; onLayout(event: LayoutChangeEvent): void; children: ReactNode };

export const QuestionFrame = ({ label, onLayout, children }: Props) => (
  <View style={styles.question} onLayout={onLayout}>
    <FieldLabel>{label}</FieldLabel>
    {children}
  </View>
);

const styles = StyleSheet.create({ question: { marginTop: 24 } });
