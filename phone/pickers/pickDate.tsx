import { useState } from "react";
import { phone } from "../controls";
import { Dialog } from "../toolkit/layers/Dialog";
import { showLayer } from "../toolkit/layers/showLayer";
import { DateWheel } from "./DateWheel";
import { clampDate, type DateLimits } from "./dateParts";

type DateQuestion = DateLimits & { date: Date; okText?: string; cancelText?: string };

function DateDialog({ date, okText = "OK", cancelText = "Cancel", onDone, ...limits }: DateDialogProps) {
  const [picked, setPicked] = useState(() => clampDate(date, limits));
  return (
    <Dialog
      title={picked.toLocaleDateString(phone.state.language, { dateStyle: "long" })}
      buttons={[
        { text: cancelText, onPress: () => onDone(null) },
        { text: okText, onPress: () => onDone(picked) },
      ]}
    >
      <DateWheel date={picked} onDateChange={setPicked} {...limits} />
    </Dialog>
  );
}

type DateDialogProps = DateQuestion & { onDone(date: Date | null): void };

/** The phone's date dialog. Gives the picked day at midnight, or null when the dialog was left. */
export function pickDate(question: DateQuestion) {
  return new Promise<Date | null>((resolve) => {
    const finish = (close: () => void) => (date: Date | null) => {
      close();
      resolve(date);
    };
    showLayer(
      (close) => <DateDialog {...question} onDone={finish(close)} />,
      (close) => finish(close)(null),
    );
  });
}
