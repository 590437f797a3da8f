import type { ComponentType } from "react";
import type { Animated as NativeAnimated } from "react-native";
import { Animated as WebAnimated } from "react-native-web";
import { isMotionReduced } from "../../platform";
import { FlatList, SectionList } from "../scroll/lists";
import { ScrollView } from "../scroll/ScrollView";
import { countAsInteraction, isLooping, joinParts, markAsLooping } from "./interactions";
import "./writeDirectly";

type Value = NativeAnimated.Value | NativeAnimated.ValueXY;
type Config = { isInteraction?: boolean; useNativeDriver?: boolean };
type Animation = NativeAnimated.CompositeAnimation;

/** Ends in the next frame, so that whoever waits for the end is told as always. In milliseconds. */
const AT_ONCE = 1;

/** Removes the option for the native driver, which does not exist here and only causes a warning. */
const drive =
  <C extends Config>(make: (value: Value, config: C) => Animation) =>
  (value: Value, config: C) => {
    const animation = make(value, { ...config, useNativeDriver: false });
    return (config.isInteraction ?? !config.useNativeDriver) ? countAsInteraction(animation) : animation;
  };

/** If the user wants less motion, the value jumps to its end. Loops go on: they show that something is under way. */
const move =
  <C extends Config & { toValue: unknown }>(make: (value: Value, config: C) => Animation) =>
  (value: Value, config: C) => {
    const moving = make(value, config);
    const jump = WebAnimated.timing(value, {
      ...config,
      duration: AT_ONCE,
    } as NativeAnimated.TimingAnimationConfig);
    const animation: Animation = {
      ...moving,
      start: (done) => (isMotionReduced() && !isLooping(animation) ? jump : moving).start(done),
    };
    return animation;
  };

/** Removes `collapsable`, which SVG elements would pass on to the page. */
// biome-ignore lint/suspicious/noExplicitAny: any component can be animated
function createAnimatedComponent(Component: ComponentType<any>) {
  return WebAnimated.createAnimatedComponent(({ collapsable: _, ...props }: { collapsable?: boolean }) => (
    <Component {...props} />
  ));
}

export const Animated = {
  ...WebAnimated,
  timing: drive(move(WebAnimated.timing)),
  spring: drive(move(WebAnimated.spring)),
  decay: drive(WebAnimated.decay),
  sequence: (parts: Animation[]) => joinParts(WebAnimated.sequence(parts), parts),
  parallel: (parts: Animation[], config?: NativeAnimated.ParallelConfig) =>
    joinParts(WebAnimated.parallel(parts, config), parts),
  stagger: (time: number, parts: Animation[]) => joinParts(WebAnimated.stagger(time, parts), parts),
  loop(animation: Animation, config?: NativeAnimated.LoopAnimationConfig) {
    markAsLooping(animation);
    return WebAnimated.loop(animation, config);
  },
  event: (mapping: Parameters<typeof WebAnimated.event>[0], config?: object) =>
    WebAnimated.event(mapping, { ...config, useNativeDriver: false }),
  createAnimatedComponent,
  ScrollView: createAnimatedComponent(ScrollView),
  FlatList: createAnimatedComponent(FlatList),
  SectionList: createAnimatedComponent(SectionList),
};
