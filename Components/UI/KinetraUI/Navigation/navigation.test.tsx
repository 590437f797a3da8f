import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import type { AppImpl } from "../../../Frameworks";
import { newTestUi } from "../newTestUi";
import type { RouteTable } from "./RouteEntry";

type Parts = { app: AppImpl; label?: string; onHardwareBack?(): boolean; onExit?(): void };

class LabelPresenter {
  onHardwareBack?: () => boolean;
  constructor(private readonly parts: Parts) {
    this.onHardwareBack = parts.onHardwareBack;
  }
  onExit() {
    this.parts.onExit?.();
  }
  presentedData() {
    return { label: this.parts.label ?? "unnamed" };
  }
  viewWillUpdate() {}
  viewWillNotUpdate() {}
}

const LabelView = ({ label }: { label: string }) => (
  <View style={{ flex: 1 }}>
    <Text>{label}</Text>
  </View>
);

const later = <T,>(value: T, time = 50) =>
  new Promise<T>((resolve) => setTimeout(() => resolve(value), time));

const labelled = (analyticsId: string) => ({
  presenter: () => LabelPresenter,
  view: () => later(LabelView),
  analyticsId,
});

const routes: RouteTable = {
  KinetraHomeView: labelled("Home"),
  KinetraLoginView: labelled("Login"),
  First: labelled("First"),
  Second: labelled("Second"),
};

const QUIET = 1010;
const now = performance.now.bind(performance);
let skipped = 0;
vi.spyOn(performance, "now").mockImplementation(() => now() + skipped);
const skip = (time: number) => {
  skipped += time;
};
const screen = (label: string) => page.getByText(label, { exact: true });

async function start(platform?: "ios" | "android") {
  const phone = await newTestUi({ platform, routes });
  phone.uiState.setState({ state: "home" });
  await phone.show();
  await expect.element(screen("unnamed")).toBeVisible();
  phone.visits.length = 0;
  const open = async (routeName: string, label: string, more: Partial<Parts> = {}) => {
    skip(QUIET);
    phone.ui.startScreen(routeName, { label, ...more });
    await expect.element(screen(label)).toBeVisible();
  };
  return { ...phone, open };
}

test("the state that was published before the screens were mounted decides the first one", async () => {
  const { uiState, visits, show } = await newTestUi({ routes });
  uiState.setState({ state: "login" });
  uiState.setState({ state: "home" });
  await later(null, 100);
  await show();
  await expect.element(screen("unnamed")).toBeVisible();
  expect(visits).toEqual(["SplashScreen", "Login"]);
});

test("of several quick requests the first opens its screen, and all are counted", async () => {
  const { ui, visits } = await start();
  skip(QUIET);
  ui.startScreen("First", { label: "first" });
  ui.startScreen("Second", { label: "second" });
  skip(600);
  ui.startScreen("Second", { label: "second" });
  skip(600);
  ui.startScreen("Second", { label: "second" });
  await expect.element(screen("first")).toBeVisible();
  expect(visits).toEqual(["First", "Second", "Second", "Second"]);
  skip(QUIET);
  ui.startScreen("Second", { label: "second" });
  await expect.element(screen("second")).toBeVisible();
});

test("a flow ends at its bookmark, wherever it stands", async () => {
  const { ui, visits, open } = await start();
  const onExit = vi.fn();
  skip(QUIET);
  ui.startScreen("First", { label: "first", onExit });
  ui.pushBookmark();
  await open("Second", "second", { onExit });
  visits.length = 0;
  ui.onHomeTabChange("LatestTab");
  ui.popToBookmark();
  await expect.element(screen("first")).not.toBeInTheDocument();
  await expect.element(screen("second")).not.toBeInTheDocument();
  expect(onExit).toHaveBeenCalledTimes(2);
  expect(visits).toEqual(["LatestTab", "LatestTab"]);
});

test("a bookmark whose screen has been left changes nothing", async () => {
  const { ui, open } = await start();
  await open("First", "first");
  skip(QUIET);
  ui.startScreen("Second", { label: "second" });
  ui.pushBookmark();
  await expect.element(screen("second")).toBeVisible();
  ui.exitScreen();
  await expect.element(screen("second")).not.toBeInTheDocument();
  ui.popToBookmark();
  await later(null, 500);
  await expect.element(screen("first")).toBeVisible();
});

test("the back key asks the newest screen first and never leaves the last one", async () => {
  const { open } = await start();
  const onHardwareBack = vi.fn(() => false);
  await open("First", "first");
  await open("Second", "second", { onHardwareBack });
  await userEvent.keyboard("{Escape}");
  await expect.element(screen("first")).not.toBeInTheDocument();
  expect(onHardwareBack).toHaveBeenCalledOnce();
  await userEvent.keyboard("{Escape}");
  await expect.element(screen("unnamed")).toBeVisible();
});

test("signing out leaves a single screen", async () => {
  const { uiState, open } = await start();
  const onExit = vi.fn();
  await open("First", "first", { onExit });
  uiState.setState({ state: "login" });
  await vi.waitFor(() => expect(onExit).toHaveBeenCalledOnce());
  await expect.element(screen("unnamed")).toBeVisible();
});
