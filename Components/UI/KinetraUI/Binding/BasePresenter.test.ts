/*
 * Tests that a presenter follows its queries just while it has a view, and that it refuses to be
 * made without the app. `StepsPresenter` opens a query on binding and passes each result on to the
 * view. The same test runs with a ready query and with a promise of one.
 */
import { type AppImpl, newQueryable, type Query } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test, vi } from "vitest";
import { BasePresenter } from "./BasePresenter";

type Steps = { steps: number };
const today = newQueryable<Steps>({ steps: 5 }, "today");

class StepsPresenter extends BasePresenter<Steps> {
  static override readonly missingApp = "StepsPresenter: app parameter is required";
  /**
   * Differs from the 5 of the query, so a result that has arrived can be told from the initial
   * data.
   */
  private data: Steps = { steps: 0 };
  constructor(
    private readonly newQuery: () => Query<Steps> | Promise<Query<Steps>>,
    app = newTestApp(),
  ) {
    super({ app });
  }
  presentedData() {
    return this.data;
  }
  protected override onBound() {
    // Opened anew at each binding, since releasing the view closes the query.
    this.queries.follow(this.newQuery(), (data) => {
      this.data = data;
      this.present();
    });
  }
}

test.each([
  ["a query", () => today.query()],
  ["a query that is still to come", async () => today.query()],
])("%s is followed while there is a view, and by one view only", async (_, newQuery) => {
  const presenter = new StepsPresenter(newQuery);
  const [first, second] = [1, 2].map(() => ({
    updatePresentedData: vi.fn(),
    getPresentedComponent: vi.fn(),
  }));
  presenter.viewWillUpdate(first);
  // Released before a promised query can resolve, so that one must not be opened later.
  presenter.viewWillNotUpdate();
  // A ready query may have reached the first view already; what counts is that nothing comes from
  // here on.
  first.updatePresentedData.mockClear();

  presenter.viewWillUpdate(second);
  // Exactly one call: had the query of the first binding been kept, 5 would arrive twice.
  await vi.waitFor(() => expect(second.updatePresentedData.mock.calls).toEqual([[{ steps: 5 }]]));
  today.setState({ steps: 6 });
  expect(second.updatePresentedData.mock.calls).toEqual([[{ steps: 5 }], [{ steps: 6 }]]);

  presenter.viewWillNotUpdate();
  // Without a view the presenter must keep its 6. This also puts the shared query back to 5, with
  // which the next run of the test begins.
  today.setState({ steps: 5 });
  expect(presenter.presentedData()).toEqual({ steps: 6 });
  expect(first.updatePresentedData).not.toHaveBeenCalled();
});

test("a presenter that is made without the app names itself", () => {
  // Null and not undefined, because undefined would be replaced by the default test app and no
  // error would come.
  const missing = null as unknown as AppImpl;
  expect(() => new StepsPresenter(() => today.query(), missing)).toThrow("StepsPresenter: app parameter");
});
