import type { Example } from "@tests/kit/Example";
import { View } from "react-native";
import { expect, test } from "vitest";
import { render } from "vitest-browser-react";

const groups = import.meta.glob<{ examples: Example[] }>("@tests/kit/examples/*.tsx", {
  eager: true,
});

const CONTROLS = ["button", "link", "checkbox", "radio", "switch", "tab", "slider", "textbox", "spinbutton"];

test.each(
  Object.entries(groups).map(([path, { examples }]) => [path.replace(/^.*\//, ""), examples] as const),
)("a screen reader has a name for every control of %s", async (_, examples) => {
  const { container, getByRole } = await render(
    <View>
      {examples.map(({ name, element }) => (
        <View key={name}>{element}</View>
      ))}
    </View>,
  );
  expect(container.textContent).not.toBe("");
  const unnamed = CONTROLS.flatMap((role) =>
    getByRole(role, { name: /^$/ })
      .elements()
      .map((element) => element.outerHTML),
  );
  expect(unnamed).toEqual([]);
});
