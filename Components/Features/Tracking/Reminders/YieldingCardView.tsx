import { Presented } from "@ui/Binding/Presented";
import type { YieldingCardProps } from "./YieldingCardPresenter";

/** `given` are the props that the list gives to all its cards. */
export const YieldingCardView = ({ card, ...given }: YieldingCardProps) =>
  card && (
    <Presented
      presenter={card.presenter}
      presentedComponent={card.presentedViewClass}
      additionalProps={given}
    />
  );
