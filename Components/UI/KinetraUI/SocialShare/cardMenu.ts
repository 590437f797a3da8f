/*
 * Builds a card's menu from entries that keep label, icon and action together. `cardMenu` splits
 * them into the two props that `ShareableCard` takes, and the index that comes back picks the
 * action from the same array, so its order must not change in between.
 */
import type { AppImpl, Picture } from "@framework";
import { pictures } from "@ui/Pictures/pictures";

type Entry = { text: string; icon: Picture; choose(): unknown };

export const shareEntry = (app: AppImpl, choose: () => unknown): Entry => ({
  text: app.strings().activity__context_menu__share.toUpperCase(),
  icon: pictures.ic_share_gray24,
  choose,
});

export const editEntry = (app: AppImpl, choose: () => unknown): Entry => ({
  text: app.strings().activity__context_menu__edit.toUpperCase(),
  icon: pictures.ic_edit_gray24,
  choose,
});

export const dismissEntry = (app: AppImpl, choose: () => unknown): Entry => ({
  text: app.strings().dismiss_card.toUpperCase(),
  icon: pictures.ic_dismiss_gray24,
  choose,
});

/** Props for the menu of a card: the entries, and a handler that runs the chosen one. */
export const cardMenu = (entries: Entry[]) => ({
  contextMenuItems: entries.map(({ text, icon }) => ({ text, icon })),
  // An index outside the list does nothing. A promise from `choose` is not awaited, so an entry
  // must handle its own failures.
  onContextMenuItemSelected: (index: number) => void entries[index]?.choose(),
});
