/*
 * Shows the buttons, the small animated icons and the bundled pictures. Presses on the plain and
 * round buttons are only written to the console, while the drop-down button has a stateful wrapper
 * that lets its modes be changed by hand. A second drop-down example draws all modes side by side
 * without state.
 */
import { KinetraAnimatedRadio } from "@ui/Controls/Buttons/KinetraAnimatedRadio";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraCloseButton } from "@ui/Controls/Buttons/KinetraCloseButton";
import { KinetraDropDownButton } from "@ui/Controls/Buttons/KinetraDropDownButton";
import { KinetraErrorInfo } from "@ui/Controls/Buttons/KinetraErrorInfo";
import { KinetraExpandingIcon } from "@ui/Controls/Buttons/KinetraExpandingIcon";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { useState } from "react";
import { Image, View } from "react-native";
import type { Example } from "../Example";

/**
 * Called while the examples are built, it returns the handler and prints nothing yet; the name
 * appears in the console when the button is pressed.
 */
const log = (name: string) => () => console.log(name);
const row = { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 16 } as const;
/**
 * `as const` makes this a tuple of literals, from which `DropDown` derives the type of its state.
 * A mode added here gets a button and an entry in the side-by-side example without further
 * changes.
 */
const modes = ["static", "selecting", "submitting", "done", "error"] as const;

/**
 * Two ways lead to a new mode. The buttons below set one directly, and pressing the control itself
 * goes to "error" from any other mode and from "error" back to "static". So from "submitting", two
 * presses end in "static", not in "submitting".
 */
function DropDown() {
  const [mode, setMode] = useState<(typeof modes)[number]>("static");
  return (
    <View style={{ gap: 16 }}>
      <KinetraDropDownButton
        icon={pictures.ic_help}
        aria-label="Sport"
        mode={mode}
        onPress={() => setMode(mode === "error" ? "static" : "error")}
        errorText="The sport could not be changed. Try again later."
      />
      <View style={row}>
        {modes.map((name) => (
          <KinetraButton key={name} onPress={() => setMode(name)}>
            {name}
          </KinetraButton>
        ))}
      </View>
    </View>
  );
}

/**
 * The last entry lists the bundled pictures by name and leaves out those 200 or more high, so that
 * large illustrations don't crowd out the icons. Its grey background keeps both light and dark
 * icons visible.
 */
export const examples: Example[] = [
  {
    name: "KinetraButton",
    element: (
      <View style={{ alignItems: "center", gap: 16 }}>
        <KinetraButton style={Theme.styles.buttonTextPrimary} onPress={log("underlay")}>
          Underlay
        </KinetraButton>
        <KinetraButton highlight="opacity" style={Theme.styles.buttonTextPrimary} onPress={log("opacity")}>
          Opacity
        </KinetraButton>
        <KinetraButton
          highlight="none"
          fontSize={12}
          style={Theme.styles.buttonTextPrimary}
          onPress={log("none")}
        >
          None, smaller
        </KinetraButton>
        <KinetraButton disabled style={Theme.styles.buttonTextPrimary} onPress={log("disabled")}>
          Disabled, though it does not show
        </KinetraButton>
      </View>
    ),
  },
  {
    name: "Round buttons",
    isDark: true,
    element: (
      <View style={row}>
        <KinetraBackButton onPress={log("back")} />
        <KinetraBackButton useDarkTheme onPress={log("back")} />
        <KinetraCloseButton onPress={log("close")} />
        <KinetraCloseButton useDarkTheme onPress={log("close")} />
      </View>
    ),
  },
  { name: "KinetraDropDownButton", element: <DropDown /> },
  {
    name: "KinetraDropDownButton, all modes",
    element: (
      <View style={row}>
        {modes.map((mode) => (
          <KinetraDropDownButton key={mode} aria-label={mode} icon={pictures.ic_help} mode={mode} />
        ))}
      </View>
    ),
  },
  {
    name: "KinetraExpandingIcon",
    element: (
      <View style={row}>
        <KinetraExpandingIcon />
        <KinetraExpandingIcon icon="tickCircle" />
        <KinetraExpandingIcon icon="error" duration={2000} />
      </View>
    ),
  },
  {
    name: "KinetraAnimatedRadio",
    element: (
      <View style={row}>
        <KinetraAnimatedRadio updating selected />
        <KinetraAnimatedRadio selected />
        <KinetraAnimatedRadio selected visible={false} />
      </View>
    ),
  },
  { name: "KinetraErrorInfo", element: <KinetraErrorInfo text="This is not an e-mail address." /> },
  {
    name: "Pictures",
    element: (
      <View style={[row, { backgroundColor: "#bbbbbb" }]}>
        {Object.entries(pictures).map(([name, source]) =>
          source.height < 200 ? <Image key={name} source={source} accessibilityLabel={name} /> : null,
        )}
      </View>
    ),
  },
];
