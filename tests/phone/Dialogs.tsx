/*
 * Opens dialogs and other services of the phone from a column of buttons. The pickers, mail, the
 * question and the permission put their outcome into `answer`, which the text at the top shows:
 * some through a promise, mail through a callback, the question through the handlers of its
 * buttons. The modal view has its own `open` flag and can raise an alert while it is open.
 */
import { useState } from "react";
import {
  Alert,
  Linking,
  Modal,
  NativeModules,
  PermissionsAndroid,
  Share,
  StyleSheet,
  Text,
  View,
} from "react-native";
import { composeMail } from "#phone/mail";
import { pickDate, pickFromList } from "#phone/pickers";
import { Action } from "./Action";

/**
 * Index and height differ by 150: the 60 entries run from 150 cm to 209 cm.
 */
const heights = Array.from({ length: 60 }, (_, index) => `${150 + index} cm`);

export function Dialogs() {
  const [answer, setAnswer] = useState("Nothing yet");
  const [open, setOpen] = useState(false);
  // The text serves as label and as answer, so a press on "Delete" shows "Delete".
  const button = (text: string, style?: "cancel" | "destructive") => ({
    text,
    style,
    onPress: () => setAnswer(text),
  });

  async function askDate() {
    // Months count from 0: the limits are 1 January 1906 and 15 June 2012, and the date below is
    // 31 January 1990.
    const limits = { minimumDate: new Date(1906, 0, 1), maximumDate: new Date(2012, 5, 15) };
    const date = await pickDate({ date: new Date(1990, 0, 31), ...limits });
    setAnswer(date?.toDateString() ?? "No date");
  }

  async function askHeight() {
    const question = { title: "Height", items: heights, selected: 25, okText: "OK", cancelText: "Cancel" };
    const index = await pickFromList(question);
    // Compared with null because index 0 is a valid choice, 150 cm, which a test for truth would
    // report as "No height". The preselected 25 is 175 cm.
    setAnswer(index === null ? "No height" : heights[index]);
  }

  async function writeMail() {
    const path = await NativeModules.LoggerModule.getLogPath("A log");
    composeMail(
      {
        subject: "Error report",
        recipients: ["help@example.org"],
        body: "It stood still.",
        attachment: { path, type: "json", name: "consoleLog.txt" },
      },
      (error, outcome) => setAnswer(error?.message ?? outcome!),
    );
  }

  return (
    <>
      <Text>{answer}</Text>
      <Action name="Alert" onPress={() => Alert.alert("Sync complete", "Your watch is up to date.")} />
      <Action
        name="Question"
        onPress={() =>
          Alert.alert(
            "Delete this activity?",
            "It is removed from your watch as well.",
            [button("Cancel", "cancel"), button("Delete", "destructive")],
            { cancelable: true, onDismiss: () => setAnswer("Dismissed") },
          )
        }
      />
      <Action name="Date" onPress={askDate} />
      <Action name="List" onPress={askHeight} />
      <Action name="Modal" onPress={() => setOpen(true)} />
      <Action name="Share" onPress={() => Share.share({ message: "A run in the park" })} />
      <Action name="Mail" onPress={writeMail} />
      <Action
        name="Permission"
        onPress={() => PermissionsAndroid.request("android.permission.CAMERA").then(setAnswer)}
      />
      <Action name="Web page" onPress={() => Linking.openURL("https://example.org")} />
      <Modal visible={open} transparent animationType="slide" onRequestClose={() => setOpen(false)}>
        <View style={styles.sheet}>
          <Text>A modal view</Text>
          <Action name="Alert above it" onPress={() => Alert.alert("Above the modal")} />
          <Action name="Close" onPress={() => setOpen(false)} />
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { marginTop: "auto", padding: 24, gap: 16, backgroundColor: "#fff", boxShadow: "0 0 30px #0004" },
});
