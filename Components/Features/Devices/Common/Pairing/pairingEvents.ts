import { type AppImpl, LinkProvider } from "@framework";

export const trackPairing = (app: AppImpl, action: string, label = "Device") =>
  app.getAnalytics().trackEventDetails("PairingFlow", action, { label, value: 0 });

/** The label names the screen that the help was wanted on. */
export function openPairingHelp(app: AppImpl, label: string) {
  app.getAnalytics().trackEventDetails("Help", "GoToWebsite", { label, value: 0 });
  LinkProvider.openURL(LinkProvider.getSupportWebsite(app.getLocalizer().getLocales(), app.getPlatform()));
}
