import type { Picture } from "@framework";
import type { ViewClass } from "@ui/Binding/Presenter";

/** The content of a card. Each layout shows the parts that it has room for. */
export type AssistiveCardData = {
  title?: string;
  subtitle?: string;
  text?: string;
  image?: Picture;
  icon?: Picture;
  /** A control at the end of the card, only in the layout "NoIcon". Use `imageView` to make it. */
  imageViewClass?: ViewClass;
  imageViewProps?: object;
  /** If given, the card has a menu with which the user can dismiss it. */
  onCardDismissed?(): void;
};

/** The type checker makes sure that the control gets all its props. */
export const imageView = <Props extends object>(
  imageViewClass: ViewClass<Props>,
  imageViewProps: NoInfer<Props>,
) => ({ imageViewClass: imageViewClass as ViewClass, imageViewProps });
