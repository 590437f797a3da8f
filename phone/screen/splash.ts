const find = () => globalThis.document?.getElementById("splash");

let tellGone = () => {};
const gone = new Promise<void>((resolve) => {
  tellGone = resolve;
});

/** The phone shows its splash screen by itself, above the app, until the app hides it. */
export const splashScreen = {
  hide() {
    find()?.remove();
    tellGone();
  },

  /** Completes once the app itself can be seen. */
  gone: async () => {
    if (find()) await gone;
  },
};
