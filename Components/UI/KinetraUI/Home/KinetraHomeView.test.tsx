/*
 * Renders the home view in a browser with small text pages and taps its tabs by their role. The
 * presenter is replaced by an onPageChange that agrees to each change, so the cases show what the
 * view does on its own: moving the pager, scrolling to the top and giving way to a tab that takes
 * the tap.
 */
import { createRef } from "react";
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { presenterAndView } from "../Binding/Presenter";
import { PureComponent } from "../Binding/PureComponent";
import { KinetraHomeView } from "./KinetraHomeView";
import type { HomeTabEntry, HomeTabId } from "./Tabs/HomeTabEntry";

/**
 * Shared by the pages and not reset here, so the first test counts on no earlier call.
 */
const scrollToTop = vi.fn();

class Page extends PureComponent<{ title: string }> {
  scrollToTop = scrollToTop;

  override render() {
    return <Text>{this.props.title}</Text>;
  }
}

const tab = (id: HomeTabId, name: string, onPress?: () => boolean): HomeTabEntry => ({
  id,
  name,
  tabLabel: name,
  page: presenterAndView(
    { presentedData: () => ({ title: `Page ${name}` }), viewWillUpdate() {}, viewWillNotUpdate() {} },
    Page,
  ),
  onPress,
});

async function openHome() {
  const onPageChange = vi.fn(async () => true);
  const takeTap = vi.fn(() => true);
  const home = createRef<KinetraHomeView>();
  const tabs = [tab("latest", "Latest"), tab("vantaro", "Score", takeTap), tab("me", "Manage")];
  await render(
    <View style={{ position: "absolute", inset: 0 }}>
      <KinetraHomeView ref={home} tabs={tabs} onPageChange={onPageChange} />
    </View>,
  );
  return { home: home.current!, onPageChange, takeTap };
}

const tap = (name: string) => page.getByRole("tab", { name }).click();

test("a tap opens its page, a second one leads to its top", async () => {
  const { onPageChange } = await openHome();
  await tap("Manage");
  await expect.element(page.getByText("Page Manage")).toBeInViewport();
  expect(onPageChange).toHaveBeenLastCalledWith(2);
  // During the first tap the pager was still on Latest, so enter did not scroll.
  expect(scrollToTop).not.toHaveBeenCalled();
  await tap("Manage");
  await vi.waitFor(() => expect(scrollToTop).toHaveBeenCalledExactlyOnceWith(true));
});

test("a tab that takes the tap leaves the page as it is", async () => {
  const { onPageChange, takeTap } = await openHome();
  // takeTap gives true, so press stops before it reaches onPageChange.
  await tap("Score");
  expect(takeTap).toHaveBeenCalledOnce();
  expect(onPageChange).not.toHaveBeenCalled();
  await expect.element(page.getByText("Page Latest")).toBeInViewport();
});

test("a page is found by its id; one that is not there changes nothing", async () => {
  const { home } = await openHome();
  // No tab has this id: findIndex gives -1 and goToPage returns before it touches the pager.
  await home.goToPage("insights");
  await expect.element(page.getByText("Page Latest")).toBeInViewport();
  await home.goToPage("me");
  await expect.element(page.getByText("Page Manage")).toBeInViewport();
});
