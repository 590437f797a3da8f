/*
 * Drives the presenter through its presented props, as the view would, with the place service
 * mocked. The tests cover answers that arrive out of order and the retry of both searching and
 * saving after a network failure.
 */
import { Places } from "@framework";
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { afterEach, expect, test, vi } from "vitest";
import { KinetraLocationAutocompletePresenter } from "./KinetraLocationAutocompletePresenter";

const place = (description: string) => ({ place_id: description, description });
const detailsOf = (long_name: string) => ({
  address_components: [{ long_name, short_name: long_name, types: ["locality"] }],
});

function open() {
  const exitScreenOf = vi.fn();
  const onLocationChanged = vi.fn();
  const presenter = new KinetraLocationAutocompletePresenter({
    app: newTestApp({ getUi: () => ({ exitScreenOf }) }),
    locationChangedCallback: { onLocationChanged, onLocationChangeError() {} },
  });
  // Lists the town of each record reported so far, in order.
  const towns = () => onLocationChanged.mock.calls.map(([{ municipality }]) => municipality);
  return { props: newTestView(presenter), towns, exitScreenOf };
}

// The simulated network is shared between tests, so it is switched on again.
afterEach(() => {
  vi.restoreAllMocks();
  phone.set({ network: true });
});

test("of two towns that are saved one after the other, the second counts", async () => {
  const { props, towns, exitScreenOf } = open();
  // Holds back the first answer until the test releases it.
  let answerFirst = () => {};
  vi.spyOn(Places, "getDetails")
    .mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          answerFirst = () => resolve(detailsOf("Breda"));
        }),
    )
    .mockResolvedValueOnce(detailsOf("Utrecht"));
  // Typing the second town drops the first save, though its request is still open.
  for (const town of ["Breda", "Utrecht"]) {
    props().onChangeText(town);
    props().onChoose(place(town));
    props().onConfirmSave();
  }
  // Breda's answer comes last on purpose and must not be reported.
  answerFirst();
  // The presenter reports the town before it closes the screen, so once the exit is seen the list
  // of towns is complete.
  await vi.waitFor(() => expect(exitScreenOf).toHaveBeenCalledOnce());
  expect(towns()).toEqual(["Utrecht"]);
});

test("what failed is tried again when the network returns", async () => {
  const { props, towns } = open();
  // Going off first makes the return a real change.
  const networkReturns = () => {
    phone.set({ network: false });
    phone.set({ network: true });
  };
  // The first call fails and the second succeeds, so suggestions can appear only through a retry.
  vi.spyOn(Places, "suggest")
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValueOnce([place("Breda")]);
  vi.spyOn(Places, "getDetails")
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValueOnce(detailsOf("Breda"));
  props().onChangeText("Bre");
  await vi.waitFor(() => expect(props().failureText).not.toBe(""));
  networkReturns();
  await vi.waitFor(() => expect(props().suggestions).toHaveLength(1));
  props().onChoose(props().suggestions[0]);
  props().onConfirmSave();
  // Now the save has failed, and the next return of the network must repeat that instead of the
  // search.
  await vi.waitFor(() => expect(props().failureText).not.toBe(""));
  networkReturns();
  await vi.waitFor(() => expect(towns()).toEqual(["Breda"]));
});
