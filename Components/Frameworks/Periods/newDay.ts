import { AppState } from "react-native";
import { dayjs } from "./dayjs";

/** Calls back when a new day has begun, also if the phone slept at midnight. The result ends that. */
export function onNewDay(listener: () => void) {
  const getToday = () => dayjs().startOf("day").valueOf();
  let today = getToday();
  let timer: ReturnType<typeof setTimeout>;
  const look = () => {
    clearTimeout(timer);
    timer = setTimeout(look, dayjs().endOf("day").diff() + 1);
    if (getToday() === today) return;
    today = getToday();
    listener();
  };
  look();
  const subscription = AppState.addEventListener("change", look);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}
