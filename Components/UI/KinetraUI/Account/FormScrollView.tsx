import { type ReactNode, useEffect, useRef, useState } from "react";
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

/** Each new one scrolls, also to the same place; null leaves the place to the user. */
export type ForcedOffset = { y: number } | null;

type Props = {
  forcedOffset: ForcedOffset;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Scrolls to the forced offset, and again when the keyboard has made room for it. */
export function FormScrollView({ forcedOffset, contentContainerStyle, children }: Props) {
  const scroll = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a lower view can scroll further
  useEffect(() => {
    if (forcedOffset) scroll.current?.scrollTo(forcedOffset);
  }, [forcedOffset, height]);

  return (
    <KeyboardAvoidingView style={styles.area}>
      <ScrollView
        ref={scroll}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={contentContainerStyle}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
