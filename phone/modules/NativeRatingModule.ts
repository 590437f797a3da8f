import { getPlatform } from "../platform";

const STARS = [5, 4, 3, 2, 1];

export const NativeRatingModule = {
  isNativeRatingAvailable: async () => getPlatform() === "ios",

  async requestNativeRating() {
    const { Alert } = await import("react-native");
    Alert.alert("Enjoying Kinetra?", "Choose how many stars you give it.", [
      ...STARS.map((count) => ({ text: "★".repeat(count) })),
      { text: "Not Now", style: "cancel" },
    ]);
  },
};
