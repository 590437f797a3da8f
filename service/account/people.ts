import { activityFrom, type Owner } from "./activities";
import { dayAt } from "./localTime";
import { sessionsOn } from "./training/habits";
import type { Activity, Person, Profile, Relation } from "./types";

const ACTIVITIES = 8;
const LONGEST_SEARCH = 60;
const IDS_APART = 1_000_000;

const PEOPLE: [
  nickname: string,
  municipality: string,
  subdivision: string,
  relation: Relation,
  topSpeed: number,
][] = [
  ["Marit", "Haarlem", "North Holland", "friend", 4.1],
  ["joris_op_pad", "Utrecht", "Utrecht", "friend", 3.7],
  ["Samira B", "Amsterdam", "North Holland", "friend", 4.6],
  ["Tom the Tortoise", "Leiden", "South Holland", "friend", 3.1],
  ["Eline", "Arnhem", "Gelderland", "received_friend_request", 3.9],
  ["Bas K", "Almere", "Flevoland", "received_friend_request", 3.6],
  ["Noor", "Zwolle", "Overijssel", "sent_friend_request", 4],
  ["Marijn", "Amersfoort", "Utrecht", "friend_request", 3.8],
  ["Samuel", "Lyon", "Rhône", "friend_request", 4.3],
  ["runner_jo", "Delft", "South Holland", "friend_request", 3.5],
];

export const opaqueId = (seed: number, index: number) =>
  ((Math.imul(seed + 17, 0x9e3779b1) + Math.imul(index + 1, 0x85ebca6b)) >>> 0).toString(16).padStart(8, "0");

function latestActivities(owner: Owner, index: number, now: number): Activity[] {
  const activities: Activity[] = [];
  const today = dayAt(now, owner.athlete.timeZone);
  for (let day = today; day > today - LONGEST_SEARCH && activities.length < ACTIVITIES; day--)
    for (const session of sessionsOn(owner.athlete, day).reverse())
      if (session.start + 6 * 3_600_000 < now)
        activities.push(activityFrom({ ...session, id: session.id + (index + 1) * IDS_APART }, owner));
  return activities;
}

/** People whom every account can find; only the main account knows some of them already. */
export function createPeople(owner: Owner, now: number): Person[] {
  const ids = PEOPLE.map((_, index) => opaqueId(owner.athlete.seed, index));
  return PEOPLE.map(([nickname, municipality, country_subdivision, relation, topSpeed], index) => {
    const athlete = { ...owner.athlete, seed: owner.athlete.seed + index + 1, topSpeed };
    return {
      opaque_id: ids[index],
      nickname,
      location: { municipality, country_subdivision },
      relation,
      friends: ids.filter((_, other) => other !== index && (other + index) % 3 === 0),
      activities: latestActivities({ ...owner, athlete }, index, now),
    };
  });
}

/** The account's owner among them. */
export function peopleAround(
  { opaque_id, nickname = "", home_location }: Profile,
  others: Person[],
): Person[] {
  const friends = others.filter(({ relation }) => relation === "friend");
  const self: Person = {
    opaque_id,
    nickname,
    location: {
      municipality: home_location?.municipality ?? "",
      country_subdivision: home_location?.country_subdivision ?? "",
    },
    relation: "self",
    friends: friends.map((friend) => friend.opaque_id),
    activities: [],
  };
  for (const friend of friends) friend.friends.push(opaque_id);
  return [self, ...others];
}

export const asStrangers = (people: Person[]): Person[] =>
  people
    .filter(({ relation }) => relation !== "self")
    .map((person) => ({ ...person, friends: [...person.friends], relation: "friend_request" }));
