import { isEqual } from "@framework/Basics/isEqual";
import type { ProfilePatch, UserProfile } from "@framework/Records/UserProfile";
import { mergeInDepth } from "./mergeInDepth";

/**
 * By their path in the profile, fields whose change may not have reached the service: each value that the
 * field can have there, the wanted one last.
 */
export type UnfinishedFields = Record<string, unknown[]>;

/** Parts of a place that belong together. */
const WHOLE = ["home_location"];

const isGroup = (name: string, value: unknown): value is object =>
  typeof value === "object" && value !== null && !Array.isArray(value) && !WHOLE.includes(name);

const pathsOf = (patch: object): string[] =>
  Object.entries(patch).flatMap(([name, value]) =>
    isGroup(name, value) ? pathsOf(value).map((path) => `${name}.${path}`) : [name],
  );

const valueAt = (profile: unknown, path: string) =>
  path.split(".").reduce<unknown>((value, name) => (value as UnfinishedFields | null)?.[name], profile) ??
  null;

const patchOf = (path: string, value: unknown) =>
  path.split(".").reduceRight((inner, name) => ({ [name]: inner }), value) as ProfilePatch;

/** `profile` is the stored one; `patches` are under way, in this order. */
export function addUnfinished(left: UnfinishedFields, profile: UserProfile | null, patches: ProfilePatch[]) {
  const fields = { ...left };
  let before = profile;
  for (const patch of patches) {
    const after: UserProfile | null = mergeInDepth(before, patch);
    for (const path of pathsOf(patch))
      fields[path] = [...(fields[path] ?? []), valueAt(before, path), valueAt(after, path)];
    before = after;
  }
  return fields;
}

export function withoutFieldsOf(patch: ProfilePatch, fields: UnfinishedFields): UnfinishedFields {
  const paths = pathsOf(patch);
  return Object.fromEntries(Object.entries(fields).filter(([path]) => !paths.includes(path)));
}

/** What is still to be sent. A field that has got another value since, on another phone, keeps that. */
export function findDue(fields: UnfinishedFields, profile: UserProfile): ProfilePatch {
  const isDue = ([path, values]: [string, unknown[]]) => {
    const value = valueAt(profile, path);
    return !isEqual(value, values.at(-1)) && values.some((known) => isEqual(known, value));
  };
  return Object.entries(fields)
    .filter(isDue)
    .reduce<ProfilePatch>((patch, [path, values]) => mergeInDepth(patch, patchOf(path, values.at(-1))), {});
}
