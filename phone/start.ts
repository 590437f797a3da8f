export { workerRuns as isReady } from "./database/browser";
export { sayNotStarted } from "./screen/notices";

import "./errors";
import { storage } from "#phone/storage";
import { phone } from "./controls";
import { secrets } from "./modules/KinetraSecureStorage";
import { keepForOffline } from "./offline/register";
import { startNotices } from "./screen/notices";
import { showPageIcon } from "./screen/pageIcon";
import { startStatusBar } from "./screen/statusBar";
import { stayUnzoomed } from "./screen/stayUnzoomed";

document.documentElement.dataset.platform = phone.state.platform;
// The page has no letters yet. Without this, the app's first ones would be drawn in another font.
document.fonts.load("1em 'Figtree Variable'").catch(() => {});
stayUnzoomed();
void startStatusBar();
void showPageIcon();
startNotices();
void keepForOffline();
// Read now, they are there when the app asks for them.
for (const stored of [storage, secrets]) stored.getAllKeys().catch(() => {});

export const { language } = phone.state;
