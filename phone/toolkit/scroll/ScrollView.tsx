import { type Ref, useEffect, useEffectEvent, useRef, useState } from "react";
import type { ScrollViewProps, ViewStyle } from "react-native";
import { ScrollView as WebScrollView } from "react-native-web";
import { isMotionReduced } from "../../platform";
import { Keyboard } from "../keyboard/Keyboard";
import { passRef } from "../passRef";
import { getAxis } from "./axis";
import { dragWithMouse } from "./dragWithMouse";
import { SnapStops } from "./SnapStops";
import { watchScrolling } from "./watchScrolling";

type Props = ScrollViewProps & { ref?: Ref<WebScrollView> };

/** A hidden view cannot scroll, so it waits until the view has a size. That is still before it is painted. */
function startAt(node: HTMLElement, { x = 0, y = 0 }: { x?: number; y?: number }) {
  const firstSize = new ResizeObserver(() => {
    if (!node.clientHeight) return;
    firstSize.disconnect();
    node.scroll(x, y);
  });
  firstSize.observe(node);
}

/** If the user wants less motion, the view jumps. */
function glideOnlyIfWanted(view: WebScrollView) {
  const { scrollTo } = view;
  view.scrollTo = ({ animated = true, ...place }: { animated?: boolean }) =>
    scrollTo({ ...place, animated: animated && !isMotionReduced() });
}

/** Sizes in the direction of scrolling. Measured only if the view snaps. */
function useLengths(props: Props, snaps: boolean) {
  const [lengths, setLengths] = useState({ view: 0, content: 0 });
  const keep = (which: "view" | "content", length: number) =>
    setLengths((old) => (old[which] === length ? old : { ...old, [which]: length }));
  if (!snaps) return { ...lengths, handlers: undefined };

  const handlers: ScrollViewProps = {
    onLayout(event) {
      const { width, height } = event.nativeEvent.layout;
      keep("view", props.horizontal ? width : height);
      props.onLayout?.(event);
    },
    onContentSizeChange(width, height) {
      keep("content", props.horizontal ? width : height);
      props.onContentSizeChange?.(width, height);
    },
  };
  return { ...lengths, handlers };
}

/** The browser scrolls by itself. Dragging with a mouse is added. */
export function ScrollView(props: Props) {
  const { ref, pagingEnabled, snapToInterval, snapToOffsets, snapToAlignment = "start", ...rest } = props;
  const { contentOffset, keyboardDismissMode, children, ...base } = rest;
  const horizontal = Boolean(props.horizontal);
  const node = useRef<HTMLElement | null>(null);
  const lengths = useLengths(props, Boolean(pagingEnabled || snapToInterval));
  const step = pagingEnabled ? lengths.view : (snapToInterval ?? 0);
  const snaps = step > 0 || snapToOffsets !== undefined;
  const stops = pagingEnabled
    ? lengths.content / step
    : lengths.content && 1 + Math.round((lengths.content - lengths.view) / step);

  const getStep = useEffectEvent(() => step);
  const getStart = useEffectEvent(() => contentOffset);
  const tell = useEffectEvent<Parameters<typeof watchScrolling>[1]>((phase, event) => {
    if (phase === "onScrollBeginDrag" && (keyboardDismissMode ?? "none") !== "none") Keyboard.dismiss();
    props[phase]?.(event);
  });

  useEffect(() => {
    const scroller = node.current as HTMLElement;
    const start = getStart();
    if (start) startAt(scroller, start);
    const watch = watchScrolling(scroller, (phase, event) => tell(phase, event));
    const stopDragging = dragWithMouse(scroller, {
      axis: getAxis(horizontal),
      getStep: () => getStep(),
      onHold: watch.hold,
    });
    return () => {
      stopDragging();
      watch.stop();
    };
  }, [horizontal]);

  const keepNode = (view: WebScrollView | null) => {
    node.current = view as unknown as HTMLElement | null;
    if (view) glideOnlyIfWanted(view);
    return passRef(ref, view);
  };

  const scrolling = {
    // Not for the other direction: a view with nothing to scroll would keep the finger from the view around it.
    overscrollBehaviorX: horizontal ? "contain" : undefined,
    /** Elements that get the focus must not stop below the tab bar. */
    scrollPaddingBottom: props.scrollIndicatorInsets?.bottom,
    scrollSnapType: snaps ? `${horizontal ? "x" : "y"} mandatory` : undefined,
  } as ViewStyle;

  return (
    <WebScrollView
      {...base}
      {...lengths.handlers}
      ref={keepNode}
      scrollEventThrottle={props.scrollEventThrottle || 1}
      style={[scrolling, props.style]}
    >
      {children}
      {snaps && (
        <SnapStops
          offsets={snapToOffsets ?? stops}
          step={step}
          align={snapToAlignment}
          horizontal={horizontal}
          onlyNext={Boolean(pagingEnabled)}
        />
      )}
    </WebScrollView>
  );
}
