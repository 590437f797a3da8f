/*
 * Shows labels, fonts, headers, links and quantities, mostly as plain elements without state.
 * Presses are answered by handlers from log, which write a name to the console, and long supplies
 * the text that has to be cut off or wrapped. The looks and the fonts are listed from the theme's
 * own objects, so an entry added there appears here without a change.
 */
import { KinetraActionLink } from "@ui/Controls/Labels/KinetraActionLink";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * Returns a handler instead of logging at once: log("back") runs while the examples are built, and
 * the message is written only when the control is pressed.
 */
const log = (name: string) => () => console.log(name);
/**
 * Starts with one long compound word that offers no space to break at, so it tests breaking inside
 * a word as well as cutting off. Repeated two or three times, it is meant to overflow labels
 * limited to one or two lines.
 */
const long = "Aktivitätsaufzeichnungseinstellungen für alle verbundenen Geräte";

/**
 * The labels with a cut-off mode end in "the end", which tells whether the tail of the text
 * survived. In the fonts example the face name is both the font family and the React key, so the
 * names have to differ across the two families; its sample text adds digits and Polish letters to
 * reveal missing glyphs. One header has a right text but no handler, to show how it looks when it
 * cannot be pressed. In the text with links, the spaces around a link belong to the plain pieces
 * beside it.
 */
export const examples: Example[] = [
  {
    name: "KinetraLabel",
    element: (
      <View style={{ gap: 8 }}>
        <KinetraLabel>Plain</KinetraLabel>
        <KinetraLabel onPress={log("label")}>With a press</KinetraLabel>
        <KinetraLabel numberOfLines={1}>{`One line: ${long} ${long}`}</KinetraLabel>
        {(["head", "middle", "clip"] as const).map((mode) => (
          <KinetraLabel key={mode} numberOfLines={1} ellipsizeMode={mode}>
            {`${mode}: ${long} ${long}, the end`}
          </KinetraLabel>
        ))}
        <KinetraLabel numberOfLines={2}>{`Two lines: ${long} ${long} ${long}`}</KinetraLabel>
      </View>
    ),
  },
  {
    name: "KinetraLabel, looks",
    element: (Object.keys(textLooks) as (keyof typeof textLooks)[]).map((look) => (
      <KinetraLabel key={look} look={look}>{`${look}: ${long}`}</KinetraLabel>
    )),
  },
  {
    name: "Fonts",
    element: [KinetraFonts.getGotham(), KinetraFonts.getMontserrat()]
      .flatMap((faces) => Object.values(faces))
      .map((name) => (
        <KinetraLabel
          key={name}
          style={{ fontFamily: name, fontSize: 16 }}
        >{`${name} 0123 Żółć`}</KinetraLabel>
      )),
  },
  { name: "KinetraHeader", element: <KinetraHeader title="Devices" onBack={log("back")} /> },
  {
    name: "KinetraHeader, right text",
    element: (
      <KinetraHeader
        title="Weight"
        onBack={log("back")}
        rightText="Done"
        onRightButtonPressed={log("done")}
      />
    ),
  },
  {
    name: "KinetraHeader, right text without a handler",
    element: <KinetraHeader title="Weight" titleIcon={pictures.ic_help} rightText="Done" />,
  },
  {
    name: "KinetraHeader, long texts",
    element: (
      <KinetraHeader
        title={long}
        onBack={log("back")}
        rightText="Speichern und weiter"
        onRightButtonPressed={log("done")}
      />
    ),
  },
  {
    name: "KinetraHeader, right icon",
    element: (
      <KinetraHeader
        title="Overview"
        rightButtonIcon={pictures.ic_help}
        rightButtonLabel="Help"
        onRightButtonPressed={log("help")}
      />
    ),
  },
  {
    name: "Theme titles",
    element: (
      <View>
        <View style={Theme.styles.titleContainer}>
          <KinetraLabel style={Theme.styles.title}>A title</KinetraLabel>
          <KinetraLabel style={Theme.styles.subtitle}>
            And its subtitle, which may take two lines of the screen
          </KinetraLabel>
        </View>
        <View style={Theme.styles.titleContainer1}>
          <KinetraLabel style={Theme.styles.title1}>A second kind</KinetraLabel>
          <KinetraLabel style={Theme.styles.subtitle1}>And its subtitle</KinetraLabel>
        </View>
      </View>
    ),
  },
  {
    name: "KinetraActionLink",
    element: <KinetraActionLink onPress={log("link")}>Show all</KinetraActionLink>,
  },
  { name: "KinetraWebLink", element: <KinetraWebLink onPress={log("link")}>Privacy policy</KinetraWebLink> },
  {
    name: "KinetraTextWithLinks",
    element: (
      <KinetraTextWithLinks
        textStyle={{ fontSize: 12 }}
        textWithLinks={[
          { text: "I have read and agree to the " },
          { text: "terms and conditions of using this service", onPress: log("terms") },
          { text: " and to the " },
          { text: "privacy policy", onPress: log("policy") },
          { text: "." },
        ]}
      />
    ),
  },
  {
    name: "KinetraQuantity",
    element: (
      <View style={{ flexDirection: "row", justifyContent: "space-around" }}>
        <KinetraQuantity value="12.4" unit="km" />
        <KinetraQuantity isVertical value="12.4" unit="km" />
      </View>
    ),
  },
];
