import { type Ref, useEffect, useState } from "react";
import { FlatList, type FlatListProps, type GestureResponderEvent } from "react-native";
import { isStillTouched } from "#phone/touch";

/** A tap reaches its row a little after the finger has left. In milliseconds. */
const TAP = 100;

function newHandlers(setIsTouched: (isTouched: boolean) => void) {
  let leaving: ReturnType<typeof setTimeout> | undefined;
  const touch = () => {
    clearTimeout(leaving);
    setIsTouched(true);
  };
  const leave = () => {
    clearTimeout(leaving);
    leaving = setTimeout(setIsTouched, TAP, false);
  };
  return {
    onTouchStart: touch,
    onTouchEnd: (event: GestureResponderEvent) => isStillTouched(event) || leave(),
    onTouchCancel: leave,
    // some phones cancel the touch as soon as it scrolls
    onScrollBeginDrag: touch,
    onScrollEndDrag: leave,
  };
}

type Props<Row> = Omit<FlatListProps<Row>, "data"> & {
  ref?: Ref<FlatList<Row>>;
  data: Row[];
  onDrawn(rows: Row[]): void;
};

/** Its rows stay in place while a finger is on them. What has changed meanwhile is shown afterwards. */
export function SteadyList<Row>({ data, onDrawn, ...list }: Props<Row>) {
  const [isTouched, setIsTouched] = useState(false);
  const [handlers] = useState(() => newHandlers(setIsTouched));
  const [rows, setRows] = useState(data);
  if (!isTouched && rows !== data) setRows(data);
  useEffect(() => onDrawn(rows), [onDrawn, rows]);
  return <FlatList {...list} {...handlers} data={rows} />;
}
