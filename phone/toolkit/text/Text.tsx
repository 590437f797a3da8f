import { Children, type ReactNode } from "react";
import type { TextProps, TextStyle } from "react-native";
import { Text as WebText } from "react-native-web";
import { styleOfText } from "./styleOfText";

/** Number of characters that stay visible at the end if the middle is cut. */
const END = 10;

const isElement = (part: ReactNode) => typeof part === "object";

/**
 * A browser that translates the page replaces its letters. Where these stand beside other parts, React would go on
 * writing to the old ones, unless they have an element of their own.
 */
function inElements(parts: ReactNode) {
  if (!Array.isArray(parts)) return parts;
  const shown = Children.toArray(parts);
  if (!shown.some(isElement)) return shown.join("");
  return Children.map(parts, (part) => (isElement(part) ? part : <span>{part}</span>));
}

/** Browsers can cut a text only at its end. The other ways are added here. */
export function Text(props: TextProps) {
  const { ellipsizeMode } = props;
  const children = inElements(props.children);
  const style = styleOfText(props);
  if (ellipsizeMode === "head")
    return (
      <WebText {...props} style={[style, head.line]}>
        <WebText style={head.text}>{children}</WebText>
      </WebText>
    );
  if (ellipsizeMode === "middle" && typeof children === "string")
    return (
      <WebText {...props} style={[style, middle.line]}>
        <WebText numberOfLines={1} style={middle.start}>
          {children.slice(0, -END)}
        </WebText>
        <WebText style={middle.end}>{children.slice(-END)}</WebText>
      </WebText>
    );
  return (
    <WebText {...props} style={style}>
      {children}
    </WebText>
  );
}

/** A line that runs from right to left is cut at its left end. */
const head = {
  line: { direction: "rtl", textAlign: "left" } as TextStyle,
  text: { direction: "ltr", unicodeBidi: "isolate" } as TextStyle,
};

const middle = {
  line: { display: "flex" } as TextStyle,
  start: { flexShrink: 1, whiteSpace: "pre" } as TextStyle,
  end: { whiteSpace: "pre" } as TextStyle,
};
