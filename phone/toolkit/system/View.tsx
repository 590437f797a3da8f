import { type Ref, type RefObject, useContext, useRef } from "react";
import type { GestureResponderEvent, ViewProps } from "react-native";
import createElement from "react-native-web/dist/exports/createElement/index.js";
import StyleSheet from "react-native-web/dist/exports/StyleSheet/index.js";
import TextAncestorContext from "react-native-web/dist/exports/Text/TextAncestorContext.js";
import * as forwarded from "react-native-web/dist/modules/forwardedProps/index.js";
import pick from "react-native-web/dist/modules/pick/index.js";
import setPlatformMethods from "react-native-web/dist/modules/setPlatformMethods/index.js";
import useElementLayout from "react-native-web/dist/modules/useElementLayout/index.js";
import useMergeRefs from "react-native-web/dist/modules/useMergeRefs/index.js";
import useResponderEvents from "react-native-web/dist/modules/useResponderEvents/index.js";

type Props = ViewProps & { ref?: Ref<HTMLElement> };
type Watched = { host: RefObject<HTMLElement | null>; props: Props };

const OF_ELEMENT = new Set([
  ...Object.values(forwarded).flat(),
  "disabled",
  "lang",
  "onScroll",
  "onWheel",
  "pointerEvents",
]);

function Layout({ host, props }: Watched) {
  useElementLayout(host, "div", props.onLayout as never);
  return null;
}

function Touches({ host, props }: Watched) {
  useResponderEvents(host, props as never);
  return null;
}

const takesTouches = (props: Props) =>
  props.onStartShouldSetResponder ||
  props.onStartShouldSetResponderCapture ||
  props.onMoveShouldSetResponder ||
  props.onMoveShouldSetResponderCapture;

/** Browsers report a tap also as a click. If the view takes the tap, a touchable around it must not get that. */
const ownClicks = ({ onStartShouldSetResponder: takesTap }: Props) =>
  takesTap && {
    onClick: (event: GestureResponderEvent) => takesTap(event) && event.stopPropagation(),
  };

/** The toolkit prepares each of its views for measuring and touches. This one does so only when it is asked to. */
export function View(props: Props) {
  const host = useRef<HTMLElement>(null);
  const ref = useMergeRefs(host, setPlatformMethods as Ref<HTMLElement>, props.ref);
  const isInText = useContext(TextAncestorContext);
  const style = [styles.view$raw, isInText && styles.inText, props.style];
  return (
    <>
      {createElement("div", {
        ...ownClicks(props),
        ...pick(props as Record<string, unknown>, OF_ELEMENT),
        ref,
        style,
      })}
      {props.onLayout && <Layout host={host} props={props} />}
      {takesTouches(props) && <Touches host={host} props={props} />}
    </>
  );
}

const styles = StyleSheet.create({
  view$raw: {
    alignContent: "flex-start",
    alignItems: "stretch",
    backgroundColor: "transparent",
    border: "0 solid black",
    boxSizing: "border-box",
    display: "flex",
    flexBasis: "auto",
    flexDirection: "column",
    flexShrink: 0,
    listStyle: "none",
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: "relative",
    textDecoration: "none",
    zIndex: 0,
  },
  inText: { display: "inline-flex" },
});
