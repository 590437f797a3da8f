import type { Account, Person } from "../account";

/** Two are each other's friends, or neither is. */
export function befriend({ people }: Account, person: Person, friends: boolean) {
  const owner = people.find(({ relation }) => relation === "self");
  if (!owner) return;
  const pairs = [
    [owner, person],
    [person, owner],
  ];
  for (const [one, other] of pairs) {
    one.friends = one.friends.filter((id) => id !== other.opaque_id);
    if (friends) one.friends.push(other.opaque_id);
  }
}
