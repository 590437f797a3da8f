/*
 * Decides which running animations hold up waiting work. A composed animation records its parts
 * here, so that marking it as a loop reaches everything inside it.
 */
import type { Animated } from "react-native";
import { InteractionManager } from "./InteractionManager";

type Animation = Animated.CompositeAnimation;

const partsOf = new WeakMap<Animation, Animation[]>();
const looping = new WeakSet<Animation>();

/** Work that waits for interactions also waits for this animation, unless it is a loop. */
export function countAsInteraction(animation: Animation): Animation {
  const counted: Animation = {
    ...animation,
    start(done) {
      // Asked at the start and not earlier, because a loop is built around an animation that
      // already exists.
      if (looping.has(counted)) return animation.start(done);
      const handle = InteractionManager.createInteractionHandle();
      animation.start((result) => {
        // The handle goes first, so it is released even if `done` throws.
        InteractionManager.clearInteractionHandle(handle);
        done?.(result);
      });
    },
  };
  return joinParts(counted, [animation]);
}

export function joinParts(whole: Animation, parts: Animation[]) {
  partsOf.set(whole, parts);
  return whole;
}

export const isLooping = (animation: Animation) => looping.has(animation);

export function markAsLooping(animation: Animation) {
  looping.add(animation);
  for (const part of partsOf.get(animation) ?? []) markAsLooping(part);
}
