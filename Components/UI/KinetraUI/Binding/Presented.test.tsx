/*
 * Tests `Presented` together with `PureComponent`: which views are drawn after a push, and what
 * happens when the presenter is exchanged. `Day` contains a `Title`, and both record their drawing
 * in `drawn`. `DayPresenter` lets the test push any props and writes to a log when it is bound and
 * released.
 */
import { newTestApp } from "@tests/newTestApp";
import { StyleSheet } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraLabel } from "../Controls/Labels/KinetraLabel";
import { BasePresenter } from "./BasePresenter";
import { Presented } from "./Presented";
import type { Presenter } from "./Presenter";
import { PureComponent } from "./PureComponent";

type Props = { title?: string; steps?: number; name?: string };

const styles = StyleSheet.create({ title: { fontSize: 14 }, done: { color: "green" } });
/**
 * Shared by both views, so its calls show the order of drawing, parent before child.
 */
const drawn = vi.fn();

class Title extends PureComponent<{ text?: string; style: unknown[] }> {
  override render() {
    drawn("title");
    return <KinetraLabel>{this.props.text}</KinetraLabel>;
  }
}

class Day extends PureComponent<Props> {
  override render() {
    drawn("day");
    const { title, steps = 0, name } = this.props;
    // The style list below is a new array at each drawing. With 7 steps it is still the title
    // style and false, so `Title` is left alone; with 700 the second entry becomes `done` and
    // `Title` is drawn again.
    return (
      <>
        <Title text={title} style={[styles.title, steps > 100 && styles.done]} />
        <KinetraLabel>{`${steps} steps of ${name}`}</KinetraLabel>
      </>
    );
  }
}

class DayPresenter extends BasePresenter<Props> {
  constructor(
    private readonly name: string,
    private readonly log: string[],
  ) {
    super({ app: newTestApp() });
  }
  presentedData(): Props {
    // "nobody" must not appear on the screen: the additional props are applied later and put "Jo"
    // in its place.
    return { title: this.name, steps: 0, name: "nobody" };
  }
  push(data: Props) {
    // Goes straight to the view and leaves `presentedData` as it is, so the test decides on each
    // set of props.
    this.view?.updatePresentedData(data);
  }
  protected override onBound() {
    this.log.push(`${this.name} bound`);
  }
  protected override onReleased() {
    this.log.push(`${this.name} unbound`);
  }
}

test("a push draws the views whose properties changed, and another presenter takes over the view", async () => {
  const log: string[] = [];
  const [monday, tuesday] = ["Monday", "Tuesday"].map((name) => new DayPresenter(name, log));
  const view = (presenter: Presenter) => (
    <Presented presenter={presenter} presentedComponent={Day} additionalProps={{ name: "Jo" }} />
  );
  const { rerender, unmount } = await render(view(monday));
  await expect.element(page.getByText("0 steps of Jo")).toBeVisible();

  // Forgets the first drawing, so the lists below hold just what the pushes cause.
  drawn.mockClear();
  monday.push({ title: "Monday", steps: 7 });
  await expect.element(page.getByText("7 steps of Jo")).toBeVisible();
  // A new object with equal fields: `Day` must not be drawn for it.
  monday.push({ title: "Monday", steps: 7 });
  expect(drawn.mock.calls.flat()).toEqual(["day"]);
  monday.push({ title: "Monday", steps: 700 });
  await expect.element(page.getByText("700 steps of Jo")).toBeVisible();
  // The first "day" is from the push of 7. The push of 700 adds "day" and, because of the changed
  // style, "title".
  expect(drawn.mock.calls.flat()).toEqual(["day", "day", "title"]);

  // Same place and same view class, so React keeps the mounted `Presented` and updates it with the
  // other presenter.
  await rerender(view(tuesday));
  await expect.element(page.getByText("Tuesday")).toBeVisible();
  // A push replaces the former props as a whole, so a title that is undefined, or left out as in
  // the next push, must not bring "Tuesday" back.
  tuesday.push({ title: undefined, steps: 0 });
  tuesday.push({ steps: 0 });
  await expect.element(page.getByText("Tuesday")).not.toBeInTheDocument();
  await unmount();
  // The old presenter is released before the new one is bound, and each is released once.
  expect(log).toEqual(["Monday bound", "Monday unbound", "Tuesday bound", "Tuesday unbound"]);
});
