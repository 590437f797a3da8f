import { Animated, InteractionManager } from "react-native";
import { expect, test } from "vitest";

test("work waits for an animation, never for one that loops", async () => {
  const order: string[] = [];
  const spinning = Animated.loop(
    Animated.sequence([
      Animated.timing(new Animated.Value(0), { toValue: 1, duration: 20, useNativeDriver: false }),
      Animated.timing(new Animated.Value(0), { toValue: 1, duration: 20, useNativeDriver: false }),
    ]),
  );
  spinning.start();
  Animated.timing(new Animated.Value(0), { toValue: 1, duration: 100, useNativeDriver: false }).start(() =>
    order.push("moved"),
  );
  await InteractionManager.runAfterInteractions(() => order.push("worked"));
  expect(order).toEqual(["moved", "worked"]);
  spinning.stop();
});
