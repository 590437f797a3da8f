import type { TextProps, TextStyle } from "react-native";
import { Text as WebText } from "react-native-web";

/** So many characters stay behind a cut in the middle. */
const END = 10;

/** The browser itself cuts a text only at its end. */
export function Text(props: TextProps) {
  const { children, ellipsizeMode, style } = props;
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
  return <WebText {...props} />;
}

/** A line that runs to the left overflows, and is cut, at its left. */
const head = {
  line: { direction: "rtl", textAlign: "left" } as TextStyle,
  text: { direction: "ltr", unicodeBidi: "isolate" } as TextStyle,
};

const middle = {
  line: { display: "flex" } as TextStyle,
  start: { flexShrink: 1, whiteSpace: "pre" } as TextStyle,
  end: { whiteSpace: "pre" } as TextStyle,
};
