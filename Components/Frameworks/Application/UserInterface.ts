import type { ImageSourcePropType } from "react-native";

export type ActionOverlayProps = {
  mode?: "custom-view" | "custom-image" | "info";
  title?: string | null;
  primaryText?: string | null;
  secondaryText?: string | null;
  image?: ImageSourcePropType | null;
  buttonsDisabled?: boolean;
  loadingButton?: "primary" | "secondary" | null;
  primaryButtonText?: string | null;
  secondaryButtonText?: string | null;
  linkText?: string | null;
  linkUrl?: string | null;
  onLinkPressed?(): void;
  onPrimaryButtonPressed?(): void;
  onSecondaryButtonPressed?(): void;
  hideAfterAction?: boolean;
  /** Stays until it is answered: it waits for other lasting prompts, and returns after any prompt that replaces it. */
  isLasting?: boolean;
};

/** What the framework can ask the screens to do. */
export interface UserInterface {
  start(): void;
  showActionOverlay(props: ActionOverlayProps): void;
  showLetUsKnowAlert(onPositive: () => void, onNegative: () => void): void;
  showFeedbackAlert(onPositive: () => void, onNegative: () => void): void;
  showVistTheStoreAlert(onPositive: () => void, onNegative: () => void): void;
  showStoreWebsite(): void;
  showFeedbackForm(incidentType: string): void;
}
