/*
 * Puts the phone's pickers and slider next to a switch and a text field. The unit, date and level
 * live in state: a control reports a change, and the new value returns to it and to the text of
 * the first card. The button turns that card into a picture.
 */
import { useRef, useState } from "react";
import { findNodeHandle, Image, StyleSheet, Switch, Text, TextInput, View } from "react-native";
import { DateWheel, Wheel } from "#phone/pickers";
import { Slider } from "#phone/slider";
import { takeSnapshot } from "#phone/snapshot";
import { Action } from "./Action";

const units = ["Kilometres", "Miles", "Metres", "Feet", "Yards", "Nautical miles"];

export function Controls() {
  const [unit, setUnit] = useState(1);
  // Months count from 0, so this is 29 February 2000, a leap day.
  const [date, setDate] = useState(new Date(2000, 1, 29));
  const [level, setLevel] = useState(0.4);
  const [on, setOn] = useState(true);
  const [picture, setPicture] = useState<string>();
  const card = useRef<View>(null);

  async function photograph() {
    // `takeSnapshot` is given an element here, while React Native's types call a handle a number,
    // hence the double cast.
    const handle = findNodeHandle(card.current) as unknown as Element;
    setPicture(URL.createObjectURL(await takeSnapshot(handle)));
  }

  return (
    <>
      <View ref={card} style={styles.card}>
        <Text>{`${units[unit]}, ${date.toDateString()}, ${Math.round(level * 100)} %`}</Text>
      </View>
      <Wheel labels={units} selected={unit} onSelect={setUnit} accessibilityLabel="Unit" />
      <DateWheel date={date} onDateChange={setDate} />
      <Slider value={level} onValueChange={setLevel} accessibilityLabel="Level" />
      <Switch value={on} onValueChange={setOn} />
      <TextInput placeholder="A text field" style={styles.card} />
      <Action name="Picture of the first card" onPress={photograph} />
      {picture && <Image source={{ uri: picture }} style={styles.picture} resizeMode="contain" />}
    </>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 8, backgroundColor: "#fff" },
  picture: { height: 60 },
});
