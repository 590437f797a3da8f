import { phone } from "../controls";
import { formatLanguage } from "../formatLanguage";
import { splashScreen } from "./splash";

type Battery = EventTarget & { level: number };

const MINUTE = 60_000;

const part = (name: string) => document.querySelector<HTMLElement>(`#status-bar [data-part="${name}"]`);

function showTime() {
  const clock = part("clock");
  const now = new Date();
  if (clock)
    clock.textContent = now.toLocaleTimeString(formatLanguage(), { hour: "numeric", minute: "2-digit" });
  setTimeout(showTime, MINUTE - (now.getTime() % MINUTE));
}

function showNetwork(connected: boolean) {
  part("network")?.toggleAttribute("data-lost", !connected);
}

/** Some browsers do not tell the charge of the battery. It is then drawn as full. */
async function showBattery() {
  const { getBattery } = navigator as Navigator & { getBattery?(): Promise<Battery> };
  const battery = await getBattery?.call(navigator).catch(() => undefined);
  if (!battery) return;
  const show = () => part("battery")?.style.setProperty("--charge", String(battery.level));
  battery.addEventListener("levelchange", show);
  show();
}

/** Shows nothing new before the app has opened: the first formatting of a time takes long. */
export async function startStatusBar() {
  await splashScreen.gone();
  showTime();
  showNetwork(phone.state.network);
  phone.on("network", showNetwork);
  void showBattery();
}
