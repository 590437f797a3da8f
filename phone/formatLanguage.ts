import { phone } from "./controls";

/** The phone's language for the browser's own formatters, which refuse a tag such as "en-US@posix". */
export function formatLanguage() {
  try {
    return new Intl.Locale(phone.state.language).toString();
  } catch {
    return "en-US";
  }
}
