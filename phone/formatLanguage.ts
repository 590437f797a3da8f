import { phone } from "./controls";

/**
 * The phone's language, without parts such as "@posix" that the browser's formatters refuse. Dates are written by
 * the calendar in which the app counts, also where another one is usual.
 */
export function formatLanguage() {
  try {
    return new Intl.Locale(phone.state.language, { calendar: "gregory" }).toString();
  } catch {
    return "en-US";
  }
}
