import { type AppImpl, changeDismissedCards, type DismissedCardEntry, type TrackingSeries } from "@framework";

/** Replaces an earlier dismissal of all these kinds. */
const hide = (app: AppImpl, kinds: string[], entry: Omit<DismissedCardEntry, "showCard">) =>
  changeDismissedCards(app, (entries) => {
    const hidden = { ...entry, showCard: false };
    const held = entries.find(({ types }) => kinds.every((kind) => [types].flat().includes(kind)));
    return held ? entries.map((one) => (one === held ? hidden : one)) : [...entries, hidden];
  });

/** Hides the card until something has been measured. */
export const hideGetStarted = (app: AppImpl, types: string[]) => hide(app, types, { types });

/** Hides the card until there are newer values. Each series returns separately. */
export function hideProgress(app: AppImpl, progress: TrackingSeries[]) {
  for (const { type, values } of progress) hide(app, [type], { types: type, value: values[0] });
}
