/*
 * Drives the navigation in a real browser with keys, fingers and a mouse, and looks at what is on
 * the page. LabelPresenter and the small views draw a label to search for, and both label and
 * callbacks travel as start parameters. The helper start brings the app to its home screen, and
 * open then adds a labelled screen after moving the clock on. The presenters map, the skipped time
 * and the arrive function are shared by the tests and not reset, so a label finds its newest
 * presenter and the clock only moves forward.
 */
import type { AppImpl } from "@framework";
import { dragMouse, putFinger, swipe } from "@phone/testing/gestures";
import { ScrollView, Text, TextInput, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { newTestUi } from "../newTestUi";
import { type RouteEntry, screen } from "./RouteEntry";

type Parts = { app: AppImpl; label?: string; onHardwareBack?(): boolean; onExit?(): void };

/** The newest one of each label. */
const presenters = new Map<string, LabelPresenter>();

class LabelPresenter {
  /**
   * Follows the calls that attach and detach the view, so a test can see that a screen knows it
   * has been left while it is still on the page.
   */
  hasView = false;
  onHardwareBack?: () => boolean;
  constructor(private readonly parts: Parts) {
    // Stays undefined unless a test passes one, and ScreenContainer then closes the screen by
    // itself.
    this.onHardwareBack = parts.onHardwareBack;
    if (parts.label) presenters.set(parts.label, this);
  }
  onExit() {
    this.parts.onExit?.();
  }
  presentedData() {
    // The first screen is started by a state change, without parameters, and so shows "unnamed".
    return { label: this.parts.label ?? "unnamed" };
  }
  viewWillUpdate() {
    this.hasView = true;
  }
  viewWillNotUpdate() {
    this.hasView = false;
  }
}

const LabelView = ({ label }: { label: string }) => (
  <View style={{ flex: 1 }}>
    <Text role="link" onPress={() => {}}>
      {label}
    </Text>
  </View>
);

/**
 * Serves both as a slow answer and, with null, as a plain pause.
 */
const later = <T,>(value: T, time = 50) =>
  new Promise<T>((resolve) => setTimeout(() => resolve(value), time));

/**
 * The view comes 50 ms late, so opening such a screen really waits for its code.
 */
const labelled = (analyticsId: string): RouteEntry<object> =>
  screen({ presenter: () => LabelPresenter, view: () => later(LabelView), analyticsId });

const FieldView = ({ label }: { label: string }) => (
  <View>
    <Text>{label}</Text>
    <TextInput autoFocus />
  </View>
);

/**
 * Starts scrolled by 350 points, so that a drag to the right has something to scroll back.
 */
const RowView = ({ label }: { label: string }) => (
  <ScrollView horizontal contentOffset={{ x: 350, y: 0 }} testID="row">
    <Text style={{ width: 2000 }}>{label}</Text>
  </ScrollView>
);

/**
 * Replaced when the code of Slow is asked for. Calling it before that does nothing.
 */
let arrive = (_view: typeof LabelView) => {};
const awaited = () =>
  new Promise<typeof LabelView>((resolve) => {
    arrive = resolve;
  });

const routes = {
  KinetraHomeView: labelled("Home"),
  KinetraLoginView: labelled("Login"),
  First: labelled("First"),
  Second: labelled("Second"),
  Field: screen({ presenter: () => LabelPresenter, view: () => later(FieldView), analyticsId: "Field" }),
  Row: screen({ presenter: () => LabelPresenter, view: () => later(RowView), analyticsId: "Row" }),
  Slow: screen({ presenter: () => LabelPresenter, view: awaited, analyticsId: "Slow" }),
  Tutorial: { ...labelled("Tutorial"), options: { animationDisabled: true } },
};

/**
 * Milliseconds to skip before a start, so that it is not dropped as a quick repeat of the request
 * before.
 */
const QUIET = 1010;
/**
 * Taken before the spy is installed, or the mock would call itself without end. It is bound
 * because the browser's method needs its own object.
 */
const now = performance.now.bind(performance);
let skipped = 0;
vi.spyOn(performance, "now").mockImplementation(() => now() + skipped);
/**
 * Moves only what performance.now tells. Timers still run in real time, so this cannot replace a
 * pause.
 */
const skip = (time: number) => {
  skipped += time;
};
/**
 * Without `exact`, a part of a text would match too, in upper or lower case.
 */
const text = (label: string) => page.getByText(label, { exact: true });

async function start(platform?: "ios" | "android") {
  const phone = await newTestUi({ platform, routes });
  // The cast lets tests use route names, such as First, that Screens does not declare.
  const startScreen = phone.ui.startScreen.bind(phone.ui) as (routeName: string, parts: object) => void;
  phone.uiState.setState({ state: "home" });
  await phone.show();
  await expect.element(text("unnamed")).toBeVisible();
  // Emptied in place, because the test UI goes on writing to this same array. Tests then see just
  // the visits they cause.
  phone.visits.length = 0;
  const open = async (routeName: string, label: string, more: Partial<Parts> = {}) => {
    skip(QUIET);
    startScreen(routeName, { label, ...more });
    await expect.element(text(label)).toBeVisible();
  };
  return { ...phone, startScreen, open };
}

test("the state that was published before the screens were mounted decides the first one", async () => {
  const { uiState, visits, show } = await newTestUi({ routes });
  uiState.setState({ state: "login" });
  uiState.setState({ state: "home" });
  // Longer than the 50 ms that a view takes, so loading could be over before anything is mounted.
  await later(null, 300);
  await show();
  await expect.element(text("unnamed")).toBeVisible();
  // Home and Login both draw "unnamed", so the text above cannot tell them apart.
  expect(visits).toEqual(["SplashScreen", "Login"]);
});

test("a screen that is opened before the first one is drawn comes on top of it", async () => {
  const { ui, uiState, show } = await newTestUi({ routes });
  uiState.setState({ state: "home" });
  (ui.startScreen as (routeName: string, parts: object) => void)("First", { label: "first" });
  await show();
  await expect.element(text("first")).toBeVisible();
  // Closing the top screen shows that the home screen really lies below it.
  await userEvent.keyboard("{Escape}");
  await expect.element(text("unnamed")).toBeVisible();
});

test("of several quick requests the first opens its screen, and all are counted", async () => {
  const { startScreen, visits } = await start();
  skip(QUIET);
  startScreen("First", { label: "first" });
  startScreen("Second", { label: "second" });
  // The requests for Second come 0, 600 and 1200 ms after that for First. The last is past QUIET
  // when counted from the first request, but just 600 ms after its predecessor.
  skip(600);
  startScreen("Second", { label: "second" });
  skip(600);
  startScreen("Second", { label: "second" });
  await expect.element(text("first")).toBeVisible();
  expect(visits).toEqual(["First", "Second", "Second", "Second"]);
  skip(QUIET);
  startScreen("Second", { label: "second" });
  await expect.element(text("second")).toBeVisible();
});

/**
 * The left edge of the whole screen, found by climbing to the element with role main that
 * ScreenContainer draws. It is 0 when the screen is at rest.
 */
const placeOf = (label: string) => text(label).element().closest("[role=main]")!.getBoundingClientRect().left;

test("a screen slides in from the right, a tutorial is there at once", async () => {
  const { startScreen } = await start();
  const firstPlace = (routeName: string, label: string) =>
    new Promise<number>((resolve) => {
      // Watches from before the start, so the place is read at the first change that brings the
      // label, while a sliding screen is still on its way. Polling could come too late.
      const observer = new MutationObserver(() => {
        if (!text(label).query()) return;
        observer.disconnect();
        resolve(placeOf(label));
      });
      observer.observe(document.body, { childList: true, subtree: true });
      skip(QUIET);
      startScreen(routeName, { label });
    });
  expect(await firstPlace("First", "first")).toBeGreaterThan(0);
  // The route's `animationDisabled` makes the stacked screen still, so it is at 0 from the
  // beginning.
  expect(await firstPlace("Tutorial", "tutorial")).toBe(0);
});

test("a flow ends at its bookmark, wherever it stands", async () => {
  const { ui, startScreen, visits, open } = await start();
  const onExit = vi.fn();
  skip(QUIET);
  startScreen("First", { label: "first", onExit });
  // Set while First is still loading. The bookmark belongs to the screen just started, so
  // returning to it closes First as well as Second.
  ui.pushBookmark();
  await open("Second", "second", { onExit });
  visits.length = 0;
  ui.onHomeTabChange("LatestTab");
  ui.popToBookmark();
  await expect.element(text("first")).not.toBeInTheDocument();
  await expect.element(text("second")).not.toBeInTheDocument();
  // Once for each of the two screens. The call comes when a screen is unmounted, which may be
  // later than its text disappears.
  await vi.waitFor(() => expect(onExit).toHaveBeenCalledTimes(2));
  // One visit is the change of tab, the other the return to the home screen, counted under its tab
  // and not as "Home".
  expect(visits).toEqual(["LatestTab", "LatestTab"]);
});

test("a bookmark whose screen has been left changes nothing", async () => {
  const { ui, startScreen, open } = await start();
  await open("First", "first");
  skip(QUIET);
  startScreen("Second", { label: "second" });
  ui.pushBookmark();
  await expect.element(text("second")).toBeVisible();
  ui.exitScreen();
  await expect.element(text("second")).not.toBeInTheDocument();
  ui.popToBookmark();
  // Nothing should happen, so there is nothing to wait for. The pause gives a wrongly closed
  // screen time to vanish.
  await later(null, 500);
  await expect.element(text("first")).toBeVisible();
});

test("a screen that has been left knows it at once, and neither a second press nor an answer closes another", async () => {
  const { ui, open } = await start();
  await open("First", "first");
  const onHardwareBack = () => {
    ui.exitScreen();
    return true;
  };
  await open("Second", "second", { onHardwareBack });
  const left = presenters.get("second")!;
  // The first press runs the handler, which takes Second off the stack. Its listener lives on
  // while the screen slides away, but finds the screen no longer open, skips the handler and asks
  // to close a key that is not in the stack. So the second press is used up and First stays.
  await userEvent.keyboard("{Escape}{Escape}");
  await later(null, 0);
  // The presenter has lost its view although the text is still on the page.
  expect([left.hasView, text("second").query() !== null]).toEqual([false, true]);
  // An answer that comes after the screen has been left must not close the one now on top.
  ui.exitScreenOf(left);
  await expect.element(text("second")).not.toBeInTheDocument();
  await expect.element(text("first")).toBeVisible();
});

test("an answer closes its screen below another one, which stays", async () => {
  const { ui, open } = await start();
  await open("First", "first");
  await open("Second", "second");
  ui.exitScreenOf(presenters.get("first")!);
  await expect.element(text("first")).not.toBeInTheDocument();
  await expect.element(text("second")).toBeVisible();
});

test("the back key asks the newest screen first and never leaves the last one", async () => {
  const { open } = await start();
  // False hands the key on to the next older listener, that of First. It closes First and all
  // above it: with home, First and Second open, First is at index 1 and just the home screen is
  // kept. One press thus closes two screens.
  const onHardwareBack = vi.fn(() => false);
  await open("First", "first");
  await open("Second", "second", { onHardwareBack });
  await userEvent.keyboard("{Escape}");
  await expect.element(text("first")).not.toBeInTheDocument();
  expect(onHardwareBack).toHaveBeenCalledOnce();
  // The home screen is at index 0, and close acts only on an index above 0, so this press changes
  // nothing.
  await userEvent.keyboard("{Escape}");
  await expect.element(text("unnamed")).toBeVisible();
});

test("the focus goes to a new screen, and with it back to where it was", async () => {
  const { open } = await start();
  // Puts the focus on the link of the home screen, which ScreenContainer remembers as the opener
  // of the next screen.
  await userEvent.keyboard("{Tab}");
  await expect.element(text("unnamed")).toHaveFocus();
  await open("First", "first");
  await expect.element(page.getByRole("main").filter({ has: text("first") })).toHaveFocus();
  await userEvent.keyboard("{Escape}");
  await expect.element(text("unnamed")).toHaveFocus();
});

test("a field that takes the focus itself keeps it, and gives it back to where it was", async () => {
  const { open } = await start();
  await userEvent.keyboard("{Tab}");
  await open("Field", "field");
  // The container takes the focus in a later animation frame, so an immediate check could pass
  // before it had a chance to steal it from the field.
  await later(null, 100);
  await expect.element(page.getByRole("textbox")).toHaveFocus();
  await userEvent.keyboard("{Escape}{Escape}");
  await expect.element(text("unnamed")).toHaveFocus();
});

// The values are the platform, whether dragging back is enabled, where the finger is lifted, and
// whether the screen closes. Each later row changes one condition of the first, so it shows that
// this condition alone prevents the closing.
test.each([
  ["ios", true, 330, true],
  ["ios", true, 50, false],
  ["ios", false, 330, false],
  ["android", true, 330, false],
] as const)(
  "a swipe from the edge on %s, enabled: %s, over %i points, goes back: %s",
  async (platform, isEnabled, distance, goesBack) => {
    const { ui, open } = await start(platform);
    await open("First", "first");
    if (!isEnabled) ui.setDragBackEnabled(false);
    // The screen must have finished sliding in, or the finger would land on one that still moves.
    await expect.poll(() => placeOf("first")).toBe(0);
    await swipe([4, 400], [distance, 400]);
    // The poll below would succeed at once for a screen that stays, even if it were about to
    // close.
    if (!goesBack) await later(null, 500);
    await expect.poll(() => text("first").query() === null).toBe(goesBack);
  },
);

test("a finger that drags a row back from the edge leaves the screen where it is", async () => {
  const { open } = await start("ios");
  await open("Row", "row");
  const row = page.getByTestId("row").element();
  await expect.poll(() => [row.getBoundingClientRect().left, row.scrollLeft]).toEqual([0, 350]);
  await swipe([4, 400], [300, 400]);
  // The finger moves 296 points to the right, which brings the row from 350 to about 54.
  await expect.poll(() => row.scrollLeft).toBeLessThan(100);
  await later(null, 500);
  expect(text("row").query()).not.toBeNull();
});

test("a mouse that selects text from its first letter leaves the screen where it is", async () => {
  const { open } = await start("ios");
  await open("Field", "field");
  const field = page.getByRole("textbox").element() as HTMLElement;
  field.style.width = "80px";
  // The text must begin at the screen's edge, where a finger would start to drag the screen.
  await expect.poll(() => field.getBoundingClientRect().left).toBe(0);
  await dragMouse(field, { x: 330 });
  await later(null, 500);
  expect(text("field").query()).not.toBeNull();
});

test("the second of two quick swipes moves the next screen, and the first one stays away", async () => {
  const { open } = await start("ios");
  await open("First", "first");
  await open("Second", "second");
  await swipe([4, 400], [330, 400]);
  // The finger comes down while Second may still be sliding away, so the drag has to take hold of
  // First.
  const finger = await putFinger([4, 400]);
  await finger.moveTo([200, 400], 3);
  // First follows the finger, from 4 to 200, and so ends about 196 points from the left.
  await expect.poll(() => placeOf("first")).toBeGreaterThan(100);
  expect(text("second").query()).toBeNull();
  await finger.moveTo([330, 400]);
  await finger.lift();
  await expect.element(text("first")).not.toBeInTheDocument();
  await expect.element(text("unnamed")).toBeVisible();
});

test.each(["a swipe", "a press of Back"])(
  "%s does not wait for a screen that is still to come, which then opens",
  async (way) => {
    const { ui, open, startScreen } = await start("ios");
    await open("First", "first");
    skip(QUIET);
    // Its code stays on the way until arrive is called, so the step that opens it waits in the
    // stack. Closing is no such step and takes effect at once.
    startScreen("Slow", { label: "slow" });
    if (way === "a swipe") await swipe([4, 400], [330, 400]);
    else ui.exitScreen();
    await expect.element(text("first")).not.toBeInTheDocument();
    // The waiting step reads the stack only now, so Slow is put on the home screen and First does
    // not come back.
    arrive(LabelView);
    await expect.element(text("slow")).toBeVisible();
  },
);

test("a screen that opens above a dragged one ends the drag", async () => {
  const { open } = await start("ios");
  await open("First", "first");
  const finger = await putFinger([4, 400]);
  await finger.moveTo([200, 400]);
  // The finger is still down here. What it does afterwards must move neither screen.
  await open("Second", "second");
  await finger.moveTo([330, 400]);
  await finger.lift();
  await expect.poll(() => placeOf("second")).toBe(0);
  await userEvent.keyboard("{Escape}");
  // First was left about 196 points to the right when the drag ended, and has to be back in place
  // when it is seen again.
  await expect.poll(() => placeOf("first")).toBe(0);
});

test("a dragged screen that an answer closes goes, though the finger moves on", async () => {
  const { ui, open } = await start("ios");
  await open("First", "first");
  const finger = await putFinger([4, 400]);
  await finger.moveTo([200, 400]);
  ui.exitScreenOf(presenters.get("first")!);
  // Moving back to the left would return a screen that is still open to its place, but this one
  // has been closed.
  await finger.moveTo([150, 400]);
  await finger.lift();
  await expect.element(text("first")).not.toBeInTheDocument();
  await expect.poll(() => placeOf("unnamed")).toBe(0);
});

test("a finger that was quick and then rests does not close the screen", async () => {
  const { open } = await start("ios");
  await open("First", "first");
  const finger = await putFinger([4, 400]);
  await finger.moveTo([120, 400], 3);
  // The rest takes away the speed of the finger, so the 116 points it has moved must decide, and
  // they are too few.
  await later(null, 300);
  await finger.lift();
  await later(null, 500);
  await expect.poll(() => placeOf("first")).toBe(0);
});

test("a screen without a background lies on that of the root view", async () => {
  await start();
  const background = document.querySelector("img");
  const fills = new Set<string>();
  let view: Element | null = text("unnamed").element();
  // Climbs from the label to the first element that also holds the background image, and collects
  // the colours in between. One opaque layer among them would hide the image.
  for (; view && !view.contains(background); view = view.parentElement)
    fills.add(getComputedStyle(view).backgroundColor);
  expect([...fills]).toEqual(["rgba(0, 0, 0, 0)"]);
});

test("signing out leaves a single screen", async () => {
  const { uiState, open } = await start();
  const onExit = vi.fn();
  await open("First", "first", { onExit });
  uiState.setState({ state: "login" });
  // The stack is replaced as a whole, which unmounts First. The "unnamed" screen below is
  // therefore a new one, that of Login.
  await vi.waitFor(() => expect(onExit).toHaveBeenCalledOnce());
  await expect.element(text("unnamed")).toBeVisible();
});
