/*
 * Provides the storage whose items are kept in the vault "items".
 */
import { openVault } from "../vault";
import { createStorage } from "./storage";

export const storage = createStorage(() => openVault("items"));
