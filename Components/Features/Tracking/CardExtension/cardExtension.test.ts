/*
 * Plays the footer through its props, as a user would, against a fake service that records what is
 * sent. The age of the last weighing decides which path is taken: yesterday's leads to logging a
 * weight, today's to setting a target.
 */
import { dayjs, type GoalEditRecord } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test, vi } from "vitest";
import { CardExtensionPresenter } from "./CardExtensionPresenter";

/**
 * Pass null for a service that succeeds, or an error for one that fails. The same value serves
 * both ways of reporting: the result of logWeight and the connector's state.
 */
function newFooter(failure: unknown, timeLastChanged = dayjs()) {
  // Weights arrive here as numbers and targets as whole records, in the order in which they were
  // sent.
  const sent: (number | GoalEditRecord)[] = [];
  const logged = vi.fn();
  const app = newTestApp({
    getUserManager: () => ({
      async logWeight(kilograms: number) {
        sent.push(kilograms);
        // A failure is returned, not thrown; the presenter looks at the result.
        return failure as undefined;
      },
    }),
    getWebConnector: () => ({
      // Keeps the presenter from starting its delayed sync, which would outlast the test.
      getStatus: () => "loggedOut",
      getState: () => ({ editGoalState: { status: "idle", error: failure } }) as never,
      editGoals: async (goals: GoalEditRecord[]) => void sent.push(...goals),
    }),
  });
  const data = {
    value: 80.3,
    type: "weight" as const,
    achieved: false,
    doingWell: true,
    newGoal: true,
    timeLastChanged,
  };
  const presenter = new CardExtensionPresenter({ app, data, valueLogged: logged });
  return { props: newTestView(presenter), sent, logged };
}

test("a weight is sent and told to the card; one that fails stands in the field again", async () => {
  // With newGoal set, a weighing from today would bring up the target instead.
  const yesterday = dayjs().subtract(1, "day");
  const { props, sent, logged } = newFooter(null, yesterday);
  props().onFooterPressed();
  expect(props()).toMatchObject({ editMode: true, editNumber: 80.3, footerText: "Enter today's weight" });
  props().onEditValueChanged(79.5);
  props().onEditValueSubmitted();
  await vi.waitFor(() => expect(props().footerText).toBe("Nice. Weigh in again next week"));
  expect([sent, logged.mock.calls]).toEqual([[79.5], [[79.5]]]);

  const offline = newFooter(new Error("offline"), yesterday);
  offline.props().onFooterPressed();
  offline.props().onEditValueChanged(79.5);
  offline.props().onEditValueSubmitted();
  await vi.waitFor(() => expect(offline.props().footerText).toMatch("Try again later"));
  // The first press dismisses the error, the second opens the field, which now holds 79.5 and not
  // the card's 80.3.
  offline.props().onFooterPressed();
  offline.props().onFooterPressed();
  expect(offline.props().editNumber).toBe(79.5);
  expect(offline.logged).not.toHaveBeenCalled();
});

test("whoever has weighed in today is asked for a target", async () => {
  const { props, sent, logged } = newFooter(null);
  expect(props().footerText).toBe("Tap here to set goal");
  props().onFooterPressed();
  // The proposal is the current weight less two: 80.3 - 2 = 78.3.
  expect(props().editNumber).toBe(78.3);
  // Nothing was typed: the proposal itself counts as entered.
  props().onEditValueSubmitted();
  // Already true while the target is being saved. The record has been handed over by then, since
  // submit reaches editGoals before its first pause.
  await vi.waitFor(() => expect(props().editMode).toBe(false));
  expect(sent).toMatchObject([{ type: "weight", active: true, targets: [{ value: "78.3" }] }]);
  expect(logged).not.toHaveBeenCalled();
});
