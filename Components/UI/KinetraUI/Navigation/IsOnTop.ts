import { createContext } from "react";

/** False while another screen lies above. */
export const IsOnTop = createContext(true);
