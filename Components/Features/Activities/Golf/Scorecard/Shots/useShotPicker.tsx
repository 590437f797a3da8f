/*
 * Asks which kind a new shot has, or what becomes of an existing one, and reports the hole's new
 * counts. `ask` opens a dialog, or on iOS sets the question from which `wheel` is drawn; both ways
 * end in `answer`. That works out the counts and saves them at once, except for a removal, which
 * first has to be confirmed in an alert.
 */
import type { ScorecardHole } from "@features/Activities/Golf/Round/ScorecardHole";
import type { StringTable } from "@framework";
import { KinetraListPicker } from "@ui/Controls/Lists/KinetraListPicker";
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { useState } from "react";
import { Alert } from "react-native";
import { getPlatform } from "#phone/platform";
import { addShot, changeShot, type ShotChoice, type ShotCounts } from "./changeShots";

/**
 * Gets the full counts of the hole after the change, not the difference. The result is ignored.
 */
export type UpdateShots = (holeNumber: number, strokes: number, putts: number) => unknown;

const labels = {
  stroke: "golf_activity_detail_page__add_shot_stroke",
  putt: "golf_activity_detail_page__add_shot_putt",
  remove: "golf_activity_detail_page__remove_shot",
} as const;

/**
 * The order is the one shown. `as const` keeps the keys literal, so they can index the string
 * table.
 */
const pickers = {
  add: { title: "golf_activity_detail_page__add_shot", choices: ["stroke", "putt"] },
  edit: { title: "golf_activity_detail_page__remove_shot_title", choices: ["stroke", "putt", "remove"] },
} as const;

/** Adds a shot to a hole, or changes the one in a line. */
type Question = { kind: "add"; row: ScorecardHole } | { kind: "edit"; row: ScorecardHole; line: number };

const countsAfter = (question: Question, choice: ShotChoice) =>
  question.kind === "add" ? addShot(question.row, choice) : changeShot(question.row, question.line, choice);

/** Asks for the kind of a shot: in a dialog, or on iOS with a wheel that the caller has to draw. */
export function useShotPicker(strings: StringTable, onUpdateShots?: UpdateShots) {
  // Stays null except on iOS, where it decides whether the wheel is shown.
  const [question, setQuestion] = useState<Question | null>(null);
  // The choice to start from next time, kept apart for adding and editing. Cancelling sets it back
  // to "stroke".
  const [last, setLast] = useState<Record<Question["kind"], ShotChoice>>({ add: "stroke", edit: "stroke" });
  const keep = (kind: Question["kind"], choice: ShotChoice) =>
    setLast((known) => ({ ...known, [kind]: choice }));

  const save = ({ holeNumber }: ScorecardHole, { strokes, putts }: ShotCounts) =>
    void onUpdateShots?.(holeNumber, strokes, putts);

  function answer(asked: Question, choice: ShotChoice) {
    // Closes the wheel whatever the answer is, also when nothing changes or a removal is yet to be
    // confirmed.
    setQuestion(null);
    const counts = countsAfter(asked, choice);
    if (!counts) return;
    if (choice !== "remove") return save(asked.row, counts);
    Alert.alert(
      strings.golf_activity_detail_page__remove_shot_title,
      strings.golf_activity_detail_page__remove_shot_text,
      [
        { text: strings.cancel_button },
        {
          text: strings.golf_activity_detail_page__remove_shot_confirm,
          onPress: () => save(asked.row, counts),
        },
      ],
    );
  }

  function ask(asked: Question) {
    // Setting the question draws the wheel on the next render, so the dialog below must not open
    // too.
    if (getPlatform() === "ios") return setQuestion(asked);
    const { title, choices } = pickers[asked.kind];
    const items = choices.map((value) => ({ label: strings[labels[value]], value: value as ShotChoice }));
    // Remembers the choice even if the removal is then cancelled in the alert.
    const onSelect = (choice: ShotChoice) => {
      keep(asked.kind, choice);
      answer(asked, choice);
    };
    const onCancel = () => keep(asked.kind, "stroke");
    const { done_button, cancel_button } = strings;
    void showListPicker(
      strings[title],
      done_button,
      cancel_button,
      items,
      last[asked.kind],
      onSelect,
      onCancel,
    );
  }

  // The picker deals in texts, so the chosen text is turned back into a choice by its position.
  // This needs different texts for the choices. Turning the wheel only updates `last`; "Done"
  // answers with whatever is kept there, including a choice that was not touched.
  function renderWheel({ kind }: Question) {
    const { choices } = pickers[kind];
    const texts = choices.map((choice) => strings[labels[choice]]);
    return (
      <KinetraListPicker
        itemStrings={texts}
        value={strings[labels[last[kind]]]}
        onValueChange={(text) => keep(kind, choices[texts.indexOf(text)])}
        cancelLabel={strings.cancel_button}
        onCancel={() => {
          keep(kind, "stroke");
          setQuestion(null);
        }}
        doneLabel={strings.done_button}
        onDone={() => question && answer(question, last[kind])}
      />
    );
  }

  return { ask, wheel: question && renderWheel(question) };
}
