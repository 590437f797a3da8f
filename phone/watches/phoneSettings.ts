import { phone } from "../controls";

const TITLES = { bluetooth: "Bluetooth", locationServices: "Location" };

/** Shows the page of the phone's settings with this switch. */
export async function openPhoneSetting(name: keyof typeof TITLES) {
  const { Alert } = await import("react-native");
  const isOn = phone.state[name];
  Alert.alert(TITLES[name], isOn ? "On" : "Off", [
    { text: "Close", style: "cancel" },
    { text: isOn ? "Turn off" : "Turn on", onPress: () => phone.set({ [name]: !isOn }) },
  ]);
}
