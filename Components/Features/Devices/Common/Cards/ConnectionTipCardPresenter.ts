/*
 * Turns the data of a tip into the props of its card, once in the constructor, and presents that
 * same object from then on.
 */
import type { AppImpl, Picture } from "@framework";
import { dismissMenu } from "@ui/Assistive";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { ContextMenuEntry } from "@ui/Controls/Menus/KinetraContextMenu";

export type ConnectionTipData = {
  title: string;
  text: string;
  image?: Picture | null;
  onCardDismissed?(): void;
  /** If false, it is a plain block on a page and cannot be dismissed. */
  cardMode?: boolean;
};

export type ConnectionTipProps = Omit<ConnectionTipData, "onCardDismissed"> & {
  contextMenuItems?: ContextMenuEntry[];
  onContextMenuItemSelected?(index: number): void;
};

export class ConnectionTipCardPresenter extends BasePresenter<ConnectionTipProps> {
  private readonly props: ConnectionTipProps;

  constructor({ app, data }: { app: AppImpl; data: ConnectionTipData }) {
    super({ app });
    // The callback is split off so that it reaches the view only wrapped in the menu handler
    // below.
    const { onCardDismissed, ...tip } = data;
    // Without a callback this spreads undefined, which adds nothing: both menu props stay absent.
    this.props = {
      ...tip,
      ...(onCardDismissed && {
        contextMenuItems: dismissMenu(app),
        onContextMenuItemSelected: (index: number) => {
          // Only the first menu entry dismisses the card; other indexes do nothing.
          if (index === 0) onCardDismissed();
        },
      }),
    };
  }

  presentedData() {
    return this.props;
  }
}
