import { Linking as WebLinking } from "react-native-web";

/** `?link=` in the page's address starts the app with a link; `Linking.emit("url", { url })` brings one later. */
export const Linking = Object.assign(WebLinking, {
  getInitialURL: async () => new URLSearchParams(location.search).get("link"),
});
