/*
 * Shows a dialog with the pictures taken with the phone and a button for choosing a file. Both
 * ways lead through the same function, which reads the picture at the wanted size and hands it to
 * the waiting caller as a canvas. Cancelling hands over null. If reading fails, the dialog stays
 * open with a note, so the user can choose again.
 */
import { useEffect, useRef, useState } from "react";
import { FlatList, Image, StyleSheet, Text, TouchableOpacity } from "react-native";
import { formatLanguage } from "../formatLanguage";
import { Dialog } from "../toolkit/layers/Dialog";
import { askInLayer } from "../toolkit/layers/showLayer";
import { typeface } from "../toolkit/text/typeface";
import { gallery } from "./gallery";
import { readPicture } from "./readPicture";

/**
 * Sets both the number of columns in the list and the width of a cell: 3 gives a third of the row
 * each.
 */
const COLUMNS = 3;

type ChooserProps = { side: number; onChosen(picture: HTMLCanvasElement | null): void };

function Chooser({ side, onChosen }: ChooserProps) {
  const [taken, setTaken] = useState<Awaited<ReturnType<typeof gallery.list>>>([]);
  const [note, setNote] = useState("");
  // The file input is hidden. The button "Browse files" clicks it to open the browser's own file
  // dialog.
  const input = useRef<HTMLInputElement>(null);

  useEffect(() => {
    // If the list cannot be loaded, this is only logged: the grid stays empty and files can still
    // be browsed.
    gallery.list().then(setTaken, console.warn);
  }, []);

  // Takes a promise as well, so that a gallery picture that cannot be loaded ends in the same note
  // as a file that cannot be read.
  async function choose(file: Blob | Promise<Blob>) {
    // Replaces the note of an earlier failed attempt while the next one is running.
    setNote("Opening the picture…");
    try {
      onChosen(await readPicture(await file, side));
    } catch {
      setNote("This file holds no picture that can be shown here. Please choose another.");
    }
  }

  return (
    <Dialog
      title="Choose a picture"
      buttons={[
        { text: "Cancel", onPress: () => onChosen(null) },
        { text: "Browse files", onPress: () => input.current?.click() },
      ]}
    >
      <FlatList
        data={taken}
        numColumns={COLUMNS}
        keyExtractor={({ path }) => path}
        renderItem={({ item: { path, time } }) => (
          <TouchableOpacity
            role="button"
            aria-label={`Taken on ${time.toLocaleString(formatLanguage())}`}
            style={styles.cell}
            onPress={() => void choose(gallery.read(path))}
          >
            <Image source={{ uri: path }} style={styles.picture} />
          </TouchableOpacity>
        )}
        ListEmptyComponent={<Text style={styles.text}>No picture has been taken with this phone yet.</Text>}
        style={styles.pictures}
      />
      <Text role="status" style={styles.text}>
        {note}
      </Text>
      <input
        ref={input}
        type="file"
        accept="image/*"
        hidden
        onChange={({ currentTarget: { files } }) => files?.length && void choose(files[0])}
      />
    </Dialog>
  );
}

/**
 * Lets the user choose one of the phone's pictures or a file. The shorter side of the result is at most
 * `side` pixels. Null if the user has left the dialog.
 */
export const choosePicture = (side: number) =>
  askInLayer<HTMLCanvasElement | null>(null, (answer) => <Chooser side={side} onChosen={answer} />);

const styles = StyleSheet.create({
  pictures: { flexShrink: 1, marginTop: 16, paddingHorizontal: 20 },
  cell: { width: `${100 / COLUMNS}%`, padding: 3 },
  picture: { aspectRatio: 1, borderRadius: 4 },
  text: { ...typeface, marginHorizontal: 24, marginTop: 8, fontSize: 14, color: "#555" },
});
