/*
 * Gives neutral answers for routes, traits and matching, so a subclass has to write only how its
 * card is built and how its details page is opened.
 */
import { BaseComponent, type FeedDocument } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent, GoToTab } from "@ui/FeatureComponent";
import type { RouteTable } from "@ui/Navigation/RouteEntry";

/** For features that have cards in the feed and nothing else. */
export abstract class CardFeature extends BaseComponent implements FeatureComponent {
  abstract newCard(document: FeedDocument): PresenterAndView | null;
  abstract openDetailsPage(document: FeedDocument, goToTab?: GoToTab): boolean;

  routes(): RouteTable {
    return {};
  }

  traits(): string[] {
    return [];
  }

  match() {
    return false;
  }
}
