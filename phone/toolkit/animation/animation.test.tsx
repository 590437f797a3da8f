/*
 * Runs animations in a real browser and looks at what they leave on the page and whom they tell.
 * The first tests cover waiting work, loops and reduced motion; the others check when a frame is
 * written straight to an element and when React has to render it.
 */
import { Animated, InteractionManager, View, type ViewProps } from "react-native";
import Svg, { Circle } from "react-native-svg";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";

test("work waits for an animation, never for one that loops", async () => {
  const order: string[] = [];
  // Each timing in here would count as an interaction by itself. The loop marks the sequence and,
  // through it, both parts, so none of them takes a handle when it starts.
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
  // The result has its own `then`, so it can be awaited like a promise.
  await InteractionManager.runAfterInteractions(() => order.push("worked"));
  expect(order).toEqual(["moved", "worked"]);
  spinning.stop();
});

test("without motion a value jumps to its end, whoever waits is told, and loops go on", async () => {
  // Every media query now matches, the one for reduced motion included.
  vi.spyOn(window, "matchMedia").mockReturnValue({ matches: true } as MediaQueryList);
  onTestFinished(() => void vi.restoreAllMocks());
  const [moved, turning] = [new Animated.Value(0), new Animated.Value(0)];
  const [ended, shown] = [vi.fn(), vi.fn()];
  moved.addListener(({ value }) => shown(value));
  const long = { toValue: 1, duration: 60_000, useNativeDriver: false };
  const loop = Animated.loop(Animated.timing(turning, long));
  loop.start();
  Animated.spring(moved, long).start(ended);
  // The jump lasts one millisecond instead of none, so its end comes with a later frame and not
  // from within `start`.
  expect(ended).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(ended).toHaveBeenCalledWith({ finished: true }));
  // A single call with 1 proves that no value in between was shown.
  expect(shown.mock.calls).toEqual([[1]]);
  // After a few frames of a minute-long turn the value has hardly left 0.
  turning.stopAnimation((value) => expect(value).toBeLessThan(0.1));
  loop.stop();
});

test("each frame reaches the element without a render", async () => {
  const renders = vi.fn();
  const Box = Animated.createAnimatedComponent((props: ViewProps) => {
    renders();
    return <View {...props} />;
  });
  const Dot = Animated.createAnimatedComponent(Circle);
  const value = new Animated.Value(0.25);
  // At 0.25 the radius is 10, and at 0.5 it is 20.
  const radius = value.interpolate({ inputRange: [0, 1], outputRange: [0, 40] });
  const color = value.interpolate({ inputRange: [0, 1], outputRange: ["#000000", "#ff0000"] });
  // The shadow's offset is an object without an animated value. It must not keep the box from
  // being written directly.
  await render(
    <>
      <Box
        testID="box"
        style={{
          opacity: value,
          width: radius,
          backgroundColor: color,
          transform: [{ translateX: radius }],
          shadowOffset: { width: 0, height: 2 },
        }}
      />
      <Svg>
        <Dot testID="dot" r={radius} strokeDashoffset={value} />
      </Svg>
    </>,
  );
  // Only renders after the first appearance count.
  const before = renders.mock.calls.length;
  value.setValue(0.5);
  const { style } = page.getByTestId("box").element() as HTMLElement;
  expect([style.opacity, style.width, style.transform]).toEqual(["0.5", "20px", "translateX(20px)"]);
  // Half of 255 is 127.5, which may be rounded either way.
  expect(style.backgroundColor).toMatch(/^rgba?\(12[78], 0, 0/);
  const dot = page.getByTestId("dot").element();
  expect([dot.getAttribute("r"), dot.getAttribute("stroke-dashoffset")]).toEqual(["20", "0.5"]);
  expect(renders).toHaveBeenCalledTimes(before);
});

test("a render in between leaves every style as it should be", async () => {
  const value = new Animated.Value(1);
  const draw = (held: boolean) => (
    <Animated.View testID="moved" style={{ opacity: held ? value : 1, top: held ? 0 : 5 }} />
  );
  const { rerender } = await render(draw(true));
  const { style } = page.getByTestId("moved").element() as HTMLElement;
  value.setValue(0.4);
  await rerender(draw(true));
  // The direct write and the render that followed must agree.
  expect(style.opacity).toBe("0.4");
  // The opacity returns to a fixed 1, the same value as in the first render. A 0.4 left over from
  // the direct write would show here.
  await rerender(draw(false));
  expect([style.opacity, style.top]).toEqual(["1", "5px"]);
});

test("a component that hands its style further in is rendered", async () => {
  // The frame itself never carries the opacity, so there is nothing on it to write to.
  const Framed = Animated.createAnimatedComponent(({ style, ...frame }: ViewProps) => (
    <View {...frame}>
      <View testID="inner" style={style} />
    </View>
  ));
  const value = new Animated.Value(0);
  await render(<Framed style={{ opacity: value }} />);
  value.setValue(0.5);
  const { style } = page.getByTestId("inner").element() as HTMLElement;
  // This value arrives with a render, so the test has to wait, unlike after a direct write.
  await vi.waitFor(() => expect(style.opacity).toBe("0.5"));
});
