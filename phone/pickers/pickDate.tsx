/*
 * Asks for a date in a dialog whose title and wheels both show the state `picked`. Turning a wheel
 * changes just that state; OK hands it to `onDone`, and Cancel hands over null instead.
 */
import { useState } from "react";
import { formatLanguage } from "../formatLanguage";
import { Dialog } from "../toolkit/layers/Dialog";
import { askInLayer } from "../toolkit/layers/showLayer";
import { DateWheel } from "./DateWheel";
import { clampDate, type DateLimits } from "./dateParts";

type DateQuestion = DateLimits & { date: Date; okText?: string; cancelText?: string };
type DateDialogProps = DateQuestion & { onDone(date: Date | null): void };

/**
 * `limits` gathers the remaining props, the minimum and maximum date, for both the clamping and
 * the wheels.
 */
function DateDialog({ date, okText = "OK", cancelText = "Cancel", onDone, ...limits }: DateDialogProps) {
  // Clamped at the start, so that OK without a turn also gives a date within the limits.
  const [picked, setPicked] = useState(() => clampDate(date, limits));
  return (
    <Dialog
      title={picked.toLocaleDateString(formatLanguage(), { dateStyle: "long" })}
      buttons={[
        { text: cancelText, onPress: () => onDone(null) },
        { text: okText, onPress: () => onDone(picked) },
      ]}
    >
      <DateWheel date={picked} onDateChange={setPicked} {...limits} />
    </Dialog>
  );
}

/** The phone's date dialog. Completes with midnight of the chosen day, or with null if the user has left the dialog. */
export const pickDate = (question: DateQuestion) =>
  askInLayer<Date | null>(null, (answer) => <DateDialog {...question} onDone={answer} />);
