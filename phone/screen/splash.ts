/** The app's first frames come before everything that waits for them. */
const FIRST_FRAMES = 100;

const find = () => globalThis.document?.getElementById("splash");

let tellGone = () => {};
const gone = new Promise<void>((resolve) => {
  tellGone = resolve;
  if (!find()) resolve();
});

/** The phone shows its splash screen by itself, above the app, until the app hides it. */
export const splashScreen = {
  hide() {
    find()?.remove();
    setTimeout(tellGone, FIRST_FRAMES);
  },

  /** Completes once the app itself is seen. */
  gone: () => gone,
};
