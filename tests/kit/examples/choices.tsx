/*
 * Shows the controls with which a user chooses or enters something. Where a control reports its
 * value to the parent, a small component keeps that value in state and hands it back, so the
 * example reacts as it would on a screen. The disabled variants and those that can do without a
 * parent's state are written directly into the list.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraPINPad } from "@ui/Controls/Inputs/KinetraPINPad";
import { KinetraSlider } from "@ui/Controls/KinetraControls";
import { KinetraMultipleChoiceOverlayView } from "@ui/Controls/MultipleChoice/KinetraMultipleChoiceOverlayView";
import { KinetraCheckBox } from "@ui/Controls/Toggles/KinetraCheckBox";
import { KinetraRadioButton } from "@ui/Controls/Toggles/KinetraRadioButton";
import { KinetraToggle } from "@ui/Controls/Toggles/KinetraToggle";
import { KinetraToggleButton } from "@ui/Controls/Toggles/KinetraToggleButton";
import { StarsRatingView } from "@ui/Controls/Toggles/StarsRatingView";
import { pictures } from "@ui/Pictures/pictures";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

const row = { flexDirection: "row", alignItems: "center", gap: 24 } as const;

/**
 * The reported value comes back as `initialChecked`, so the prop agrees with what the user last
 * chose whenever this renders again. The long label shows how the text wraps beside the box.
 */
function CheckBox() {
  const [isChecked, setChecked] = useState(false);
  return (
    <KinetraCheckBox initialChecked={isChecked} onChange={setChecked} fontSize={12}>
      Send me news about training, products and events, a few times a year and never more
    </KinetraCheckBox>
  );
}

function Toggle() {
  const [isOn, setOn] = useState(false);
  // The new state is worked out from `isOn` here and not taken from the callback. Without the
  // setter the toggle would be handed the same `isOn` again.
  return <KinetraToggle aria-label="Auto-pause" isOn={isOn} onToggled={() => setOn(!isOn)} />;
}

/**
 * Steps of 1 from 1 to 5 give five positions, and the start value 3 is the middle one.
 */
function Level() {
  const [value, setValue] = useState(3);
  return (
    <KinetraSlider
      accessibilityLabel="Level"
      minimumValue={1}
      maximumValue={5}
      step={1}
      value={value}
      onValueChange={setValue}
    />
  );
}

function Pin() {
  const [pin, setPin] = useState<number | null>(null);
  // Null means nothing has been entered yet and shows no error. 1234 is the accepted PIN; 5678
  // sets `isError` alone, and 0 sets both `isError` and `clear`.
  return <KinetraPINPad onPinInserted={setPin} isError={pin !== null && pin !== 1234} clear={pin === 0} />;
}

/**
 * Both options and the cancel button share `hide`, so any of them closes the overlay and nothing
 * is actually shared or copied. The minimum height reserves room for the overlay even while it is
 * closed.
 */
function MultipleChoice() {
  const [isOverlayShown, setShown] = useState(false);
  const hide = () => setShown(false);
  return (
    <View style={{ minHeight: 320 }}>
      <KinetraButton onPress={() => setShown(true)}>Share</KinetraButton>
      <KinetraMultipleChoiceOverlayView
        isOverlayShown={isOverlayShown}
        multipleChoiceOverlayOptions={[
          { optionIcon: pictures.pencil, optionText: "Share image", onOptionPressed: hide },
          { optionIcon: pictures.ic_help, optionText: "Copy link", onOptionPressed: hide },
        ]}
        cancelDialogButtonText="Cancel"
        onCancelPressed={hide}
      />
    </View>
  );
}

/**
 * The German texts test how the radio button copes with long labels, and here no option is
 * preselected. The toggle buttons range from two to four labels, and one has icons in place of
 * text.
 */
export const examples: Example[] = [
  { name: "KinetraCheckBox", element: <CheckBox /> },
  {
    name: "KinetraCheckBox, disabled",
    element: (
      <KinetraCheckBox initialChecked disabled>
        Include logs
      </KinetraCheckBox>
    ),
  },
  {
    name: "KinetraRadioButton",
    element: <KinetraRadioButton options={["Female", "Male", "Other"]} selected={1} />,
  },
  {
    name: "KinetraRadioButton, long texts",
    element: (
      <KinetraRadioButton options={["Auf dem linken Handgelenk", "Auf dem rechten Handgelenk", "Beides"]} />
    ),
  },
  {
    name: "KinetraToggle",
    element: (
      <View style={row}>
        <Toggle />
        <KinetraToggle aria-label="On" isOn disabled onToggled={() => {}} />
      </View>
    ),
  },
  {
    name: "KinetraToggleButton",
    element: (
      <View style={{ alignItems: "flex-start", gap: 16 }}>
        <KinetraToggleButton
          testID="Period"
          buttons={[{ label: "Weekly" }, { label: "Monthly" }]}
          initialState={1}
        />
        <KinetraToggleButton
          buttons={[{ label: "Splits" }, { label: "Laps" }, { label: "Intervals" }, { label: "Runs" }]}
        />
        <KinetraToggleButton disabled buttons={[{ icon: pictures.ic_help }, { icon: pictures.ic_trendUp }]} />
      </View>
    ),
  },
  { name: "KinetraSlider", element: <Level /> },
  {
    name: "StarsRatingView",
    element: <StarsRatingView ratingCallback={(stars) => console.log("stars", stars)} />,
  },
  { name: "KinetraPINPad", element: <Pin /> },
  { name: "KinetraMultipleChoiceOverlayView", element: <MultipleChoice /> },
];
