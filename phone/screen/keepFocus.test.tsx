/*
 * Checks where the focus goes when the element that has it is removed. One component removes a
 * card from a list, the other swaps a whole view for another and back. The tests press Enter on
 * the focused button, so that the removal hits the element in focus.
 */
import { useState } from "react";
import { Text, TextInput, TouchableOpacity, View } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";

const Button = ({ name, onPress }: { name: string; onPress?(): void }) => (
  <TouchableOpacity onPress={onPress ?? (() => {})}>
    <Text>{name}</Text>
  </TouchableOpacity>
);

const button = (name: string) => page.getByRole("button", { name });

function Cards() {
  const [cards, setCards] = useState(["First", "Second", "Third"]);
  const dismiss = (gone: string) => setCards(cards.filter((card) => card !== gone));
  return cards.map((card) => (
    <View key={card}>
      <TextInput aria-label={`About ${card}`} />
      <Button name={card} onPress={() => dismiss(card)} />
    </View>
  ));
}

test("the focus passes from a dismissed card to the next one, and after the last to one that is left", async () => {
  await render(<Cards />);
  (button("Second").element() as HTMLElement).focus();
  await userEvent.keyboard("{Enter}");
  // The text field of the third card comes first, but is passed over, since focusing it would open
  // the keyboard.
  await expect.element(button("Third")).toHaveFocus();
  await userEvent.keyboard("{Enter}");
  // Nothing follows the last card, so the first button left in the parent is taken.
  await expect.element(button("First")).toHaveFocus();
});

function Pages() {
  const [isFull, setIsFull] = useState(false);
  if (isFull) return <Button name="Close" onPress={() => setIsFull(false)} />;
  return (
    <View>
      <Button name="Back" />
      <Button name="Map" onPress={() => setIsFull(true)} />
    </View>
  );
}

test("the focus goes into a view that takes the place of another, and back to what has opened it", async () => {
  await render(<Pages />);
  (button("Map").element() as HTMLElement).focus();
  await userEvent.keyboard("{Enter}");
  await expect.element(button("Close")).toHaveFocus();
  await userEvent.keyboard("{Enter}");
  // "Back" comes first on the page, but "Map" is remembered by role and name from when it was
  // removed, and goes before it.
  await expect.element(button("Map")).toHaveFocus();
});
