/*
 * Renders the example controls of each kit file together and checks that they have names and pass
 * the axe accessibility rules.
 */
import { troublesIn } from "@tests/accessibility";
import type { Example } from "@tests/kit/Example";
import { run } from "axe-core";
import { View } from "react-native";
import { expect, test } from "vitest";
import { render } from "vitest-browser-react";

/**
 * Loaded eagerly because test.each needs the examples while the tests are being declared.
 */
const groups = import.meta.glob<{ examples: Example[] }>("@tests/kit/examples/*.tsx", {
  eager: true,
});

const CONTROLS = ["button", "link", "checkbox", "radio", "switch", "tab", "slider", "textbox", "spinbutton"];

test.each(
  Object.entries(groups).map(([path, { examples }]) => [path.replace(/^.*\//, ""), examples] as const),
)("everybody can see, reach and hear every control of %s", async (_, examples) => {
  const { container, getByRole } = await render(
    <View>
      {examples.map(({ name, element, isDark }) => (
        <View key={name} style={{ backgroundColor: isDark ? "#444444" : "#ffffff" }}>
          {element}
        </View>
      ))}
    </View>,
  );
  // An empty page would pass the checks below without testing anything.
  expect(container.innerHTML).not.toBe("");
  // The pattern matches only an empty accessible name. The markup is collected so that a failure
  // shows which control it is.
  const unnamed = CONTROLS.flatMap((role) =>
    getByRole(role, { name: /^$/ })
      .elements()
      .map((element) => element.outerHTML),
  );
  expect(unnamed).toEqual([]);
  await expect.poll(async () => troublesIn(await run(container))).toEqual([]);
});
