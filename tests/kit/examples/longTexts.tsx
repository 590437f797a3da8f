/*
 * Puts long German texts into cards, metrics, toggle buttons, list items and the list picker, to
 * show how their layouts cope with words that hardly fit. Nearly all of it is static; only Country
 * holds state, so that its picker can be scrolled and changed. The three metrics share a row in
 * equal parts, which leaves each label about a third of the width. The toggle buttons appear
 * twice, once with a single long label among short ones and once with three labels of similar
 * length.
 */
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraCardStatsLine } from "@ui/Controls/Cards/KinetraCardStatsLine";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { KinetraListPicker } from "@ui/Controls/Lists/KinetraListPicker";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { KinetraMetric } from "@ui/Controls/Metrics/KinetraMetric";
import { KinetraToggleButton } from "@ui/Controls/Toggles/KinetraToggleButton";
import { pictures } from "@ui/Pictures/pictures";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * Mixes one very short name with longer ones, so that the picker has to handle both in the same
 * column. The names are also the values, so they have to be distinct.
 */
const countries = [
  "Bosnien und Herzegowina",
  "Südgeorgien und die Südlichen Sandwichinseln",
  "Vereinigte Arabische Emirate",
  "Zypern",
];

/**
 * The height is fixed at 260, so a name that wraps has to find its room inside the picker and
 * cannot stretch the example.
 */
function Country() {
  // Starts on the entry at index 1, the longest name, so the hardest case is the selected one from
  // the first render. Keep it there when the list is changed.
  const [value, setValue] = useState(countries[1]);
  return (
    <View style={{ height: 260, marginHorizontal: -16 }}>
      <KinetraListPicker
        aria-label="Land"
        itemStrings={countries}
        value={value}
        onValueChange={setValue}
        doneLabel="Fertig"
        cancelLabel="Abbrechen"
      />
    </View>
  );
}

/** Uses the language with the longest words. */
export const examples: Example[] = [
  {
    name: "KinetraMetric, three columns",
    element: (
      <View style={{ flexDirection: "row" }}>
        {["Durchschnittsgeschwindigkeit", "Bewegungszeit", "Höchstgeschwindigkeit"].map((label) => (
          <KinetraMetric
            key={label}
            layout="detailed"
            icon={pictures.ic_trendUp}
            value="1:12:45"
            unit="Std."
            label={label}
            style={{ flex: 1 }}
          />
        ))}
      </View>
    ),
  },
  {
    name: "KinetraToggleButton",
    element: (
      <View style={{ alignItems: "flex-start", gap: 16 }}>
        <KinetraToggleButton
          buttons={[{ label: "km" }, { label: "Intervalltrainingseinheiten" }, { label: "Runden" }]}
        />
        <KinetraToggleButton
          buttons={[{ label: "Geschwindigkeit" }, { label: "Herzfrequenz" }, { label: "Trittfrequenz" }]}
        />
      </View>
    ),
  },
  {
    name: "KinetraCard",
    element: (
      <KinetraCard
        title="Körperzusammensetzungsmessung"
        subtitle="Durchschnittsgeschwindigkeitsvergleich"
        icon={pictures.ic_trendUp}
        headerChildren={
          <KinetraContextMenu
            items={[{ text: "TEILEN", icon: pictures.ic_plus }]}
            onItemSelected={() => {}}
          />
        }
      >
        <KinetraCardStatsLine
          title="Durchschnittsgeschwindigkeit"
          subTitle="Donnerstagnachmittag"
          value="1.234.567"
          unit="Schritte"
        />
      </KinetraCard>
    ),
  },
  {
    name: "KinetraListItem",
    element: (
      <KinetraListItem
        title="Benachrichtigungseinstellungen"
        subtitle="Telefonbenachrichtigungen auf der Uhr anzeigen, solange sie getragen wird"
        icon={pictures.ic_goalflag_small}
        action="nextScreen"
        onItemClicked={() => {}}
      />
    ),
  },
  { name: "KinetraListPicker", element: <Country /> },
];
