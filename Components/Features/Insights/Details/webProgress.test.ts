import type { Insight } from "@framework";
import { expect, test } from "vitest";
import { webProgressOf } from "./webProgress";

test.each([
  ["trail-running", "cumulative-distance", 14, "year"],
  ["start-stop", "number", 100, "year"],
  ["none", "steps", 100, "month"],
  ["none", "weight", -3, "year"],
  ["golf", "golf_gir", undefined, undefined],
])("the web site tells more of %s %s", (activityType, type, activityId, period) => {
  const { activity, ...rest } = webProgressOf({ activityType, type } as Insight);
  expect([activity?.activityId, rest.period]).toEqual([activityId, period]);
});
