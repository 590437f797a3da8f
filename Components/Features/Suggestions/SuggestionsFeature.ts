/*
 * Looks up an assistive document's type in the suggestions and does what the entry says: build a
 * card, react to a tap or dismiss. What differs between cards is kept in the entries; which of
 * their optional members goes first is decided here.
 */
import { CardFeature } from "@features/Common/CardFeature";
import { type AssistiveCard, type ComponentParts, type FeedDocument, setCardShown } from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import { getUi } from "@ui/getUi";
import { HEALTH_STORES } from "@ui/Me/healthStores";
import { type Suggestion, suggestions } from "./suggestions";

const findSuggestion = ({ type, data }: FeedDocument) =>
  type === "assistive" ? suggestions[data.type] : undefined;

/** Cards that welcome the user or suggest something that the app can do. */
export class SuggestionsFeature extends CardFeature {
  newCard(document: FeedDocument) {
    const suggestion = findSuggestion(document);
    if (!suggestion) return null;
    const app = this.getApp();
    const { title, content, layout = "NoIcon" } = suggestion;
    // The content is spread first, so it can't replace the title, text or dismissal set after it.
    return newAssistiveCard(app, layout, {
      ...(typeof content === "function" ? content(app) : content),
      title: app.strings()[title],
      text: this.textOf(suggestion),
      onCardDismissed: () => this.dismiss(suggestion, document),
    });
  }

  openDetailsPage(document: FeedDocument) {
    const suggestion = findSuggestion(document);
    // A suggestion is found only for assistive documents. The second test is there to narrow the
    // type of document.data for open.
    if (!suggestion || document.type !== "assistive") return false;
    const { screen, open, isDoneWhenOpened } = suggestion;
    // Without a screen, open decides the result, and with neither of them the tap counts as not
    // handled.
    if (!screen) return open?.(this.getApp(), document.data) ?? false;
    getUi(this.getApp()).startScreen(screen);
    // Takes the same path as a dismissal by hand, so an entry's own dismiss runs here too.
    if (isDoneWhenOpened) this.dismiss(suggestion, document);
    return true;
  }

  private textOf({ text }: Suggestion) {
    const app = this.getApp();
    const { name } = HEALTH_STORES[app.getPlatform()];
    // Called without its localizer below, so substituteKey must not depend on this.
    const { substituteKey } = app.getLocalizer();
    // Both placeholders get the same store name, so a text can use either.
    return substituteKey(substituteKey(app.strings()[text], "connectedApp", name), "nativeTracking", name);
  }

  private dismiss({ dismiss }: Suggestion, { data }: FeedDocument) {
    // Reached only with a suggestion that was found, which means an assistive document, so the
    // cast below holds.
    const app = this.getApp();
    if (dismiss) dismiss(app);
    else setCardShown(app, (data as AssistiveCard).type, false);
  }
}

export const newSuggestionsFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new SuggestionsFeature({ app, identifier: "suggestionsfeature" });
