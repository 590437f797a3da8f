import { type ReactNode, useEffect, useRef, useState } from "react";
import { KeyboardAvoidingView, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";

/** A new object makes the form scroll there, even if `y` is the same. Null leaves scrolling to the user. */
export type ForcedOffset = { y: number } | null;

type Props = {
  forcedOffset: ForcedOffset;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Scrolls to `forcedOffset`. It does so again when the keyboard has opened, because only then is there enough room. */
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
