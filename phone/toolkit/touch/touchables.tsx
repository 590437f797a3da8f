/*
 * Wraps the touchables of react-native-web so that they react to presses beside them and have the
 * role of a button. The slop is turned into a CSS variable in the style, next to a data attribute
 * that marks the element. The role is set through the ref once the element exists. `touchable`
 * does both for components that draw an element, and `TouchableWithoutFeedback` puts the slop on
 * its child instead.
 */
import { type ComponentType, cloneElement, type ReactElement, type Ref, useCallback } from "react";
import type {
  Insets,
  PressableProps,
  StyleProp,
  TouchableHighlightProps,
  TouchableOpacityProps,
  TouchableWithoutFeedbackProps,
  View,
  ViewStyle,
} from "react-native";
import {
  StyleSheet,
  Pressable as WebPressable,
  TouchableHighlight as WebTouchableHighlight,
  TouchableOpacity as WebTouchableOpacity,
  TouchableWithoutFeedback as WebTouchableWithoutFeedback,
} from "react-native-web";
import { passRef } from "../passRef";

type WithRef<Props> = Props & { ref?: Ref<View> };
type Touched = WithRef<
  Sloppy & Pick<PressableProps, "accessible" | "focusable" | "hitSlop"> & { onPress?: unknown }
>;
type Sloppy = { style?: unknown; dataSet?: object };

/**
 * CSS reads four values in this order, and `outset` joins them in it.
 */
const SIDES = ["Top", "Right", "Bottom", "Left"] as const;
const toInset = { Top: "top", Right: "right", Bottom: "bottom", Left: "left" } as const;

/** Browsers measure from inside the border, so its width is added. */
function outset(slop: number | Insets, style: unknown) {
  const box = StyleSheet.flatten(style as StyleProp<ViewStyle>) ?? {};
  return SIDES.map((side) => {
    // The width of a single side goes before the general one, and `??` lets a width of 0 count.
    const border = box[`border${side}Width`] ?? box.borderWidth ?? 0;
    const beyond = typeof slop === "number" ? slop : (slop[toInset[side]] ?? 0);
    // A slop of 20 at the left and top with a border of 3 gives "-23px -3px -3px -23px". Sides
    // without slop still reach over the border.
    return `${-(beyond + border)}px`;
  }).join(" ");
}

/** Adds an invisible area around the element that reacts to presses. */
function addSlop<Props extends Sloppy>(props: Props, hitSlop: number | Insets | null | undefined): Props {
  if (hitSlop == null) return props;
  const { style } = props;
  // The slop is worked out from the very style that is shown. If that is a function of the press
  // state, a border that changes with the state is followed too.
  const reach = (look: unknown) => [look, { "--slop": outset(hitSlop, look) }];
  return {
    ...props,
    dataSet: { ...props.dataSet, slop: "" },
    style: typeof style === "function" ? (state: unknown) => reach(style(state)) : reach(style),
  };
}

/**
 * Sets the role on the element: as a prop it would create a <button>, and buttons cannot contain others, as
 * touchables do.
 */
function useButtonRole({ ref, accessible, focusable, onPress }: Touched) {
  const isButton = accessible !== false && focusable !== false && onPress !== undefined;
  // React calls a ref again when the function changes. A new `isButton` therefore reaches an
  // element that is already mounted, and otherwise the function stays the same.
  return useCallback(
    (view: View | null) => {
      const element: unknown = view;
      const isElement = element instanceof Element; // else a component
      // A role that the element already has is kept.
      if (isElement && isButton && !element.hasAttribute("role")) element.setAttribute("role", "button");
      // Takes back the role when the touchable can no longer be pressed. A real <button> does not
      // match.
      if (isElement && !isButton && element.matches("div[role=button]")) element.removeAttribute("role");
      return passRef(ref, view);
    },
    [ref, isButton],
  );
}

/**
 * Called when the module loads, not while rendering: a new component type at each render would
 * mount the content anew.
 */
function touchable<Props extends object>(Base: ComponentType<Props>) {
  return function Touchable(props: WithRef<Props>) {
    const { hitSlop, ...rest } = props as Touched;
    const ref = useButtonRole(props as Touched);
    return <Base {...(addSlop(rest, hitSlop) as Props)} ref={ref} />;
  };
}

export const Pressable = touchable(WebPressable as ComponentType<PressableProps>);
export const TouchableOpacity = touchable(WebTouchableOpacity as ComponentType<TouchableOpacityProps>);
export const TouchableHighlight = touchable(WebTouchableHighlight as ComponentType<TouchableHighlightProps>);

/** Draws nothing itself. The area for presses is added to its only child. */
export function TouchableWithoutFeedback(props: WithRef<TouchableWithoutFeedbackProps>) {
  const { hitSlop, children, ...rest } = props;
  const ref = useButtonRole(props) as Ref<never>;
  const child = children as ReactElement<{ style?: StyleProp<ViewStyle> }>;
  // Without slop the child is passed on as it is. Otherwise it is cloned, with the slop measured
  // from its own border.
  return (
    <WebTouchableWithoutFeedback {...rest} ref={ref}>
      {hitSlop == null ? child : cloneElement(child, addSlop(child.props, hitSlop))}
    </WebTouchableWithoutFeedback>
  );
}
