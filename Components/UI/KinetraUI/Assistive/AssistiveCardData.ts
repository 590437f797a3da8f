import type { Picture } from "@framework";
import type { ViewClass } from "@ui/Binding/Presenter";

/** What a feature wants to tell; each layout takes what it has room for. */
export type AssistiveCardData = {
  title?: string;
  subtitle?: string;
  text?: string;
  image?: Picture;
  icon?: Picture;
  /** A control that closes the card, in the layout "NoIcon". Made by `imageView`. */
  imageViewClass?: ViewClass;
  imageViewProps?: object;
  /** With it, the card has a menu to dismiss it. */
  onCardDismissed?(): void;
};

/** Compiles only when the control gets all that it needs. */
export const imageView = <Props extends object>(
  imageViewClass: ViewClass<Props>,
  imageViewProps: NoInfer<Props>,
) => ({ imageViewClass: imageViewClass as ViewClass, imageViewProps });
