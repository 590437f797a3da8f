/*
 * Shows list items, the two ways to pick from a list, and the context menu. Switch, Country and
 * Menu each hold the state that their control reports back, so a choice is visible at once. In
 * Country the inline picker and the one opened from the list item share a single value, so a
 * choice made in either shows up in the other and in the subtitle.
 */
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { KinetraListPicker } from "@ui/Controls/Lists/KinetraListPicker";
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { pictures } from "@ui/Pictures/pictures";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

const countries = ["Belgium", "Denmark", "France", "Germany", "Netherlands", "Spain"];

/**
 * The item does not flip itself: it displays isOn and reports the toggle, and the state changes
 * here. The disabled example keeps its own state, which starts switched on.
 */
function Switch({ disabled = false }) {
  const [isOn, setIsOn] = useState(true);
  return (
    <KinetraListItem
      title="Auto-pause"
      subtitle="Stops the clock when you stop"
      action="toggle"
      isToggleOn={isOn}
      onToggled={() => setIsOn(!isOn)}
      disabled={disabled}
    />
  );
}

function Country() {
  // The first value has to be one of countries, since both pickers receive it as the current
  // choice.
  const [value, setValue] = useState("Netherlands");
  // showListPicker takes pairs of label and value, the inline picker plain strings. Using the name
  // for both parts lets the two share value and setValue without a conversion.
  const items = countries.map((label) => ({ label, value: label }));
  return (
    <>
      <KinetraListItem
        title="Country"
        subtitle={value}
        action="click"
        onItemClicked={() => showListPicker("Country", "OK", "Cancel", items, value, setValue)}
      />
      <View style={{ height: 260, marginHorizontal: -16 }}>
        <KinetraListPicker
          aria-label="Country"
          itemStrings={countries}
          value={value}
          onValueChange={setValue}
          doneLabel="Done"
          cancelLabel="Cancel"
        />
      </View>
    </>
  );
}

function Menu({ useDarkTheme = false }) {
  // The choice is exposed only through the aria-label of the surrounding view, so nothing on the
  // screen changes after a selection. The id is converted with String before it is stored as text.
  const [chosen, setChosen] = useState("nothing");
  const items = [
    { text: "EDIT", icon: pictures.pencil },
    { text: "HELP", icon: pictures.ic_help },
  ];
  return (
    <View
      aria-label={`Chosen: ${chosen}`}
      style={{ padding: 12, alignItems: "flex-end", backgroundColor: useDarkTheme ? "#2f2f2f" : "#d8ddd2" }}
    >
      <KinetraContextMenu
        items={items}
        onItemSelected={(id) => setChosen(String(id))}
        useDarkTheme={useDarkTheme}
      />
    </View>
  );
}

/**
 * The items cover each decoration with and without an info button as listed; two of them have no
 * click handler, which shows the decoration alone.
 */
export const examples: Example[] = [
  {
    name: "KinetraListItem",
    element: (
      <View style={{ marginHorizontal: -16 }}>
        <KinetraListItem
          title="Goals"
          subtitle="Steps, distance and sleep"
          icon={pictures.ic_goalflag_small}
          action="nextScreen"
          onItemClicked={() => {}}
        />
        <Switch />
        <Switch disabled />
        <KinetraListItem title="Storing" action="click" decorationType="spinner" />
        <KinetraListItem title="Stored" action="click" decorationType="tick-mark" />
        <KinetraListItem
          title="Look here"
          action="click"
          decorationType="exclamation-mark"
          hasInfo
          onInfoClicked={() => {}}
        />
        <KinetraListItem
          title="Not stored"
          action="click"
          decorationType="redCross-mark"
          hasInfo
          onInfoClicked={() => {}}
        />
      </View>
    ),
  },
  { name: "KinetraListPicker, showListPicker", element: <Country /> },
  {
    name: "KinetraContextMenu",
    element: (
      <>
        <Menu />
        <Menu useDarkTheme />
      </>
    ),
  },
];
