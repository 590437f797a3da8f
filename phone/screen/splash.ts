const FADE = 250;

/** The phone shows its splash screen by itself, above the app, until the app hides it. */
export const splashScreen = {
  hide() {
    const splash = globalThis.document?.getElementById("splash");
    if (!splash || splash.dataset.leaving) return;
    splash.dataset.leaving = "yes";
    setTimeout(() => splash.remove(), FADE);
  },
};
