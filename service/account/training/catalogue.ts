/*
 * Turns a compact table of interval workouts into the two forms an account holds: a catalogue of
 * short references and the full workouts by id. Texts are replaced with numbers, which are looked
 * up in a `string_map` that travels with them. The catalogue and each workout number their texts
 * separately, so a key means nothing outside the object it came with. In both, the map has to be
 * taken after the last text has received its number.
 */
import type { IntervalCriterion, IntervalSegment, TrainingCatalogue, Workout } from "../types";

type Kind = "WARMUP" | "WORK" | "REST" | "COOLDOWN";
/**
 * `until` decides when the step ends, `hold` how hard it should be. A step without `hold` gets no
 * `intensity_goal` at all.
 */
type Step = { kind: Kind; text: string; until: IntervalCriterion; hold?: IntervalCriterion };
type Definition = {
  id: string;
  sport: "running" | "cycling" | "gym";
  goal: "FAT_BURN" | "STAMINA" | "IMPROVE_FIT_AGE" | "SPEED" | "POWER";
  name: string;
  summary: string;
  /**
   * Each entry is a number of sets followed by the steps of one set, so `[8, work, rest]` stands
   * for sixteen steps in a row.
   */
  actions: [sets: number, ...steps: Step[]][];
};

const SPORT_BITS = { running: "16769", cycling: "2050", gym: "512" };

/**
 * Takes its arguments in two rounds: the first fixes kind and text for a helper such as `warmUp`,
 * the second gives the criteria of a single step.
 */
const step =
  (kind: Kind, text: string) =>
  (until: IntervalCriterion, hold?: IntervalCriterion): Step => ({ kind, text, until, hold });
const warmUp = step("WARMUP", "Warm up");
const work = step("WORK", "Work hard");
const rest = step("REST", "Recover");
const coolDown = step("COOLDOWN", "Cool down");

const seconds = (duration_in_seconds: number): IntervalCriterion => ({ duration_in_seconds });
/**
 * Distances are stored in millimetres: `metres(400)` gives 400,000.
 */
const metres = (distance: number): IntervalCriterion => ({ distance_in_mm: distance * 1000 });
const zone = (hr_zone_index: number): IntervalCriterion => ({ hr_zone_index });
/**
 * One object shared by several workouts, so changing it in one of them would change the others
 * too.
 */
const byHand: IntervalCriterion = { manual_complete: true };

/**
 * Ids must be unique, because they become object keys and a later duplicate would replace the
 * earlier workout. Other modules pick workouts by these ids and rely on the kind of steps in them.
 */
const DEFINITIONS: Definition[] = [
  {
    id: "501",
    sport: "running",
    goal: "SPEED",
    name: "Short and sharp",
    summary: "Eight fast minutes with easy jogging between them",
    actions: [
      [1, warmUp(seconds(600), zone(2))],
      [8, work(seconds(60), zone(5)), rest(seconds(90), zone(2))],
      [1, coolDown(seconds(480), zone(2))],
    ],
  },
  {
    id: "502",
    sport: "running",
    goal: "SPEED",
    name: "Long intervals",
    summary: "Five times four minutes at the pace of a 5 km race",
    actions: [
      [1, warmUp(seconds(600), zone(2))],
      [5, work(seconds(240), zone(4)), rest(seconds(120), zone(2))],
      [1, coolDown(seconds(600), zone(2))],
    ],
  },
  {
    id: "503",
    sport: "running",
    goal: "STAMINA",
    name: "Tempo blocks",
    summary: "Three steady blocks that teach you to hold your pace",
    actions: [
      [1, warmUp(seconds(600), zone(2))],
      [3, work(seconds(600), zone(4)), rest(seconds(180), zone(2))],
      [1, coolDown(seconds(420), zone(2))],
    ],
  },
  {
    id: "504",
    sport: "running",
    goal: "IMPROVE_FIT_AGE",
    name: "Four by four",
    summary: "Four minutes close to your limit, four times",
    actions: [
      [1, warmUp(seconds(600), zone(3))],
      [4, work(seconds(240), zone(5)), rest(seconds(180), zone(2))],
      [1, coolDown(seconds(300), zone(2))],
    ],
  },
  {
    id: "505",
    sport: "running",
    goal: "FAT_BURN",
    name: "Easy long run",
    summary: "Slow enough to talk all the way",
    actions: [
      [1, warmUp(seconds(300), zone(1))],
      [1, work(seconds(3000), zone(2))],
      [1, coolDown(byHand)],
    ],
  },
  {
    id: "506",
    sport: "running",
    goal: "POWER",
    name: "400 metre repeats",
    summary: "Ten laps of the track, each as fast as the first",
    actions: [
      [1, warmUp(metres(2000), zone(2))],
      [10, work(metres(400), { pace_ms_km: 240_000 }), rest(zone(2))],
      [1, coolDown(byHand)],
    ],
  },
  {
    id: "521",
    sport: "cycling",
    goal: "STAMINA",
    name: "Steady blocks",
    summary: "Two long blocks just below your limit",
    actions: [
      [1, warmUp(seconds(900), zone(2))],
      [2, work(seconds(1200), zone(4)), rest(seconds(300), zone(1))],
      [1, coolDown(seconds(600), zone(1))],
    ],
  },
  {
    id: "522",
    sport: "cycling",
    goal: "POWER",
    name: "Big gear",
    summary: "Slow turns against a heavy gear make strong legs",
    actions: [
      [1, warmUp(seconds(600), zone(2))],
      [6, work(seconds(180), { cadence: 60 }), rest(seconds(180), { cadence: 90 })],
      [1, coolDown(byHand)],
    ],
  },
  {
    id: "523",
    sport: "cycling",
    goal: "SPEED",
    name: "Race the clock",
    summary: "Five kilometres fast, two easy, three times over",
    actions: [
      [1, warmUp(metres(5000), zone(2))],
      [3, work(metres(5000), { speed_mm_sec: 9200 }), rest(metres(2000), zone(2))],
      [1, coolDown(byHand)],
    ],
  },
  {
    id: "541",
    sport: "gym",
    goal: "FAT_BURN",
    name: "Full circuit",
    summary: "Six stations, three rounds",
    actions: [
      [1, warmUp(seconds(300), zone(2))],
      [18, work(seconds(60), zone(4)), rest(seconds(45))],
      [1, coolDown(byHand)],
    ],
  },
];

