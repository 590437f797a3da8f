import { KinetraListPicker } from "@ui/Controls/Lists/KinetraListPicker";
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { pickDate } from "#phone/pickers";
import { BirthDatePanel, birthDateLimits, writeBirthDate } from "../BirthDatePanel";

type List = { title: string; items: string[]; value?: string };

/** What the user can choose from: a list or a date. */
export type Choice<Field> = (List | { date: Date }) & {
  onPick(answer: string): void;
  /** Absent if the wheel's value counts immediately, without a confirmation. */
  onConfirm?(): void;
  /** The field to go to after an answer. */
  next?: Field;
};

export type ChooserTexts = { okLabel: string; cancelLabel: string };

async function pick(choice: List | { date: Date }, { okLabel, cancelLabel }: ChooserTexts) {
  if ("date" in choice) {
    const { date } = choice;
    const picked = await pickDate({ date, okText: okLabel, cancelText: cancelLabel, ...birthDateLimits });
    return picked && writeBirthDate(picked);
  }
  let picked: string | null = null;
  const items = choice.items.map((item) => ({ label: item, value: item }));
  await showListPicker(choice.title, okLabel, cancelLabel, items, choice.value ?? "", (item) => {
    picked = item;
  });
  return picked as string | null;
}

/** For Android. Completes with true if something was chosen. */
export async function chooseInDialog(choice: Choice<unknown>, texts: ChooserTexts) {
  const picked = await pick(choice, texts);
  if (picked === null) return false;
  choice.onPick(picked);
  choice.onConfirm?.();
  return true;
}

type Props = ChooserTexts & { choice: Choice<unknown>; onClose(isChosen: boolean): void };

/** For iOS: a wheel that slides up from the bottom. */
export function ChooserPanel({ choice, okLabel, cancelLabel, onClose }: Props) {
  const panel = {
    ...(choice.onConfirm && { cancelLabel, onCancel: () => onClose(false) }),
    doneLabel: okLabel,
    onDone() {
      choice.onConfirm?.();
      onClose(true);
    },
  };
  if ("date" in choice) return <BirthDatePanel {...panel} date={choice.date} onDateChanged={choice.onPick} />;
  const { title, items, value, onPick } = choice;
  return (
    <KinetraListPicker
      {...panel}
      aria-label={title}
      itemStrings={items}
      value={value}
      onValueChange={onPick}
    />
  );
}
