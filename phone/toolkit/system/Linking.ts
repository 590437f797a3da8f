import { Linking as WebLinking } from "react-native-web";

/**
 * Use `?link=` in the page's address to start the app with a link, and `Linking.emit("url", { url })` to open
 * one later.
 */
export const Linking = Object.assign(WebLinking, {
  getInitialURL: async () => new URLSearchParams(location.search).get("link"),
});