/** Gives each text a number, and the same text the same number. */
function textKeys() {
  const texts: string[] = [];
  // `push` returns the new length, so one less is the index of the text just added. The first text
  // gets 0, the next new one 1, and a repeated one its old index.
  const keyOf = (text: string) => (texts.includes(text) ? texts.indexOf(text) : texts.push(text) - 1);
  // `map` lists the texts known at the moment of the call; those added later are missing from a
  // list already made.
  return { keyOf, map: () => texts.map((str, key) => ({ key, str })) };
}

/**
 * Joins the references, `id_mapping` and the patterns, which must agree on this value.
 */
const uniqueId = ({ id }: Definition) => `kinetra-workout-${id}`;

/**
 * Starts a fresh text table for each workout. For 501 the name gets 0, the summary 1, "Warm up" 2,
 * "Work hard" 3, "Recover" 4 and "Cool down" 5.
 */
function workoutFrom(definition: Definition): Workout {
  const { keyOf, map } = textKeys();
  // Counts on across the actions, so ids are unique within a workout but start at 0 in the next.
  // In 501 the warm-up is 0, work 1, rest 2 and cool-down 3; the eight sets share 1 and 2.
  let segmentId = 0;
  const pattern = {
    name_key: keyOf(definition.name),
    description_summary_key: keyOf(definition.summary),
    unique_id: uniqueId(definition),
    goal: `INTERVAL_PATTERN_GOAL_${definition.goal}`,
    type: "INTERVAL_PATTERN_TYPE_STANDARD",
    user_difficulty: 0,
    actions: definition.actions.map(([sets, ...steps]) => ({
      sets,
      segments: steps.map(
        ({ kind, text, until, hold }): IntervalSegment => ({
          segment_id: segmentId++,
          segment_type: `INTERVAL_SEGMENT_TYPE_${kind}`,
          name_key: keyOf(text),
          exit_criteria: until,
          ...(hold && { intensity_goal: hold }),
        }),
      ),
    })),
  };
  // Building the pattern fills the text table, so `map()` has to come after it.
  return { string_map: map(), interval_pattern: pattern };
}

export function createTraining(): { training: TrainingCatalogue; workouts: Record<string, Workout> } {
  const { keyOf, map } = textKeys();
  // Must run before `map()` below, since this loop hands out the catalogue's keys: 0 and 1 for the
  // first workout, 2 and 3 for the second.
  const references = DEFINITIONS.map((definition) => ({
    unique_id: uniqueId(definition),
    goal: `INTERVAL_PATTERN_GOAL_${definition.goal}`,
    bitfield_of_activity_types: SPORT_BITS[definition.sport],
    name_key: keyOf(definition.name),
    description_summary_key: keyOf(definition.summary),
  }));
  return {
    training: {
      interval_cross_references: references,
      id_mapping: Object.fromEntries(DEFINITIONS.map((definition) => [uniqueId(definition), definition.id])),
      string_map: map(),
    },
    workouts: Object.fromEntries(DEFINITIONS.map((definition) => [definition.id, workoutFrom(definition)])),
  };
}
