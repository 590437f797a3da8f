import { phone } from "./controls";

/** The phone's language, without parts such as "@posix" that the browser's formatters refuse. */
export function formatLanguage() {
  try {
    return new Intl.Locale(phone.state.language).toString();
  } catch {
    return "en-US";
  }
}
