/*
 * Asks for one item of a list in a dialog with radio buttons. A press or a key changes only the
 * state `picked`, and the caller gets the index when OK is pressed. The list is one stop for Tab,
 * since only the picked row is focusable; the arrow keys move on from there.
 */
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { Dialog } from "../toolkit/layers/Dialog";
import { askInLayer } from "../toolkit/layers/showLayer";
import { typeface } from "../toolkit/text/typeface";
import { chooseRadioByKey } from "./chooseByKey";

type ListQuestion = { title: string; items: string[]; selected: number; okText: string; cancelText: string };
type ListDialogProps = ListQuestion & { onDone(index: number | null): void };

/**
 * Serves both as the height of an item and for the scroll offset, which would miss its row if the
 * two differed.
 */
const ROW = 48;

function ListDialog({ title, items, selected, okText, cancelText, onDone }: ListDialogProps) {
  const [picked, setPicked] = useState(selected);
  const list = useRef<ScrollView>(null);
  // Leaves two rows visible above the selected one: for index 30 it scrolls to 28 * 48 = 1344. For
  // 0 and 1 the offset is not positive, and the list stays at its top. It depends on `selected`,
  // not `picked`, so a press does not move the list.
  useEffect(() => list.current?.scrollTo({ y: (selected - 2) * ROW, animated: false }), [selected]);

  // Made anew in each render, because the keys count from the current `picked`. The handler finds
  // the radio to focus by its position, so the rows must keep the order of `items`.
  const byKey: object = { onKeyDown: chooseRadioByKey(items, picked, setPicked) };

  return (
    <Dialog
      title={title}
      buttons={[
        { text: cancelText, onPress: () => onDone(null) },
        { text: okText, onPress: () => onDone(picked) },
      ]}
    >
      <ScrollView {...byKey} ref={list} role="radiogroup" style={styles.list}>
        {items.map((item, index) => (
          <TouchableOpacity
            key={item}
            role="radio"
            aria-checked={index === picked}
            focusable={index === picked}
            style={styles.item}
            onPress={() => setPicked(index)}
          >
            <View style={[styles.mark, index === picked && styles.checked]} />
            <Text style={styles.label}>{item}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </Dialog>
  );
}

/**
 * The phone's list dialog. Completes with the index of the chosen item, or with null if the user has left the
 * dialog.
 */
export const pickFromList = (question: ListQuestion) =>
  askInLayer<number | null>(null, (answer) => <ListDialog {...question} onDone={answer} />);

const styles = StyleSheet.create({
  list: { marginTop: 12, flexGrow: 0 },
  item: { height: ROW, flexDirection: "row", alignItems: "center", paddingHorizontal: 24, outlineOffset: -2 },
  mark: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, borderColor: "#888" },
  checked: { borderWidth: 6, borderColor: "#4d7000" },
  label: { ...typeface, marginLeft: 16, fontSize: 16, color: "#222" },
});
