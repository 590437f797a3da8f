/*
 * Checks how a resolver chooses among features, which are plain objects with just the hooks a test
 * needs.
 */
import type { FeedDocument } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test, vi } from "vitest";
import type { FeatureComponent } from "./FeatureComponent";
import { newKinetraResolver } from "./KinetraResolver";

const document = { type: "trail" } as FeedDocument;

function resolverOver(...features: Partial<FeatureComponent>[]) {
  return newKinetraResolver({ app: newTestApp({ getFeatures: () => features }) });
}

test("the first feature with an answer wins, and 0 is one", () => {
  const last = vi.fn(() => 80);
  // The first has no such hook and the second answers null, so both are passed over. The third
  // ends the search.
  const resolver = resolverOver(
    {},
    { getLineHeight: () => null },
    { getLineHeight: () => 0 },
    { getLineHeight: last },
  );
  expect(resolver.resolveGetLineHeight(document)).toBe(0);
  expect(last).not.toHaveBeenCalled();
  expect(resolver.resolveManageGoalPage()).toBeUndefined();
});

test("one feature opens a document, one starts pairing", () => {
  // The same hooks are registered twice, so asking one feature too many would show as a second
  // call.
  const hooks = { openDetailsPage: vi.fn(() => true), startPairingFlow: vi.fn() };
  // The false of the first feature lets the search go on, the true of the second ends it.
  const resolver = resolverOver({ openDetailsPage: () => false }, hooks, hooks);
  resolver.resolveOpenDetailsPage(document);
  resolver.resolveStartPairingFlow();
  expect(hooks.openDetailsPage).toHaveBeenCalledOnce();
  expect(hooks.startPairingFlow).toHaveBeenCalledOnce();
});
