import { type AppImpl, changeDismissedCards, type Insight } from "@framework";

/** Hides every insight of that type. */
export const dismissInsight = (app: AppImpl, { type }: Insight) =>
  changeDismissedCards(app, (entries) => [
    ...entries.filter(({ types }) => types !== type),
    { types: type, insight: { type } },
  ]);
