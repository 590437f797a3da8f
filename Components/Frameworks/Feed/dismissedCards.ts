/*
 * Keeps the dismissed cards as one list under a single store key. Every change joins one queue, in
 * which it reads the list, applies a function to it and writes the result if it differs. Callers
 * therefore describe a change as a function of the entries and must not work from a list they read
 * earlier. Observers get the same filtered list that changes start from.
 */
import type { AppImpl } from "../Application/AppImpl";
import { Log, taggedLog } from "../Native/Log";
import { observeItem } from "../Store/observeItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { DismissedCardEntry } from "./DismissedCardEntry";
import type { PromptKind } from "./PromptKind";

type Entries = readonly DismissedCardEntry[];

const KEY = StoreManagerKeys.DismissedCards;
const { log } = taggedLog("DismissedCards");

/**
 * Anything but an array counts as an empty list, and entries without `types` are dropped. They
 * leave the store with the next change that is written.
 */
const listOf = (stored: DismissedCardEntry[] | null) =>
  Array.isArray(stored) ? stored.filter((entry) => entry?.types) : [];

let lastChange: Promise<void> = Promise.resolve();

/** Changes run one after the other, each on the result of the last. Callers need not wait. */
export function changeDismissedCards(app: AppImpl, change: (entries: Entries) => DismissedCardEntry[]) {
  // The catch is part of the queue, so a change that fails is logged and the next one still runs.
  lastChange = lastChange
    .then(() => store(app, change))
    .catch((error: unknown) => {
      log(`The dismissed cards cannot be changed: ${Log.inspect(error)}`);
    });
}

async function store(app: AppImpl, change: (entries: Entries) => DismissedCardEntry[]) {
  const manager = app.getStoreManager();
  const entries = listOf(await manager.getItem(KEY));
  // Compared as text, so a change that yields equal entries in equal order writes nothing.
  const text = JSON.stringify(change(entries));
  // Parsed again, so that observers get the same value now as after a restart.
  if (text !== JSON.stringify(entries)) await manager.setItem(KEY, JSON.parse(text));
}

export const observeDismissedCards = (app: AppImpl, changed: (entries: DismissedCardEntry[]) => void) =>
  observeItem(app, KEY, (stored) => changed(listOf(stored)));

const isOfKind = ({ types }: DismissedCardEntry, kind: string) =>
  types === kind || (Array.isArray(types) && types.includes(kind));

export const findDismissal = (entries: Entries, kind: string) =>
  entries.find((entry) => isOfKind(entry, kind));

export const isCardShown = (entries: Entries, kind: PromptKind) => {
  const dismissal = findDismissal(entries, kind);
  // An entry without `showCard` hides the card just as `false` does.
  return !dismissal || dismissal.showCard === true;
};

/** Hides a kind of card, or shows it again. `fields` are stored with the dismissal. */
export function setCardShown(
  app: AppImpl,
  kind: PromptKind | "body_composition_reminder",
  isShown: boolean,
  fields: Omit<DismissedCardEntry, "types" | "showCard"> = {},
) {
  changeDismissedCards(app, (entries) => {
    const held = findDismissal(entries, kind);
    // The order of the spreads matters: a held entry keeps its own `types`, even a list of
    // several, new fields replace held ones, and `showCard` has the last word.
    const entry = { types: kind, ...held, ...fields, showCard: isShown };
    return held ? entries.map((one) => (one === held ? entry : one)) : [...entries, entry];
  });
}

/**
 * Compares the whole of `types`, so an entry that lists this kind among others stays.
 */
export const forgetDismissals = (app: AppImpl, kind: string) =>
  changeDismissedCards(app, (entries) => entries.filter(({ types }) => types !== kind));

/** Replaces all earlier dismissals of that kind. */
export const dismissOnly = (app: AppImpl, entry: DismissedCardEntry & { types: string }) =>
  changeDismissedCards(app, (entries) => [...entries.filter(({ types }) => types !== entry.types), entry]);
