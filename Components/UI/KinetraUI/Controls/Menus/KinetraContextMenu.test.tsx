/*
 * The tests drive the context menu in a browser and watch what its owner hears: one index, or -1,
 * after the menu has left the document. They also check the pause that guards against a double
 * tap, and that an open menu moves with its card. Most checks poll, because opening and closing
 * pass through animations, timers and frames.
 */
import { pictures } from "@ui/Pictures/pictures";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraContextMenu } from "./KinetraContextMenu";

test("the chosen position, or -1, is reported once, when the menu has gone", async () => {
  const reports: [number, boolean][] = [];
  const items = ["EDIT", "DELETE"].map((text) => ({ text, icon: pictures.pencil }));
  // Pairs the index with whether an entry is still in the document at that moment, so false shows
  // that the callback came after the menu was removed.
  const report = (id: number) => reports.push([id, page.getByText("DELETE").query() !== null]);
  await render(
    <KinetraContextMenu
      items={items}
      onItemSelected={report}
      style={{ position: "absolute", top: 0, right: 0 }}
    />,
  );

  const button = page.getByRole("button");
  await button.click();
  await page.getByText("DELETE").click();
  // Sent right after the choice, this Escape must not add a second report.
  await userEvent.keyboard("{Escape}");
  await expect.poll(() => reports.length).toBe(1);
  await button.click();
  await expect.element(page.getByText("EDIT")).toBeVisible();
  await userEvent.keyboard("{Escape}");
  await expect
    .poll(() => reports)
    .toEqual([
      [1, false],
      [-1, false],
    ]);
});

test("a double tap opens the menu and chooses nothing", async () => {
  const report = vi.fn();
  await render(
    <KinetraContextMenu
      items={[{ text: "DISMISS", icon: pictures.pencil }]}
      onItemSelected={report}
      style={{ position: "absolute", top: 0, right: 0 }}
    />,
  );
  const button = page.getByRole("button").element() as HTMLElement;
  const { left, bottom } = button.getBoundingClientRect();
  // Clicks whatever lies at the button's lower left corner at that moment: first the button, then
  // what the open menu has put over it.
  const tap = () => (document.elementFromPoint(left + 4, bottom - 4) as HTMLElement).click();
  const entry = page.getByText("DISMISS");
  // With setTimeout held, the second tap falls within the pause of 300 ms however slowly the test
  // runs; advancing by 400 then ends the pause.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  tap();
  await expect.element(entry).toBeInTheDocument();
  tap();
  vi.advanceTimersByTime(400);
  vi.useRealTimers();
  await entry.click();
  await expect.poll(() => report.mock.calls).toEqual([[0]]);
});

test("an open menu goes along when its card moves, and stays closed afterwards", async () => {
  const menu = (
    <KinetraContextMenu items={[{ text: "DISMISS", icon: pictures.pencil }]} onItemSelected={() => {}} />
  );
  const at = (top: number) => <View style={{ position: "absolute", right: 0, top }}>{menu}</View>;
  const { rerender } = await render(at(0));
  await page.getByRole("button").click();
  const entry = page.getByText("DISMISS");
  await expect.element(entry).toBeVisible();
  const top = () => Math.round(entry.element().getBoundingClientRect().top);
  // The menu grows out of its top right corner, so the top of an entry keeps moving until the
  // scale is 1.
  await expect.element(page.getByRole("menu")).toHaveStyle({ transform: "scale(1)" });
  const before = top();
  await rerender(at(90));
  await expect.poll(top).toBe(before + 90);
  await userEvent.keyboard("{Escape}");
  await expect.element(entry).not.toBeInTheDocument();
  // Leaves time for several frames, in which a measuring loop that outlived the close would bring
  // the menu back.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(entry).not.toBeInTheDocument();
});
