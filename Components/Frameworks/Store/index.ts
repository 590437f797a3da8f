export { newStoreManager, where } from "./StoreManager";
export { StoreManagerKeys, StoreManagerSecureKeys } from "./StoreManagerKeys";
export { getStoreSchemas } from "./schemas";
