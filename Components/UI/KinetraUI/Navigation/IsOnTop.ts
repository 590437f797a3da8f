import { createContext } from "react";

/** Whether no other screen lies on the one that asks. */
export const IsOnTop = createContext(true);
