/*
 * Shows the cards for recommendations and suggestions. Recommendation documents go through the
 * feature's `newCard`, suggestions are turned directly into assistive cards, and `Cards` draws
 * both kinds.
 */
import { newRecommendationsFeature } from "@features/Recommendations/RecommendationsFeature";
import { suggestions } from "@features/Suggestions/suggestions";
import { newCoachingTipDocument, newRecommendationDocument, textsAreRead } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newAssistiveCard } from "@ui/Assistive";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { View } from "react-native";
import type { Example } from "../Example";

// Holds the module until the texts are there, because `strings` is taken from the app once, just
// below.
await textsAreRead;
const app = newTestApp();
const strings = app.strings();
const recommendations = newRecommendationsFeature({ app });

/**
 * A null card draws nothing but still counts in the numbering of the keys.
 */
const Cards = ({ cards }: { cards: (PresenterAndView | null)[] }) => (
  <View style={{ gap: 16 }}>
    {cards.map((card, at) => {
      const key = `card${at}`;
      return (
        card && (
          <Presented key={key} presenter={card.presenter} presentedComponent={card.presentedViewClass} />
        )
      );
    })}
  </View>
);

/**
 * Empty entries are dropped by returning an empty array. `content` may be an object or a function
 * of the app, and its fields are spread last, so they override title, text or the dismiss handler.
 */
const cards = Object.values(suggestions).flatMap((one) => {
  if (!one) return [];
  const { title, text, layout = "NoIcon", content } = one;
  const data = { title: strings[title], text: strings[text], onCardDismissed() {} };
  return newAssistiveCard(app, layout, {
    ...data,
    ...(typeof content === "function" ? content(app) : content),
  });
});

export const examples: Example[] = [
  {
    name: "RecommendationsFeature",
    element: (
      <Cards
        cards={[
          newRecommendationDocument({ zoneIndex: 2, secondsLeft: 1500, type: "be_active" }),
          newRecommendationDocument({ zoneIndex: 3, secondsLeft: 3000, type: "improve" }),
          newCoachingTipDocument({ type: "active_week" }),
        ].map((document) => recommendations.newCard(document))}
      />
    ),
  },
  { name: "SuggestionsFeature", element: <Cards cards={cards} /> },
];
