import type { KeyboardEvent } from "react";

const PAGE = 5;

const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -PAGE,
  PageDown: PAGE,
  Home: -Infinity,
  End: Infinity,
};

/** The next row that begins with the letter. After the last row it continues with the first. */
function nextWith(letter: string, labels: string[], selected: number) {
  const starts = (label: string) => label.localeCompare(letter, undefined, { sensitivity: "base" }) === 0;
  const found = (from: number) => labels.findIndex((label, at) => at >= from && starts(label.slice(0, 1)));
  return Math.max(found(selected + 1), found(0));
}

/** For lists in which one row is chosen: the keys that move through a list choose, and so does a first letter. */
export const chooseByKey =
  (labels: string[], selected: number, choose: (index: number, event: KeyboardEvent) => void) =>
  (event: KeyboardEvent) => {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const step = STEPS[event.key];
    const index = step
      ? Math.max(0, Math.min(labels.length - 1, selected + step))
      : nextWith(event.key, labels, selected);
    if (index < 0) return;
    event.preventDefault();
    choose(index, event);
  };

/** For radio buttons of which only one is reached with Tab: the chosen one gets the focus. */
export const chooseRadioByKey = (labels: string[], selected: number, choose: (index: number) => void) =>
  chooseByKey(labels, selected, (index, { currentTarget }) => {
    currentTarget.querySelectorAll<HTMLElement>("[role=radio]")[index].focus();
    choose(index);
  });
