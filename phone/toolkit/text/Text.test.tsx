/*
 * Checks what the browser makes of texts and fields: where a cut text ends, how bold substituted
 * letters are, and whether updates and focus survive what the browser does by itself. Each test
 * renders its own content and shares nothing with the others.
 */
import { Text, TextInput, View } from "react-native";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";

test.each(["head", "middle"] as const)(
  "a text that is cut at its %s shows its end",
  async (ellipsizeMode) => {
    const { container } = await render(
      <View style={{ width: 120 }}>
        <Text numberOfLines={1} ellipsizeMode={ellipsizeMode}>
          A text that has no room here, but an end
        </Text>
      </View>,
    );
    // The walker goes through the text nodes in document order, so the range ends up around the
    // last one. In "middle" mode that is the separate part with the last 10 characters, "but an
    // end".
    const texts = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
    const end = document.createRange();
    while (texts.nextNode()) end.selectNodeContents(texts.currentNode);
    expect(end.toString()).toMatch(/an end$/);
    const { right } = end.getBoundingClientRect();
    // The box is 120 pixels wide, and the half pixel allows for rounding.
    expect(right).toBeLessThanOrEqual(container.getBoundingClientRect().left + 120.5);
  },
);

test("letters that a font lacks are as bold as the font", async () => {
  const { getByText } = await render(
    <Text style={{ fontFamily: "Gotham-BoldItalic" }}>
      設定<Text>自動</Text>
      <Text style={{ fontFamily: "Gotham-Light" }}>一時停止</Text>
    </Text>,
  );
  const weightOf = (text: string) => getComputedStyle(getByText(text, { exact: true }).element()).fontWeight;
  // "Gotham-BoldItalic" is stripped to "Bold", which gives 700. The first inner text names no font
  // and inherits that, while the second sets its own 300.
  expect([weightOf("自動"), weightOf("一時停止")]).toEqual(["700", "300"]);
});

test("a figure still changes after the browser has translated the page", async () => {
  const draw = (value: string) => (
    <Text>
      {value} <Text>bpm</Text>
    </Text>
  );
  const { container, rerender } = await render(draw("83"));
  const texts = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    // Copies take the place of the text nodes, as after a translation, so React is left with nodes
    // that are no longer in the page.
    const translated = texts.currentNode.cloneNode();
    (texts.currentNode as ChildNode).replaceWith(translated);
    // The walker must go on from the copy. The old node has no neighbours any more, and the loop
    // would end after the first text.
    texts.currentNode = translated;
  }
  await rerender(draw("139"));
  expect(container.textContent).toBe("139 bpm");
});

test("a field that keeps the focus while the user looks at another app tells of no loss", async () => {
  const onBlur = vi.fn();
  const { getByRole } = await render(<TextInput onBlur={onBlur} />);
  const field = getByRole("textbox").element() as HTMLElement;
  field.focus();
  // Only the event is sent. The field is still `document.activeElement`, by which the handler
  // tells this from a real loss.
  field.dispatchEvent(new FocusEvent("focusout", { bubbles: true }));
  expect(onBlur).not.toHaveBeenCalled();
  field.blur();
  expect(onBlur).toHaveBeenCalledOnce();
});
