/*
 * Checks the order and number of deliveries where observers act back on what they observe: by
 * changing the state, failing, closing or extending during a delivery. The sources deliver
 * synchronously, so the expectations can follow directly without waiting.
 */
import { expect, test, vi } from "vitest";
import { newCollectionQuery } from "./CollectionQuery";
import { newCollectionQueryable } from "./CollectionQueryable";
import { newCombinedCollectionQuery, newExtendableCollectionQuery } from "./CombinedQuery";
import { newQueryable } from "./Queryable";
import { newQueryCache } from "./QueryCache";

/**
 * A query that delivers the given list as soon as it is observed.
 */
const listOf = (...list: string[]) =>
  newCollectionQuery(
    newCollectionQueryable<string>((observer) => observer.changed(list)),
    {},
    {},
  );

test("a change made by an observer reaches nobody before the change that it answers", () => {
  const counter = newQueryable({ count: 0, other: 1 }, "counter");
  const seen: number[] = [];
  // This observer is told of 1 first and answers with 2. The nested `setState` must hand the
  // pending 1 to the second observer before it delivers 2, otherwise that one would see 2 before
  // 1.
  counter.query().observe({ changed: ({ count }) => count === 1 && counter.setState({ count: 2 }) });
  counter.query().observe({ changed: ({ count }) => void seen.push(count) });
  counter.setState({ count: 1 });
  expect(seen).toEqual([0, 1, 2]);
  expect(counter.getState()).toEqual({ count: 2, other: 1 });
});

test("an observer that fails neither stops the others nor whoever changed the state; its error is raised", () => {
  // The error is rethrown in a microtask, which would fail the test run. The replacement runs the
  // callback at once and checks that it throws.
  const raised = vi.spyOn(globalThis, "queueMicrotask").mockImplementation((raise) => {
    expect(raise).toThrow("broken");
  });
  const counter = newQueryable({ count: 0 }, "counter");
  const seen: number[] = [];
  counter.query().observe({
    changed({ count }) {
      if (count) throw new Error("broken");
    },
  });
  counter.query().observe({ changed: ({ count }) => void seen.push(count) });
  counter.setState({ count: 1 });
  expect(seen).toEqual([0, 1]);
  expect(raised).toHaveBeenCalledOnce();
  raised.mockRestore();
});

test("a combined query that is closed by its first result stays closed", () => {
  const seen: string[][] = [];
  // Closing on the first result happens before the second query is added, so "b" must not show up.
  const query = newCombinedCollectionQuery([listOf("a"), listOf("b")], (lists) => lists.flat());
  query.observe({
    changed(list) {
      seen.push(list);
      query.close();
    },
  });
  expect(seen).toEqual([["a"]]);
});

test("a query that is extended while it opens holds each part once, in order, also when it opens again", () => {
  // `listOf` serves as the querier: the option "b" opens a query that delivers the list with "b".
  const query = newExtendableCollectionQuery(listOf, String, (list: string[]) => list.join(), "a" as string);
  const seen: string[] = [];
  const observer = {
    changed(text: string) {
      seen.push(text);
      if (text === "a") query.extend("b");
    },
  };
  query.observe(observer);
  query.extend("c");
  // "b" is added from within the delivery of "a", and "c" after opening has finished.
  expect(seen).toEqual(["a", "a,b", "a,b,c"]);
  query.close();
  // This observer extends nothing, so all three parts must come from what the query remembers.
  query.observe({ changed: (text) => void seen.push(text) });
  expect(seen.at(-1)).toBe("a,b,c");
});

test("a missing document is fetched once for all who wait for it", () => {
  const stored = new Map<string, string[]>([["a", ["first"]]]);
  const source = newCollectionQueryable<string, { key: string }>((observer, { key }) =>
    observer.changed(stored.get(key) ?? []),
  );
  const syncAction = vi.fn();
  const cache = newQueryCache({ querier: (key) => newCollectionQuery(source, { key }, {}), syncAction });
  const seen: string[][] = [];
  // "a" is stored and needs no fetch. The first observer of "b" gets an empty list and starts the
  // fetch; the second gets the kept empty list and starts none.
  for (const item of ["a", "b", "b"])
    newCollectionQuery(cache, { item }, {}).observe({ changed: (list) => void seen.push(list) });
  expect(syncAction.mock.calls).toEqual([["b"]]);
  stored.set("b", ["second"]);
  source.notify();
  // The source has one registration for "b", and the cache passes its new list on to both
  // observers.
  expect(seen.slice(-2)).toEqual([["second"], ["second"]]);
});
