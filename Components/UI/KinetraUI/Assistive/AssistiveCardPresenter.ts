/*
 * Turns the data of a card into view props once, in the constructor, and presents that same object
 * each time. A card that can be dismissed gets a menu with one entry, any other card an empty
 * menu.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { ContextMenuEntry } from "@ui/Controls/Menus/KinetraContextMenu";
import { pictures } from "@ui/Pictures/pictures";
import type { AssistiveCardData } from "./AssistiveCardData";

export type AssistiveCardProps = Omit<AssistiveCardData, "onCardDismissed"> & {
  title: string;
  text: string;
  contextMenuItems: ContextMenuEntry[];
  onContextMenuItemSelected(index: number): void;
};

/** A menu with the single entry "dismiss". */
export const dismissMenu = (app: AppImpl): ContextMenuEntry[] => [
  {
    text: app.strings().dismiss_card.toUpperCase(),
    icon: pictures.ic_dismiss_gray24,
    testID: "ContextMenuItemDismiss",
  },
];

/** The content of these cards never changes. */
export class AssistiveCardPresenter extends BasePresenter<AssistiveCardProps> {
  private readonly props: AssistiveCardProps;

  constructor({ app, data = {} }: { app: AppImpl; data?: AssistiveCardData }) {
    super({ app });
    // The callback is taken out here and reaches the view only through the menu handler. Missing
    // texts become empty strings, as the props require them.
    const { onCardDismissed, title = "", text = "", ...others } = data;
    this.props = {
      ...others,
      title,
      text,
      contextMenuItems: onCardDismissed ? dismissMenu(app) : [],
      onContextMenuItemSelected: (index) => {
        // Index 0 is the single entry of dismissMenu.
        if (index === 0) onCardDismissed?.();
      },
    };
  }

  presentedData() {
    return this.props;
  }
}
