/*
 * Compares the picture chosen for an id with one worked out from a second, exact computation of
 * the hash.
 */
import { pictures } from "@ui/Pictures/pictures";
import { expect, test } from "vitest";
import { getAvatarIcon } from "./avatarIcon";

/** The same hash in exact whole numbers. Only one step of it overflows at 32 bits. */
function hashOf(id: string) {
  let hash = 0n;
  for (const unit of id) {
    const product = BigInt.asIntN(32, BigInt.asIntN(32, hash) * 32n);
    hash = product - hash + BigInt(unit.charCodeAt(0));
  }
  return hash < 0n ? -hash : hash;
}

test("a user's picture follows from the whole id", () => {
  const avatars = [pictures.Avatar_bear, pictures.Avatar_lion, pictures.Avatar_billy];
  // For `abc` the hash goes 97, 97 * 31 + 98 = 3105, 3105 * 31 + 99 = 96354, which 3 divides: the
  // first picture.
  expect([getAvatarIcon(""), getAvatarIcon("abc")]).toEqual([avatars[0], avatars[0]]);
  for (const id of [
    "a7f3-99e0-4c1b",
    "0000000000000001",
    "ZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZZ",
    "ÿÿÿÿÿÿÿÿÿÿÿ",
  ])
    expect(getAvatarIcon(id)).toBe(avatars[Number(hashOf(id) % 3n)]);
});
