/*
 * Runs patterns through `selectFrom` on an array and through a collection filled with the same
 * rides, and expects the same ids in the same order from both. `beforeAll` stores the rides once
 * and the tests only read them, so they share one table. What only the database can answer, such
 * as `largest`, has tests of its own at the end.
 */
import type { QueryOptions } from "@framework/Queries/CollectionQuery";
import { beforeAll, expect, test } from "vitest";
import { openDatabase } from "#phone/database";
import type { CollectionSchema } from "../schemas";
import { type QueryPattern, selectFrom, where } from "./patterns";
import { newStoreCollection } from "./StoreCollectionImpl";

type Ride = { id: number; sport?: number | null; start: string };

/**
 * Ride 4 has a null sport and ride 5 has none; neither may match a condition on sport, not even
 * `notIn`. Sport 10 follows 5 as a number but would come before it as a text.
 */
const RIDES: Ride[] = [
  { id: 1, sport: 0, start: "2017-04-01T08:00:00+01:00" },
  { id: 2, sport: 5, start: "2017-04-02T08:00:00+01:00" },
  { id: 3, sport: 10, start: "2017-04-03T08:00:00+01:00" },
  { id: 4, sport: null, start: `it's "quoted"` },
  { id: 5, start: "" },
];

const schema: CollectionSchema<Ride> = {
  name: "rides",
  keyFunction: ({ id }) => id,
  indexable: { sport: "integer", start: "varchar" },
  indexFunction: ({ sport, start }) => ({ sport: sport ?? null, start }),
};

const database = openDatabase("patterns");
const collection = newStoreCollection(
  () => database,
  schema,
  async (work) => work(),
);

beforeAll(() => collection.sync(RIDES));

function queryStored(pattern: QueryPattern, options: QueryOptions) {
  // The first result settles the promise; later ones have no effect.
  return new Promise<Ride[]>((changed) => collection.queryCollection(pattern, options).observe({ changed }));
}

const ids = (rides: Ride[]) => rides.map(({ id }) => id);

test.each<[string, QueryPattern, number[], QueryOptions?]>([
  ["everything", {}, [1, 2, 3, 4, 5]],
  ["no condition", { whereOptions: [] }, [1, 2, 3, 4, 5]],
  ["equality", { sport: 5 }, [2]],
  ["two equalities", { sport: 5, start: "" }, []],
  ["zero is a value", { sport: 0 }, [1]],
  ["a text with quotes", { start: `it's "quoted"` }, [4]],
  ["between holds both bounds", { whereOptions: [where("sport", "between", [0, 5])] }, [1, 2]],
  [
    "between texts",
    { whereOptions: [where("start", "between", ["2017-04-02", "2017-04-03T08:00:00+01:00"])] },
    [2, 3],
  ],
  ["lt leaves out what has no value", { whereOptions: [where("sport", "lt", [5])] }, [1]],
  ["lte", { whereOptions: [where("sport", "lte", [5])] }, [1, 2]],
  ["gt compares numbers as numbers", { whereOptions: [where("sport", "gt", [5])] }, [3]],
  ["gte", { whereOptions: [where("sport", "gte", [5])] }, [2, 3]],
  ["in", { whereOptions: [where("sport", "in", [0, 10, 77])] }, [1, 3]],
  ["in an empty list", { whereOptions: [where("sport", "in", [])] }, []],
  ["notIn", { whereOptions: [where("sport", "notIn", [0, 10])] }, [2]],
  ["notIn an empty list", { whereOptions: [where("sport", "notIn", [])] }, [1, 2, 3]],
  [
    "two conditions on one column",
    { whereOptions: [where("sport", "in", [0, 5, 10]), where("sport", "notIn", [5])] },
    [1, 3],
  ],
  ["latest first", { whereOptions: [where("sport", "gte", [0])] }, [3, 2, 1], sorted("start", true)],
  ["no value sorts lowest", {}, [4, 5, 1, 2, 3], sorted("sport")],
])("%s: table and memory agree", async (_name, pattern, expected, options = {}) => {
  expect(ids(selectFrom(RIDES, pattern, options))).toEqual(expected);
  expect(ids(await queryStored(pattern, options))).toEqual(expected);
});

/**
 * A function declaration, because the table of cases above calls it before this line is reached.
 */
function sorted(attribute: string, desc = false): QueryOptions {
  return { sortBy: { attribute, desc } };
}

test("a table also answers for its keys and for its largest value", async () => {
  // Sport 10 is the largest, so the sub-query finds ride 3. In memory the same pattern would
  // throw.
  const latest = collection.generateQuery((table) => table.largest("sport"));
  expect(ids(await queryStored({ key: 2 }, {}))).toEqual([2]);
  expect(ids(await queryStored({ whereOptions: [where("sport", "in", [latest])] }, {}))).toEqual([3]);
});

test("an unknown column is an error, not an empty result", async () => {
  // The value equals the misspelt name. If the database took the quoted name as a text, the
  // condition would hold for all rides and nothing would throw.
  const observed = collection.addQueryObserverAsync({ changed() {} }, { sprot: "sprot" }, {});
  await expect(observed).rejects.toThrow("no such column");
});
