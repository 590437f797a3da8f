import type { QueryOptions } from "@framework/Queries/CollectionQuery";
import type { SqlValue } from "#phone/database";

type ColumnValue = string | number;
/** The largest value of a column, looked up when the query runs. */
export type SubQuery = { table: string; largest: string };
type WhereValue = ColumnValue | SubQuery;
type WhereOperator = "between" | "lt" | "gt" | "lte" | "gte" | "in" | "notIn";
export type WhereOption = { column: string; operator: WhereOperator; values: WhereValue[] };

/** Conditions that must all be true, or columns with their required values. */
export type QueryPattern = { whereOptions: WhereOption[] } | Record<string, ColumnValue>;

export const where = (column: string, operator: WhereOperator, values: WhereValue[]): WhereOption => ({
  column,
  operator,
  values,
});

type Test = (value: ColumnValue) => boolean;

/** An operator, as SQL for the database and as a function for lists in memory. */
type Rule = {
  sql(column: string, values: WhereValue[]): string;
  params(values: WhereValue[]): SqlValue[];
  test(values: WhereValue[]): Test;
};

export const quoted = (name: string) => `"${name.replaceAll('"', '""')}"`;

const isSubQuery = (value: WhereValue): value is SubQuery => typeof value === "object";
const plainValues = (values: WhereValue[]) => values.filter((value) => !isSubQuery(value)) as ColumnValue[];

const comparison = (sign: string, holds: (value: ColumnValue, bound: ColumnValue) => boolean): Rule => ({
  sql: (column) => `${column} ${sign} ?`,
  params: plainValues,
  test(values) {
    const [bound] = plainValues(values);
    return (value) => holds(value, bound);
  },
});

/** The whole list is one parameter, because a statement can have only a limited number. */
const listed = (values: WhereValue[]) =>
  [
    "select value from json_each(?)",
    ...values
      .filter(isSubQuery)
      .map(({ table, largest }) => `select max(${quoted(largest)}) from ${quoted(table)}`),
  ].join(" union all ");

const listParams = (values: WhereValue[]) => [JSON.stringify(plainValues(values))];

function isListed(values: WhereValue[]): Test {
  if (values.some(isSubQuery)) throw new Error("A collection in memory cannot look up a sub-query.");
  const list = new Set(values);
  return (value) => list.has(value);
}

const RULES: Record<WhereOperator, Rule> = {
  between: {
    sql: (column) => `${column} between ? and ?`,
    params: plainValues,
    test(values) {
      const [low, high] = plainValues(values);
      return (value) => value >= low && value <= high;
    },
  },
  lt: comparison("<", (value, bound) => value < bound),
  gt: comparison(">", (value, bound) => value > bound),
  lte: comparison("<=", (value, bound) => value <= bound),
  gte: comparison(">=", (value, bound) => value >= bound),
  in: {
    sql: (column, values) => `${column} in (${listed(values)})`,
    params: listParams,
    test: isListed,
  },
  notIn: {
    sql: (column, values) => `${column} is not null and ${column} not in (${listed(values)})`,
    params: listParams,
    test(values) {
      const isOneOf = isListed(values);
      return (value) => !isOneOf(value);
    },
  },
};

export function conditionsOf(pattern: QueryPattern): WhereOption[] {
  if (Array.isArray(pattern.whereOptions)) return pattern.whereOptions;
  return Object.entries(pattern as Record<string, ColumnValue>).map(([column, value]) =>
    where(column, "in", [value]),
  );
}

export const matchesAll = (pattern: QueryPattern) => conditionsOf(pattern).length === 0;

/** Keys are stored as texts, so compare them as texts. */
const storedValues = ({ column, values }: WhereOption) =>
  column === "key" ? values.map((value) => (isSubQuery(value) ? value : String(value))) : values;

export type Clauses = { condition: string; order: string; params: SqlValue[] };

/** The clauses of a select statement in which the table is called "t". */
export function toSql(pattern: QueryPattern, { sortBy }: QueryOptions): Clauses {
  const conditions = conditionsOf(pattern);
  // With "t." in front, an unknown column is an error. Without it the database would take the name as a text.
  const tests = conditions.map(({ column, operator, values }) =>
    RULES[operator].sql(`t.${quoted(column)}`, values),
  );
  return {
    condition: tests.length ? ` where ${tests.join(" and ")}` : "",
    order: sortBy ? ` order by t.${quoted(sortBy.attribute)} ${sortBy.desc ? "desc" : "asc"}` : "",
    params: conditions.flatMap((condition) => RULES[condition.operator].params(storedValues(condition))),
  };
}

type Fields = Record<string, ColumnValue | null | undefined>;

/** A document that lacks the field does not match. */
export function toTest(pattern: QueryPattern): (document: object) => boolean {
  const tests = conditionsOf(pattern).map(({ column, operator, values }) => {
    const holds = RULES[operator].test(values);
    return (document: Fields) => {
      const value = document[column];
      return value !== undefined && value !== null && holds(value);
    };
  });
  return (document) => tests.every((test) => test(document as Fields));
}

/** Sorts like the database: null comes first. */
function compareValues(a: ColumnValue | null, b: ColumnValue | null) {
  if (a === b) return 0;
  if (a === null || b === null) return a === null ? -1 : 1;
  return a < b ? -1 : 1;
}

export function selectFrom<T extends object>(
  documents: T[],
  pattern: QueryPattern,
  { sortBy }: QueryOptions,
) {
  const selected = documents.filter(toTest(pattern));
  if (!sortBy) return selected;
  const { attribute, desc } = sortBy;
  const direction = desc ? -1 : 1;
  const sortedValue = (document: T) => (document as Fields)[attribute] ?? null;
  return selected.sort((a, b) => direction * compareValues(sortedValue(a), sortedValue(b)));
}
