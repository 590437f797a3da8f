/*
 * Checks in a browser that a `View` can gain and lose its layout and touch handlers while it is
 * mounted. The counter inside is the witness: each click looks for the number that the clicks
 * before it have left.
 */
import { useState } from "react";
import { type LayoutChangeEvent, Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";

function Opened() {
  const [times, setTimes] = useState(0);
  return <Text onPress={() => setTimes(times + 1)}>{`Opened ${times}`}</Text>;
}

test("a view begins and ends to be measured and touched without starting its content anew", async () => {
  const onLayout = vi.fn((_event: LayoutChangeEvent) => {});
  const onResponderGrant = vi.fn();
  const show = (isWatched: boolean) => (
    <View
      style={{ padding: 10, width: 200 }}
      {...(isWatched && { onLayout, onResponderGrant, onStartShouldSetResponder: () => true })}
    >
      <Opened />
    </View>
  );
  const { rerender } = await render(show(false));
  await page.getByText("Opened 0").click();
  expect(onResponderGrant).not.toHaveBeenCalled();

  // If the view were mounted anew here, the counter would fall back to 0 and "Opened 1" would
  // never be found.
  await rerender(show(true));
  await vi.waitFor(() => expect(onLayout).toHaveBeenCalledOnce());
  expect(onLayout.mock.calls[0][0].nativeEvent.layout.width).toBe(200);
  await page.getByText("Opened 1").click();
  expect(onResponderGrant).toHaveBeenCalledOnce();

  await rerender(show(false));
  await page.getByText("Opened 2").click();
  // Still once: the third click comes after the handlers were taken away.
  expect(onResponderGrant).toHaveBeenCalledOnce();
});
