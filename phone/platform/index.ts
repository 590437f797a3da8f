import { phone } from "../controls";

export type { Platform } from "../controls";

export const getPlatform = () => phone.state.platform;
