/*
 * Shows the assistive card in its layouts, and with two kinds of extension below the text. Shared
 * card data is merged with the props of each example, then `newAssistiveCard` gives the presenter
 * and view that `Presented` joins.
 */
import { REQUEST_FAILED_FAILURE } from "@framework";
import { type AssistiveCardData, imageView, newAssistiveCard, TwoButtonsExtensionView } from "@ui/Assistive";
import { Presented } from "@ui/Binding/Presented";
import { StarsRatingView } from "@ui/Controls/Toggles/StarsRatingView";
import { pictures } from "@ui/Pictures/pictures";
import { View } from "react-native";
import { app } from "../app";
import type { Example } from "../Example";

const data: AssistiveCardData = {
  title: "A new version is ready",
  subtitle: "For your watch",
  text: "Put your watch on its charger and keep your phone close by while it is being updated.",
  image: pictures.graphic_tipcard,
  icon: pictures.ic_trendUp,
  onCardDismissed() {},
};

/**
 * Counts presses for as long as the module lives, so the outcome alternates: press 1 gives 1 % 2 =
 * 1 and fails, press 2 gives 0 and succeeds.
 */
let attempts = 0;

const buttons = imageView(TwoButtonsExtensionView, {
  textLeftSide: "Learn more",
  textRightSide: "I'll help",
  savingText: "Saving",
  successText: "Thank you!",
  errorText: "That didn't work. Please try again.",
  leftButtonCallback() {},
  async rightButtonCallback() {
    // The wait of 1.5 seconds leaves time to see the saving state.
    await new Promise((resolve) => setTimeout(resolve, 1500));
    attempts += 1;
    return attempts % 2 ? REQUEST_FAILED_FAILURE : undefined;
  },
  successCallback() {},
  unseenFailureCallback() {},
});

const stars = imageView(StarsRatingView, {});

/**
 * Changes are spread last and win over `data`. An explicit `image={undefined}` therefore removes
 * the shared picture, whereas leaving the prop out keeps it.
 */
function Card({ type, ...changes }: { type: Parameters<typeof newAssistiveCard>[1] } & AssistiveCardData) {
  const { presenter, presentedViewClass } = newAssistiveCard(app, type, { ...data, ...changes });
  return <Presented presenter={presenter} presentedComponent={presentedViewClass} />;
}

export const examples: Example[] = [
  {
    name: "newAssistiveCard",
    element: (
      <View style={{ gap: 16 }}>
        <Card type="NoIcon" />
        <Card type="NoIcon" {...stars} image={undefined} />
        <Card type="TextBlock" />
        <Card type="TextBlockNoIcon" />
        <Card type="Simple" />
        <Card type="Simple" onCardDismissed={undefined} />
        <Card type="CenteredIllustration" />
      </View>
    ),
  },
  { name: "TwoButtonsExtensionView", element: <Card type="NoIcon" {...buttons} image={undefined} /> },
];
