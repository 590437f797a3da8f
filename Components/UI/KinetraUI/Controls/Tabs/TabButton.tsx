import { type ReactNode, useEffect, useState } from "react";
import type { Animated, StyleProp, ViewStyle } from "react-native";
import { KinetraButton } from "../Buttons/KinetraButton";

type TabButtonProps = {
  index: number;
  position: Animated.Value;
  label: string;
  testID?: string;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Observes the position itself, so that a change of page redraws two buttons and not the whole bar. */
export function TabButton({ index, position, label, children, ...button }: TabButtonProps) {
  const [isSelected, setIsSelected] = useState(false);

  useEffect(() => {
    const follow = ({ value }: { value: number }) => setIsSelected(Math.round(value) === index);
    position.stopAnimation((value) => follow({ value }));
    const listener = position.addListener(follow);
    return () => position.removeListener(listener);
  }, [position, index]);

  return (
    <KinetraButton
      {...button}
      role="tab"
      aria-label={label}
      aria-selected={isSelected}
      highlight="none"
      hitSlop={0}
    >
      {children}
    </KinetraButton>
  );
}
