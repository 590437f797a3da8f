/*
 * Drives a page that shows the app in a frame. The form holds the choice: each change writes its
 * fields to the address and loads the frame anew with them. The names of the screens come from the
 * app in the frame, as a message, and become radio buttons.
 */
import { LOCALE_KEYS } from "@framework/Localization/locales";
import { SAMPLE_ACCOUNTS } from "@service/account/profiles";
import type { ScreenDirectory } from "./phone";

const form = document.querySelector("form")!;
const phone = document.querySelector("iframe")!;
/**
 * Read before `show` rewrites the address, so that screens reported later can still be compared
 * with the one asked for.
 */
const given = new URLSearchParams(location.search);

function show() {
  const choice = new URLSearchParams([...new FormData(form)] as [string, string][]);
  history.replaceState(null, "", `?${choice}`);
  phone.width = choice.get("width")!;
  phone.src = `phone.html?permissions=granted&${choice}`;
}

function addScreen(name: string) {
  const label = document.createElement("label");
  const choice = Object.assign(document.createElement("input"), {
    type: "radio",
    name: "screen",
    value: name,
  });
  choice.checked = name === given.get("screen");
  label.append(choice, ` ${name}`);
  document.getElementById("screens")!.append(label);
}

function fillSelect(name: string, choices: readonly string[], usual = choices[0]) {
  const select = form.elements.namedItem(name) as HTMLSelectElement;
  for (const choice of choices) select.add(new Option(choice, choice, false, choice === usual));
}

fillSelect("language", LOCALE_KEYS, "en");
fillSelect(
  "account",
  SAMPLE_ACCOUNTS.map(({ email }) => email),
);
// Follows the filling, because a select can only take a value that is among its options. Without a
// given value, the default stays.
for (const select of form.querySelectorAll("select")) select.value = given.get(select.name) ?? select.value;

/** The app reports its screens once, when it is running. */
addEventListener(
  "message",
  ({ data }: MessageEvent<ScreenDirectory["names"]>) => {
    for (const name of data) addScreen(name);
  },
  { once: true },
);
form.addEventListener("change", show);
show();
