/**
 * `gone` completes this much later (in milliseconds), so that the app can draw its first frames before other
 * work starts.
 */
const FIRST_FRAMES = 100;

const find = () => globalThis.document?.getElementById("splash");

let tellGone = () => {};
const gone = new Promise<void>((resolve) => {
  tellGone = resolve;
  if (!find()) resolve();
});

/** The phone shows its splash screen over the app until the app hides it. */
export const splashScreen = {
  hide() {
    find()?.remove();
    setTimeout(tellGone, FIRST_FRAMES);
  },

  isShown: () => Boolean(find()),

  /** Completes when the splash screen has been removed. */
  gone: () => gone,
};
