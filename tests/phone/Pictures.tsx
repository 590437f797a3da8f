/*
 * Gets a picture from the camera or from the picker and shows it in a square card, which can then
 * be shared. Both sources give a promise of a path, which `keep` turns into state. The text at the
 * bottom shows the answer to the permission request, the message of a failed picture or whether
 * the card was shared.
 */
import { useRef, useState } from "react";
import {
  findNodeHandle,
  Image,
  NativeModules,
  PermissionsAndroid,
  StyleSheet,
  Text,
  View,
} from "react-native";
import { Camera, type CameraHandle, type CameraType, type FlashMode } from "#phone/camera";
import { Action } from "./Action";

export function Pictures() {
  const camera = useRef<CameraHandle>(null);
  const card = useRef<View>(null);
  const [type, setType] = useState<CameraType>("back");
  const [flash, setFlash] = useState<FlashMode>("off");
  const [path, setPath] = useState<string>();
  const [answer, setAnswer] = useState("");
  // The second argument of `then` handles a rejection of `work` itself, so a failed picture ends
  // as text and the previous path stays.
  const keep = (work: Promise<{ path: string }>) =>
    work.then(
      (picture) => setPath(picture.path),
      (error: Error) => setAnswer(error.message),
    );
  const askForCamera = () => PermissionsAndroid.request("android.permission.CAMERA").then(setAnswer);
  // The handle is that of the whole card: the picture and the dark band over its left 112 points.
  const share = () =>
    NativeModules.SocialShareModule.share(
      findNodeHandle(card.current),
      "https://example.org/run",
      "",
      "A run in the park",
      "My run",
    );

  return (
    <>
      <Action name="Ask for the camera" onPress={askForCamera} />
      <Camera ref={camera} type={type} flash={flash} style={styles.square} />
      <Action name="Take a picture" onPress={() => camera.current && keep(camera.current.capture())} />
      <Action name={`Camera: ${type}`} onPress={() => setType(type === "back" ? "front" : "back")} />
      <Action name={`Flash: ${flash}`} onPress={() => setFlash(flash === "off" ? "on" : "off")} />
      <Action
        name="Choose a picture"
        onPress={() =>
          keep(NativeModules.ImageCropPicker.openPicker({ width: 640, height: 640, cropping: true }))
        }
      />
      <View ref={card} style={styles.square}>
        {path && <Image source={{ uri: path }} style={StyleSheet.absoluteFill} />}
        <View style={styles.band} />
      </View>
      <Action
        name="Share it"
        onPress={() => share().then((isShared: boolean) => setAnswer(String(isShared)))}
      />
      <Text>{answer}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  square: { width: "100%", aspectRatio: 1, backgroundColor: "#333" },
  band: { position: "absolute", top: 0, bottom: 0, left: 0, width: 112, backgroundColor: "#0008" },
});
