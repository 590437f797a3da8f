/*
 * Draws the box that a layer shows: title, message, further content and the buttons, and moves the
 * focus to one button after mounting. It keeps no open state. The caller's `onPress` decides
 * whether a press closes anything.
 */
import { type ReactNode, useEffect, useId, useRef } from "react";
import { StyleSheet, Text, View } from "react-native-web";
import { typeface } from "../text/typeface";
import { TouchableOpacity } from "../touch/touchables";

/**
 * `text` is also the React key of the button, so it must be unique within one dialog.
 */
type DialogButton = { text: string; onPress(): void; destructive?: boolean };

type DialogProps = {
  role?: "alertdialog" | "dialog";
  title?: string;
  message?: string;
  children?: ReactNode;
  buttons: DialogButton[];
};

/** The frame of all dialogs of the phone. The last button has the focus, unless it deletes something. */
export function Dialog({ role = "dialog", title, message, children, buttons }: DialogProps) {
  // Ties the box to its title, which becomes its name for screen readers.
  const id = useId();
  const preferred = useRef<View>(null);
  // For Cancel and a destructive Delete this is 0, so Enter cancels. If every button is
  // destructive it is -1, no button gets the ref, and the focus stays where the layer put it.
  const preferredIndex = buttons.findLastIndex(({ destructive }) => !destructive);
  // Runs once, after the layout effect in which Layer takes the focus. As a layout effect it would
  // run before the one of its parent, and the layer would have the last word.
  useEffect(() => preferred.current?.focus(), []);

  return (
    <View role={role} aria-modal aria-labelledby={id} style={styles.box}>
      {title ? (
        <Text id={id} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {message ? <Text style={styles.message}>{message}</Text> : null}
      {children}
      <View style={[styles.buttons, buttons.length > 2 && styles.column]}>
        {buttons.map(({ text, onPress, destructive }, index) => (
          <TouchableOpacity
            key={text}
            ref={index === preferredIndex ? preferred : undefined}
            style={styles.button}
            onPress={onPress}
          >
            <Text style={[styles.label, destructive && styles.destructive]}>{text}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 312,
    maxWidth: "88%",
    maxHeight: "88%",
    borderRadius: 16,
    // Drawn only in high contrast.
    borderWidth: 1,
    borderColor: "transparent",
    paddingTop: 24,
    paddingBottom: 8,
    backgroundColor: "#fff",
    boxShadow: "0 12px 40px #0005",
  },
  title: { ...typeface, paddingHorizontal: 24, fontSize: 18, fontWeight: "600", color: "#222" },
  message: { ...typeface, paddingHorizontal: 24, marginTop: 12, fontSize: 15, lineHeight: 21, color: "#555" },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    marginTop: 16,
    paddingHorizontal: 12,
  },
  column: { flexDirection: "column", alignItems: "flex-end" },
  button: { minWidth: 64, paddingHorizontal: 12, paddingVertical: 14, borderRadius: 8 },
  label: { ...typeface, fontSize: 15, fontWeight: "600", textAlign: "center", color: "#4d7000" },
  destructive: { color: "#c62828" },
});
