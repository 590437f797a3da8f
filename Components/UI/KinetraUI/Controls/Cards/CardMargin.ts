import { createContext } from "react";

/** At each side of the cards in a list. Their pictures have to know how wide they are. */
export const CardMargin = createContext(16);
