/*
 * Entry point for assistive cards. `newAssistiveCard` makes a new presenter from the app and
 * optional data, and pairs it with the view class that belongs to the chosen layout name. The
 * presenter does not learn which layout was chosen, so the layouts have to make do with the same
 * props.
 */
import type { AppImpl } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { AssistiveCardData } from "./AssistiveCardData";
import { AssistiveCardPresenter } from "./AssistiveCardPresenter";
import { CenteredIllustrationAssistiveCardView } from "./Layouts/CenteredIllustrationAssistiveCardView";
import { NoIconAssistiveCardView } from "./Layouts/NoIconAssistiveCardView";
import { SimpleAssistiveCardView } from "./Layouts/SimpleAssistiveCardView";
import { TextBlockAssistiveCardView } from "./Layouts/TextBlockAssistiveCardView";
import { TextBlockNoIconAssistiveCardView } from "./Layouts/TextBlockNoIconAssistiveCardView";

export { type AssistiveCardData, imageView } from "./AssistiveCardData";
export { dismissMenu } from "./AssistiveCardPresenter";
export { TwoButtonsExtensionView } from "./TwoButtonsExtensionView";

/**
 * The keys are the layout names that callers may pass, as the parameter type is taken from them. A
 * layout added here can be used at once, if its view accepts the props of the presenter.
 */
const LAYOUTS = {
  CenteredIllustration: CenteredIllustrationAssistiveCardView,
  NoIcon: NoIconAssistiveCardView,
  Simple: SimpleAssistiveCardView,
  TextBlock: TextBlockAssistiveCardView,
  TextBlockNoIcon: TextBlockNoIconAssistiveCardView,
};

/** Cards with tips and suggestions. They all use one of these layouts. */
export const newAssistiveCard = (app: AppImpl, type: keyof typeof LAYOUTS, data?: AssistiveCardData) =>
  presenterAndView(new AssistiveCardPresenter({ app, data }), LAYOUTS[type]);
