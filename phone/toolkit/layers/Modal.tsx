/*
 * Keeps a modal on the page until its leaving animation is over. `visible` drives the layer and
 * the animation, while `present` decides whether anything is drawn. When the content has gone, it
 * reports back through `onGone`, and only then is it unmounted.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { createPortal } from "react-dom";
import type { ModalProps, NativeSyntheticEvent } from "react-native";
import { StyleSheet, View } from "react-native-web";
import { isMotionReduced } from "../../platform";
import { getPageCorner, getScreen } from "../places/screen";
import { Layer } from "./Layer";

const DURATION = 250;

const hidden: Record<string, Keyframe> = {
  fade: { opacity: 0 },
  slide: { transform: "translateY(100%)" },
};

type ContentProps = ModalProps & { onGone(): void };

function ModalContent({
  visible,
  animationType,
  transparent,
  onShow,
  onGone,
  children,
  testID,
  "aria-label": label,
}: ContentProps) {
  const content = useRef<View>(null);
  const arrived = useEffectEvent(() => (visible ? onShow?.({} as NativeSyntheticEvent<unknown>) : onGone()));

  // Runs on mount and whenever `visible` changes. Without an animation it reports at once.
  useEffect(() => {
    const away = hidden[animationType ?? "none"];
    if (!away || isMotionReduced()) return arrived();
    const element = content.current as unknown as HTMLElement;
    // The empty keyframe stands for the element's own style. After hiding, "forwards" holds the
    // last frame, or the content would flash back before it is unmounted.
    const animation = element.animate(visible ? [away, {}] : [{}, away], {
      duration: DURATION,
      easing: "ease-out",
      fill: visible ? "none" : "forwards",
    });
    animation.onfinish = () => arrived();
    // If `visible` flips midway, the cancelled animation does not finish, so it cannot unmount a
    // modal that was reopened.
    return () => animation.cancel();
  }, [visible, animationType]);

  return (
    <View
      ref={content}
      role="dialog"
      aria-modal
      aria-label={label}
      testID={testID}
      style={[
        StyleSheet.absoluteFill,
        { paddingTop: getPageTop(), backgroundColor: transparent ? "transparent" : "#fff" },
      ]}
    >
      <View style={{ flex: 1 }}>{children}</View>
    </View>
  );
}

/**
 * With the app's corner at 130 and the screen's top at 100, the content starts 30 lower, while the
 * background still fills the whole screen.
 */
const getPageTop = () => getPageCorner().y - getScreen().getBoundingClientRect().top;

export function Modal(props: ModalProps) {
  const visible = props.visible !== false;
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);
  if (!present) return null;

  const leave = () => {
    setPresent(false);
    props.onDismiss?.();
  };
  // The layer closes as soon as `visible` is false, so the back key already reaches what lies
  // below during the animation.
  return createPortal(
    <Layer open={visible} onBack={() => props.onRequestClose?.({} as NativeSyntheticEvent<unknown>)}>
      <ModalContent {...props} visible={visible} onGone={leave} />
    </Layer>,
    getScreen(),
  );
}
