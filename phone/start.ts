export { workerRuns as isReady } from "./database/browser";

import "./errors";
import { phone } from "./controls";
import { keepForOffline } from "./offline/register";
import { startNotices } from "./screen/notices";
import { startStatusBar } from "./screen/statusBar";

document.documentElement.dataset.platform = phone.state.platform;
document.documentElement.lang = phone.state.language;
startStatusBar();
startNotices();
keepForOffline();
