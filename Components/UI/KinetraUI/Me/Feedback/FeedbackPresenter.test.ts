/*
 * Runs the feedback presenter against a fake app, with uploads that stay open until the test
 * answers them. This makes it possible to look at the screen between a send and its result, and to
 * let a result arrive after the time-out. Fake timers drive the presenter's pauses, so each test
 * moves the clock itself, and openForm returns the handles for typing, sending, answering and
 * reading the status.
 */
import { type FeedbackFile, newQueryable, REQUEST_FAILED_FAILURE } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { files } from "#phone/files";
import { FeedbackPresenter } from "./FeedbackPresenter";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Lets pending promise callbacks run. It also moves the clock by 1 ms, which carries the waits of
 * exactly 30,000 and 3,000 ms below just past their limits.
 */
const settle = () => vi.advanceTimersByTimeAsync(1);

/** Uploads are answered one by one, when the test says so. */
async function openForm({ isLogAllowed = true, incidentType = "problem" } = {}) {
  const user = newQueryable({ loginId: "robin@example.com" }, "user");
  const uploads: { sent: FeedbackFile[]; answer(failure?: object): Promise<unknown> }[] = [];
  const sendFeedback = (sent: FeedbackFile[]) =>
    new Promise<void>((resolve, reject) => {
      // With a failure the upload is rejected, without one it succeeds; either way the presenter
      // has reacted by the time the returned promise resolves.
      const answer = (failure?: object) => {
        if (failure) reject(failure);
        else resolve();
        return settle();
      };
      uploads.push({ sent, answer });
    });
  const makeIncident = vi.fn(async (..._: unknown[]) => {});
  const app = newTestApp({
    getUserManager: () => ({ query: () => user.query(), self() {} }) as never,
    getPermissionManager: () =>
      ({
        checkWriteExternalStoragePermission: async () => isLogAllowed,
        // A request for the permission is refused even where the check allows it.
        checkAndRequestWriteExternalStoragePermission: async () => false,
      }) as never,
    getWebConnector: () => ({ sendFeedback, makeIncident }) as never,
    getAnalytics: () => ({ trackEventDetails() {} }),
  });
  const presenter = new FeedbackPresenter({ app, incidentType });
  const props = newTestView(presenter);
  await settle();
  // Without an argument the text stays as it is. Sending is called twice to imitate a double tap;
  // the second call must find the status "sending" and do nothing.
  const send = async (text?: string) => {
    if (text !== undefined) props().onChangeFeedbackText(text);
    props().onSendFeedback();
    props().onSendFeedback();
    await settle();
  };
  return { app, presenter, props, send, uploads, makeIncident, status: () => props().uploadStatus };
}

/**
 * Takes the digit that tells the files apart from their names. As the first test shows, "1" is the
 * text, "0" the log and "2" the address.
 */
const kindsOf = (sent: FeedbackFile[]) => sent.map(({ fileName }) => /_00AB000(\d)_/.exec(fileName)?.[1]);

test("text, log and address are sent once, with a ticket whose number the user gets; then comes an empty form", async () => {
  const { props, send, uploads, makeIncident, status } = await openForm();
  await send("It stops");
  expect(uploads.map(({ sent }) => kindsOf(sent))).toEqual([["1", "0", "2"]]);
  const [text, , email] = uploads[0].sent;
  expect([await files.readText(text.filePath), await files.readText(email.filePath)]).toEqual([
    "It stops",
    "robin@example.com",
  ]);
  await uploads[0].answer();
  // Skips the first argument of the first call, takes the second as the reference and gathers the
  // rest for the comparison.
  const [[, reference, ...ticket]] = makeIncident.mock.calls;
  expect(ticket).toEqual(["problem", "It stops", "", "00.00.00"]);
  expect(props().successMessage).toContain(`Your reference number is ${reference}.`);

  await vi.advanceTimersByTimeAsync(3000);
  expect(status()).toBe("send again");
  props().onSendAgainPressed();
  await send();
  // The emptied form sends log and address but no text file, and the count below shows that no
  // second ticket is made for it.
  expect(kindsOf(uploads[1].sent)).toEqual(["0", "2"]);
  await uploads[1].answer();
  expect(makeIncident).toHaveBeenCalledOnce();
});

test("without a text, the log or the address there is nothing to send; a refused log stays off", async () => {
  const { props, send, uploads, status } = await openForm({ isLogAllowed: false });
  // Switching the log on asks for the permission, which is refused, so the box goes off again.
  props().onIncludeLogToggled();
  await settle();
  expect(props().includeLogs).toBe(false);
  props().onIncludeEmailToggled();
  await send();
  expect([uploads, status()]).toEqual([[], "ready"]);
});

test("a failed send says so for three seconds, also after a time-out, and keeps the text", async () => {
  const { send, uploads, status } = await openForm();
  await send("It stops");
  await uploads[0].answer(REQUEST_FAILED_FAILURE);
  expect(status()).toBe("failure");
  await vi.advanceTimersByTimeAsync(3000);
  // Sends without typing again, so the "1" in the second upload proves that the text survived the
  // failure.
  await send();
  expect(kindsOf(uploads[1].sent)).toContain("1");
  // The second upload is never answered; the time-out alone brings the failure.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(status()).toBe("failure");
  await vi.advanceTimersByTimeAsync(3000);
  expect(status()).toBe("ready");
});

test("who has left meanwhile is told that nothing was sent, and finds the text in the next form", async () => {
  const { app, presenter, send, uploads } = await openForm();
  const textOfNextForm = () =>
    new FeedbackPresenter({ app, incidentType: "problem" }).presentedData().feedbackText;
  await send("It stops");
  presenter.viewWillNotUpdate();
  // While the upload is open the text counts as sent, so a new form starts empty.
  expect(textOfNextForm()).toBe("");
  await uploads[0].answer(REQUEST_FAILED_FAILURE);
  const { shown } = Alert as unknown as { shown: { title: string; message: string }[] };
  expect(shown).toMatchObject([{ title: "Feedback", message: expect.stringContaining("try again") }]);
  expect(textOfNextForm()).toBe("It stops");
});

test.each([
  ["the same text is known to have arrived", async () => {}, "success"],
  ["a text changed since then stays", async (form) => form.props().onChangeFeedbackText("New"), "ready"],
  ["a second send goes on", (form) => form.send(), "sending"],
] as [string, (form: Awaited<ReturnType<typeof openForm>>) => Promise<void>, string][])(
  "after a late success %s",
  async (_name, act, expected) => {
    const form = await openForm();
    await form.send("It stops");
    // 30,000 ms until the time-out plus 3,000 ms of failure message: the form is ready again while
    // the first upload is still open.
    await vi.advanceTimersByTimeAsync(33_000);
    await act(form);
    await form.uploads[0].answer();
    expect(form.status()).toBe(expected);
  },
);
