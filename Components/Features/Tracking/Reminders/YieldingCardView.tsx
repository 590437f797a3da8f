import { Presented } from "@ui/Binding/Presented";
import type { YieldingCardProps } from "./YieldingCardPresenter";

/** Hands on what the list gives each of its cards. */
export const YieldingCardView = ({ card, ...given }: YieldingCardProps) =>
  card && (
    <Presented
      presenter={card.presenter}
      presentedComponent={card.presentedViewClass}
      additionalProps={given}
    />
  );
