/*
 * Lets the user pick a wrist with radio buttons under two pictures. The choice lives in local
 * state until the done button reports it and closes the page; the back button in the header closes
 * the page without reporting anything.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraRadioButton } from "@ui/Controls/Toggles/KinetraRadioButton";
import { Theme } from "@ui/Theme/Theme";
import { useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import type { WristPlacementProps } from "./WristPlacementPresenter";
import { leftWrist, rightWrist } from "./wristPictures";

export function WristPlacementView(props: WristPlacementProps) {
  const { wristPlacementValues: values, wristPlacementTitle: title, onValueChanged, onBack } = props;
  // The prop gives only the starting value. useState ignores it on later renders, so a new prop
  // does not overwrite what the user has picked.
  const [chosen, setChosen] = useState(props.wristPlacementSelectedValue);

  // Reports the choice even if it is unchanged, and does so before leaving. The caller has to cope
  // with receiving the value it already has.
  function finish() {
    onValueChanged(chosen);
    onBack();
  }

  // The radio button works with positions and the state with texts, so values translates both
  // ways: with ["Left", "Right"] and "Right" chosen, indexOf gives 1, and picking position 0
  // stores "Left".
  return (
    <View style={Theme.styles.page}>
      <KinetraHeader onBack={onBack} />
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.titles}>
          <KinetraLabel role="heading" testID="wristPlacementTitle" style={Theme.styles.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel testID="wristPlacementSubtitle" style={Theme.styles.subtitle}>
            {props.wristPlacementSubtitle}
          </KinetraLabel>
        </View>
        <View style={styles.wrists}>
          <Image source={leftWrist} />
          <Image source={rightWrist} />
        </View>
        <KinetraRadioButton
          aria-label={title}
          options={values}
          selected={values.indexOf(chosen)}
          margins={[96, 0]}
          onSelectionChanged={(index) => setChosen(values[index])}
          style={styles.choice}
        />
      </ScrollView>
      <View style={styles.footer}>
        <KinetraButton onPress={finish} style={[Theme.styles.buttonTextPrimary, styles.done]}>
          {props.doneLabel}
        </KinetraButton>
      </View>
    </View>
  );
}

/**
 * The footer lies outside the scroll view, so the done button stays visible while the content
 * scrolls.
 */
const styles = StyleSheet.create({
  body: { alignItems: "center", paddingVertical: 24 },
  titles: { paddingHorizontal: 32 },
  wrists: { flexDirection: "row", gap: 24, marginTop: 40, marginBottom: 24 },
  choice: { justifyContent: "center" },
  footer: { alignItems: "center", paddingVertical: 24 },
  done: { minWidth: 160 },
});
