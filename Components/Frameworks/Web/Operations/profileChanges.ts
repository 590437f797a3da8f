import { isEqual } from "@framework/Basics/isEqual";
import { withinTime } from "@framework/Queries/withinTime";
import type { ProfilePatch, UserProfile } from "@framework/Records/UserProfile";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { logFailure } from "../log";
import type { AuthToken, ProfileInfo } from "../WebConnectorState";
import {
  asWebFailure,
  type ChangeOutcome,
  isForbidden,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
} from "../WebFailure";
import type { WebSession } from "../WebSession";
import { mergeInDepth } from "./mergeInDepth";
import { addUnfinished, findDue, type UnfinishedFields, withoutFieldsOf } from "./unfinishedFields";

const { UnfinishedProfileFields } = StoreManagerKeys;

/** For changes under way when the sign-in is to end, in milliseconds. */
const LONGEST_WAIT = 10_000;

type Change = {
  token: AuthToken;
  patch: ProfilePatch;
  isSent: boolean;
  outcome: Promise<ChangeOutcome>;
  settle(outcome: Promise<ChangeOutcome>): void;
};

function newChange(token: AuthToken, patch: ProfilePatch): Change {
  let settle: Change["settle"] = () => {};
  const outcome = new Promise<ChangeOutcome>((resolve) => {
    settle = resolve;
  });
  return { token, patch, isSent: false, outcome, settle };
}

/** What the last run of the app left unfinished, without what has been changed since. */
type EarlierChange = { token: AuthToken; fields: Promise<UnfinishedFields> };

const isEmpty = (record: object) => Object.keys(record).length === 0;

const isReplacedBy = (patch: ProfilePatch, next: ProfilePatch) => isEqual(mergeInDepth(patch, next), next);

/** The service stores these choices for all sports together, so the patch must contain them all. */
function withAllSports(patch: ProfilePatch, profile: UserProfile | null): ProfilePatch {
  const auto_pauses_enabled =
    patch.user_prefs?.auto_pauses_enabled && profile?.user_prefs?.auto_pauses_enabled;
  return auto_pauses_enabled ? mergeInDepth({ user_prefs: { auto_pauses_enabled } }, patch) : patch;
}

/** Changes are sent one after the other. If one is refused, only that one is undone. */
export function profileChanges(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  /** In the order in which they were made. */
  const underWay = new Set<Change>();
  let earlier: EarlierChange | null = null;
  let taken = 0;

  const changesOf = (token: AuthToken | null) => [...underWay].filter((change) => change.token === token);
  const contentOf = () => session.getState().profileInfo.content;
  const publish = (change: Partial<ProfileInfo>) =>
    session.publish({ profileInfo: { ...session.getState().profileInfo, ...change } });

  function readEarlier(token: AuthToken) {
    if (earlier?.token !== token)
      earlier = {
        token,
        fields: store.getItem(UnfinishedProfileFields).then(
          (fields) => fields ?? {},
          () => ({}),
        ),
      };
    return earlier.fields;
  }

  const hasEarlier = async (token: AuthToken) => !isEmpty(await readEarlier(token));

  /** If the app is closed in the middle of a change, the next start finds it here. */
  async function keepUnfinished() {
    const token = session.getToken();
    if (!token || session.isOver(token)) return;
    try {
      const left = await readEarlier(token);
      if (session.isOver(token)) return;
      const patches = changesOf(token).map(({ patch }) => patch);
      const fields = addUnfinished(left, contentOf(), patches);
      if (isEmpty(fields)) await store.removeItem(UnfinishedProfileFields);
      else await store.setItem(UnfinishedProfileFields, fields);
    } catch (error) {
      logFailure("An unfinished change of the profile cannot be kept: ", error);
    }
  }

  /** Completes with the changed profile. */
  async function apply({ token, patch }: Change) {
    const whole = withAllSports(patch, contentOf());
    await engine.updateSelf(token, whole);
    taken++;
    if (earlier) earlier.fields = earlier.fields.then((left) => withoutFieldsOf(patch, left));
    const content = contentOf();
    if (!content) return null;
    const merged = mergeInDepth(content, whole);
    await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileInfo, merged));
    return merged;
  }

  async function send(change: Change): Promise<ChangeOutcome> {
    const { token } = change;
    change.isSent = true;
    if (session.isOver(token)) {
      underWay.delete(change);
      return REQUEST_FORBIDDEN_FAILURE;
    }
    publish({ error: null, updateState: { status: "updating", error: null } });
    const sent = session.run({
      token,
      request: () => apply(change).finally(() => underWay.delete(change)),
      log: "_doUpdateSelf(): error response: ",
      signsOut: true,
      publish: (error, content) =>
        publish({ ...(!error && { content }), error: null, updateState: { status: "idle", error } }),
    });
    const { failure } = await sent.finally(() => void keepUnfinished());
    return failure;
  }

  async function update(patch: ProfilePatch): Promise<ChangeOutcome> {
    if (session.getStatus() === "loggingOut") return REQUEST_FORBIDDEN_FAILURE;
    const token = session.requireSignIn("_doUpdateSelf");
    const before = changesOf(token).at(-1);
    if (before && !before.isSent && isReplacedBy(before.patch, patch)) {
      before.patch = patch;
      void keepUnfinished();
      return before.outcome;
    }
    const change = newChange(token, patch);
    underWay.add(change);
    void keepUnfinished();
    const go = () => change.settle(send(change));
    if (before) before.outcome.then(go, go);
    else go();
    return change.outcome;
  }

  async function endChanges(): Promise<ChangeOutcome> {
    const token = session.getToken();
    const outcomes = await Promise.all(changesOf(token).map(({ outcome }) => outcome));
    const failure = outcomes.find(Boolean);
    return !failure && token && (await hasEarlier(token)) ? REQUEST_FAILED_FAILURE : failure;
  }

  return {
    /** The number of changes that the service has stored so far. */
    countTaken: () => taken,

    updateSelfAsync(patch: ProfilePatch) {
      if (isEmpty(patch)) throw new Error("WebConnectorImpl - updateSelfAsync(): nothing to update");
      return update(patch);
    },

    hasEarlier,

    /**
     * For what ends the sign-in. Completes when nothing is under way any more or has taken too long, with the
     * failure of a change that was not stored.
     */
    finishChanges: () => withinTime(LONGEST_WAIT, endChanges()).catch(asWebFailure),

    /** Sends again what the app was closed in the middle of, as far as the fetched profile still lacks it. */
    async finishEarlier(token: AuthToken, profile: UserProfile) {
      const left = await readEarlier(token);
      if (isEmpty(left) || underWay.size > 0 || session.isOver(token)) return;
      const patch = findDue(left, profile);
      const failure = isEmpty(patch) ? undefined : await update(patch);
      if (failure && !isForbidden(failure)) return; // the next fetched profile finds it again
      earlier = { token, fields: Promise.resolve({}) };
      await keepUnfinished();
    },

    /** Includes all changes that are still under way. */
    getWantedProfile() {
      const content = contentOf();
      const patches = changesOf(session.getToken()).map(({ patch }) => patch);
      return content && patches.reduce<UserProfile>(mergeInDepth, content);
    },
  };
}
