import { openDatabase } from "#phone/database";
import { createStorage } from "./storage";

export const storage = createStorage(() => openDatabase("items"));
