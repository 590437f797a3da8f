/** The phone shows its splash screen by itself, above the app, until the app hides it. */
export const splashScreen = {
  hide() {
    globalThis.document?.getElementById("splash")?.remove();
  },
};
