/*
 * Turns unknown answers about users, feeds and notifications into typed records. Each reader
 * settles an empty answer first and then drops list entries or single fields that do not have the
 * expected type. A field that is missing from a result may therefore have been present in the
 * answer with a wrong type.
 */
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { ActivityFeedEntry, SocialNotification, SocialUserRecord } from "@framework/Social/socialUsers";
import { cleanActivity, isAnyonesActivity } from "./answers";
import { type Fields, fieldsOf, isEmpty, isString, isText, readList } from "./checks";
import { isRecord, type Shape, withoutMisfits } from "./withoutMisfits";

const USER: Shape<SocialUserRecord> = {
  nickname: isString,
  location: { municipality: isString, country_subdivision: isString },
  links: {
    friend: isText,
    friend_request: isText,
    received_friend_request: isText,
    sent_friend_request: isText,
    friends: isText,
    activities: isText,
  },
};
const NOTIFICATION: Shape<SocialNotification> = { type: isText, data: { user: USER } };

/**
 * Either of the two is enough: an entry with `links: {}` and no nickname passes.
 */
const isUser = ({ nickname, links }: Fields) => isText(nickname) || isRecord(links);
const cleanUser = (user: SocialUserRecord) => withoutMisfits(user, USER);

export const readUser = (answer: unknown) =>
  isEmpty(answer) ? undefined : cleanUser(fieldsOf(answer) as SocialUserRecord);

export const readUsers = (answer: unknown) =>
  isEmpty(answer) ? undefined : readList<SocialUserRecord>(answer, isUser)?.map(cleanUser);

/** Skips everything that is no activity, such as photos. */
export function readActivityFeed(answer: unknown): ActivityFeedEntry[] | undefined {
  if (isEmpty(answer)) return undefined;
  // The filter lets everything through because entries are judged here. An entry without a usable
  // activity yields `[]` and vanishes, while one without a user record stays and gets `{}`.
  return readList<Fields>(answer, () => true)?.flatMap(({ activity, user }) =>
    isRecord(activity) && isAnyonesActivity(activity)
      ? [{ activity: cleanActivity(activity as ActivityRecord), user: isRecord(user) ? cleanUser(user) : {} }]
      : [],
  );
}

/**
 * An empty or unreadable list gives `[]` here, where the other list readers give undefined.
 */
export const readNotifications = (answer: unknown) =>
  isEmpty(answer)
    ? []
    : (readList<SocialNotification>(answer, () => true) ?? []).map((one) =>
        withoutMisfits(one, NOTIFICATION),
      );
