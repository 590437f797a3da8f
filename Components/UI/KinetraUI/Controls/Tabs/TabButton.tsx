/*
 * Wraps the common button as a tab for screen readers; its fixed settings follow the passed ones
 * and so override them.
 */
import { KinetraButton, type KinetraButtonProps } from "../Buttons/KinetraButton";

type TabButtonProps = Pick<KinetraButtonProps, "testID" | "onPress" | "style" | "children"> & {
  label: string;
  isSelected: boolean;
};

export const TabButton = ({ label, isSelected, ...button }: TabButtonProps) => (
  <KinetraButton
    {...button}
    role="tab"
    aria-label={label}
    aria-selected={isSelected}
    highlight="none"
    hitSlop={0}
  />
);
