/*
 * Checks what the user sees when a screen's code cannot be fetched or its view throws. Each test
 * sets up a home and an about screen with start, which returns a function that opens the latter.
 * Failures come from rejected loads or from the shared `fault`, which names the one step that
 * shall throw, and read confirms the message and ends the fault.
 */
import { useEffect } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { globalErrors } from "#phone/errors";
import { BasePresenter } from "../Binding/BasePresenter";
import { newTestUi } from "../newTestUi";
import { type RouteEntry, screen } from "./RouteEntry";

const UNKNOWN = "Unknown error. Please try again.";
const OFFLINE = "Please check the Internet connection.";
/** No second screen can be opened sooner. In milliseconds. */
const QUIET = 1010;

class EmptyPresenter extends BasePresenter {
  presentedData() {
    return {};
  }
}

let fault = "";
const failIf = (name: string) => {
  if (fault === name) throw new Error(name);
};

const newView = (name: string) => () => {
  failIf(`drawing ${name}`);
  // Looks at `fault` when the view is unmounted, so a test can set it after the screen was drawn.
  useEffect(() => () => failIf(`closing ${name}`), []);
  return <Text>{name}</Text>;
};

const shown = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible();

async function read(message: string) {
  await shown(message);
  // Cleared before the button is pressed, because the screen may be drawn again right after and
  // would fail once more.
  fault = "";
  await page.getByRole("button", { name: "Ok" }).click();
}

async function start({ lost = false } = {}) {
  const newRoute = (name: string): RouteEntry<object> => {
    const view = vi.fn(async () => newView(name));
    const offline = new TypeError("Failed to fetch http://127.0.0.1:1/about.js");
    // Two attempts fail, and the third gets the view.
    if (lost) view.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
    return screen({ presenter: () => EmptyPresenter, view, analyticsId: name });
  };
  const routes = { KinetraHomeView: newRoute("home"), KinetraAboutView: newRoute("about") };
  const { ui, uiState, show } = await newTestUi({ routes });
  uiState.setState({ state: "home" });
  await show();
  return async () => {
    // The clock is real in these tests, so the time has to pass.
    await new Promise((resolve) => setTimeout(resolve, QUIET));
    ui.startScreen("KinetraAboutView");
  };
}

test("code that did not arrive is asked for again: at once where no other screen can be used", async () => {
  const openAbout = await start({ lost: true });
  await read(OFFLINE);
  await read(OFFLINE);
  // Home was retried by itself after both messages. A failed load of the about screen is dropped
  // instead, so each attempt needs a new request, and the third succeeds.
  for (const _time of ["first", "second"]) {
    await shown("home");
    await openAbout();
    await read(OFFLINE);
  }
  await openAbout();
  await shown("about");
});

test("a screen that fails closes, the first one is drawn anew, and each fault is reported", async () => {
  const report = vi.spyOn(globalErrors, "report").mockReturnValue();
  fault = "drawing home";
  const openAbout = await start();
  await read(UNKNOWN);
  await shown("home");

  fault = "drawing about";
  await openAbout();
  await read(UNKNOWN);
  await shown("home");

  await openAbout();
  await shown("about");
  fault = "closing about";
  await userEvent.keyboard("{Escape}");
  await read(UNKNOWN);
  await shown("home");
  expect(report.mock.calls.map(([error]) => String(error))).toEqual([
    "Error: drawing home",
    "Error: drawing about",
    "Error: closing about",
  ]);
});
