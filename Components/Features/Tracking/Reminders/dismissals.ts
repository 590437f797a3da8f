import { type AppImpl, changeDismissedCards, type DismissedCardEntry, type TrackingSeries } from "@framework";

/** The first entry that covers all the kinds becomes the given one. */
const hide = (app: AppImpl, kinds: string[], entry: Omit<DismissedCardEntry, "showCard">) =>
  changeDismissedCards(app, (entries) => {
    const hidden = { ...entry, showCard: false };
    const held = entries.find(({ types }) => kinds.every((kind) => [types].flat().includes(kind)));
    return held ? entries.map((one) => (one === held ? hidden : one)) : [...entries, hidden];
  });

/** Until something has been measured. */
export const hideGetStarted = (app: AppImpl, types: string[]) => hide(app, types, { types });

/** Until there is a newer value; each series returns by itself. */
export function hideProgress(app: AppImpl, progress: TrackingSeries[]) {
  for (const { type, values } of progress) hide(app, [type], { types: type, value: values[0] });
}
