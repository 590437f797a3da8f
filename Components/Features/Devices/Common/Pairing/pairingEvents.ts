import { type AppImpl, LinkProvider } from "@framework";

export const trackPairing = (app: AppImpl, action: string, label = "Device") =>
  app.getAnalytics().trackEventDetails("PairingFlow", action, { label, value: 0 });

/** `label` tells analytics on which screen the user needed help. */
export function openPairingHelp(app: AppImpl, label: string) {
  app.getAnalytics().trackEventDetails("Help", "GoToWebsite", { label, value: 0 });
  LinkProvider.openURL(LinkProvider.getSupportWebsite(app.getLocalizer().getLocales(), app.getPlatform()));
}
