/*
 * Renders the footer's view in a real browser with its field open and checks that a typed number
 * reaches the change handler as a number.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { CardExtensionView } from "./CardExtensionView";

test("a weight can be typed on the card", async () => {
  const onEditValueChanged = vi.fn();
  await render(
    <CardExtensionView
      editMode
      footerText="Weight"
      showFooterSpinner={false}
      onFooterPressed={() => {}}
      editNumber={72}
      editUnit="kg"
      editMinValue={20}
      editMaxValue={200}
      editStep={0.1}
      editValueFormatter={String}
      onEditValueChanged={onEditValueChanged}
      onEditValueSubmitted={() => {}}
      editActionText="Done"
      disableLogging={false}
    />,
  );
  // The field is found by the footer's text, which the view also sets as its accessible name.
  await userEvent.fill(page.getByRole("textbox", { name: "Weight" }), "73.5");
  // The input passes a second argument, which the presenter's handler ignores.
  expect(onEditValueChanged).toHaveBeenLastCalledWith(73.5, true);
});
