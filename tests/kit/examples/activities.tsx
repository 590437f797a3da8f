/*
 * Puts together the examples of the activity, metric, image and container controls. Raw SVG
 * sources pass through `icon` with a colour and sometimes a third number, and the resulting
 * pictures are shared between examples through module constants. Most entries are fixed elements
 * with hard-coded values, while the two controls that need a selection sit in small components
 * that keep it in state. The constants and elements are made once, on import; state begins only
 * when an entry is rendered.
 */
import { icon } from "@framework";
import watch from "@phosphor-icons/core/light/watch-light.svg?raw";
import footprints from "@phosphor-icons/core/regular/footprints.svg?raw";
import medal from "@phosphor-icons/core/regular/medal.svg?raw";
import runner from "@phosphor-icons/core/regular/person-simple-run.svg?raw";
import { KinetraActivityBanner } from "@ui/Controls/Activities/KinetraActivityBanner";
import { KinetraActivityTitle } from "@ui/Controls/Activities/KinetraActivityTitle";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { TypeTiles } from "@ui/Controls/Activities/TypeTiles";
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraFadeInView } from "@ui/Controls/Containers/KinetraFadeInView";
import { KinetraRoundedCornerContainer } from "@ui/Controls/Containers/KinetraRoundedCornerContainer";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraColorTemplate } from "@ui/Controls/Images/KinetraColorTemplate";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraBar } from "@ui/Controls/Metrics/KinetraBar";
import { KinetraMetric } from "@ui/Controls/Metrics/KinetraMetric";
import { pictures } from "@ui/Pictures/pictures";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * `as const` keeps "row" and "wrap" as literal types. Without it they would widen to `string`,
 * which the `style` prop of a `View` does not accept.
 */
const row = { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", gap: 16 } as const;
/**
 * One set of icons serves the type views, the banners and the tiles, so a changed colour here
 * shows in all of them. The medals pass 40 as a third argument, the two runner icons leave it to
 * the default of `icon`.
 */
const assets = {
  lightIcon: icon(runner, "#757575"),
  darkIcon: icon(runner, "#444444"),
  goldIcon: icon(medal, "#ffb619", 40),
  silverIcon: icon(medal, "#b0b6c1", 40),
  bronzeIcon: icon(medal, "#d58f3c", 40),
};
/**
 * Each name is the `usage` handed to the control and also its React key and visible text, so a
 * name may appear only once. The order here is the order on the screen.
 */
const usages = [
  "default",
  "highlighted",
  "gold",
  "silver",
  "bronze",
  "goalAchieved",
  "busyBackground",
  "darkBackground",
  "disabled",
  "highlightedDisabled",
];
/**
 * A plain function that returns an element, not a component, so it is called while `examples` is
 * being built and can hold no state. `darkText` is off unless asked for: the illustrative example
 * stands on the light background and passes true, the navigation one is marked `isDark` and keeps
 * false.
 */
const types = (category: "illustrative" | "navigation", darkText = false) => (
  <View style={row}>
    {usages.map((usage) => (
      <KinetraActivityTypeView
        key={usage}
        {...{ category, usage, assets, darkText }}
        text={usage}
        style={{ width: 72 }}
      />
    ))}
  </View>
);
/**
 * The same figure twice, as a number and as the text to show. The two must be kept in step by
 * hand, as in the "Short walk" example with 40 and "40".
 */
const hero = { rawValue: 640, value: "640" };
const tier = { iconSmall: icon(medal, "#ffffff", 16), color: "#08b26b" };
const device = icon(watch, "#444444", 120);

function Colors() {
  // The start value has to be spelled exactly like an entry of the list below, because the
  // selection is found with `===`. With "#ffffff" in lower case no template would be selected at
  // first.
  const [selected, setSelected] = useState("#FFFFFF");
  return (
    <View style={row}>
      {["#FFFFFF", "#000000", "#BDD731"].map((color) => (
        <KinetraColorTemplate
          key={color}
          backgroundColor={color}
          isSelectedColor={color === selected}
          onTextColorChanged={setSelected}
          backgroundWidth={40}
          templateWidth={24}
          templateHeight={24}
        />
      ))}
    </View>
  );
}

function Sports() {
  const [chosen, setChosen] = useState("Run");
  // The tiles are built anew on each render so that `selected` follows the state. After "Trail
  // run" is chosen the three flags are false, true, false. `type` and `name` hold the same string,
  // so either of them, when reported back, matches a tile.
  const tiles = ["Run", "Trail run", "Freestyle"].map((name) => ({
    type: name,
    name,
    assets,
    selected: name === chosen,
  }));
  // The arrow function passes on just the first argument, which becomes the new `chosen` and moves
  // the selection on the next render.
  return <TypeTiles subject="Activity" testID="Sports" tiles={tiles} onSelect={(name) => setChosen(name)} />;
}

/**
 * Values are picked to show the edges as well as the usual case: the bars run from 0 through 3 and
 * 50 to 150, which is beyond a full hundred, and one title is long enough to need wrapping or
 * cutting. The two lists of avatars both use keys that start at 0; this is allowed because React
 * compares keys within one array, not across neighbouring arrays.
 */
export const examples: Example[] = [
  { name: "TypeTiles", element: <Sports /> },
  { name: "KinetraActivityTypeView, illustrative", element: types("illustrative", true) },
  { name: "KinetraActivityTypeView, navigation", isDark: true, element: types("navigation") },
  {
    name: "KinetraActivityBanner",
    element: (
      <View style={row}>
        <KinetraActivityBanner assets={assets} />
        <KinetraActivityBanner assets={assets} heroActivityMetric={hero} />
        <KinetraActivityBanner assets={assets} heroActivityMetric={hero} cohortUpperTier={tier} />
      </View>
    ),
  },
  {
    name: "KinetraActivityBanner, over a picture",
    isDark: true,
    element: (
      <View style={row}>
        <KinetraActivityBanner usage="busyBackground" assets={assets} heroActivityMetric={hero} />
        <KinetraActivityBanner
          usage="gold"
          assets={assets}
          heroActivityMetric={hero}
          cohortUpperTier={tier}
        />
      </View>
    ),
  },
  {
    name: "KinetraActivityTitle",
    element: (
      <View style={{ gap: 16 }}>
        <KinetraActivityTitle title="Morning run" heroActivityMetric={hero} />
        <KinetraActivityTitle title="Short walk" heroActivityMetric={{ rawValue: 40, value: "40" }} />
        <KinetraActivityTitle
          title="A very long run along the river, over the bridge and back through the woods"
          heroActivityMetric={hero}
        />
        <KinetraActivityTitle title="No score" style={{ color: "#007a45", fontSize: 18, paddingLeft: 16 }} />
      </View>
    ),
  },
  {
    name: "KinetraMetric",
    element: (
      <View style={row}>
        <KinetraMetric
          icon={icon(footprints, "#444444")}
          value="10,204"
          unit="steps"
          label="Today"
          achieved
        />
        <KinetraMetric
          layout="detailed"
          icon={icon(footprints, "#444444")}
          value="5:12"
          unit="min/km"
          label="Pace"
          tag="1st"
          tagColor="#08b26b"
        />
        <KinetraMetric
          layout="compactVertical"
          icon={icon(footprints, "#444444")}
          value="5:12"
          unit="min/km"
        />
      </View>
    ),
  },
  {
    name: "KinetraMetric, dark",
    isDark: true,
    element: (
      <View style={row}>
        <KinetraMetric
          layout="detailed"
          colorTheme="dark"
          icon={icon(footprints, "#ffffff")}
          value="5:12"
          unit="min/km"
          label="Pace"
          onPress={() => {}}
        />
        <KinetraMetric
          layout="detailed"
          colorTheme="highlighted"
          icon={icon(footprints, "#444444")}
          value="5:12"
          unit="min/km"
          label="Pace"
          onPress={() => {}}
          achieved
        />
        <KinetraMetric
          colorTheme="dark"
          icon={icon(footprints, "#ffffff")}
          value="812"
          unit="kcal"
          tag="PB"
          tagColor="#ff8a19"
        />
      </View>
    ),
  },
  {
    name: "KinetraAvatarView",
    element: (
      <View style={row}>
        {[0, 1, 2].map((index) => (
          <KinetraAvatarView key={index} iconIndex={index} />
        ))}
        {[0, 1, 2, 3, 4].map((index) => (
          <KinetraAvatarView key={index} size={48} colorIndex={index} />
        ))}
        <KinetraAvatarView opaqueId="abc" statusIcon="plus" />
      </View>
    ),
  },
  {
    name: "KinetraBar",
    element: (
      <View style={{ gap: 12 }}>
        {[0, 3, 50, 150].map((percentage) => (
          <KinetraBar key={percentage} percentage={percentage} color="#08b26b" />
        ))}
      </View>
    ),
  },
  {
    name: "KinetraDeviceIconStatus",
    element: (
      <View style={{ gap: 16 }}>
        <KinetraDeviceIconStatus
          deviceImages={[device, pictures.check]}
          firmwareUpdateAvailable
          style={{ width: 140 }}
        />
        <KinetraDeviceIconStatus
          deviceImages={[device]}
          firmwareUpdateAvailable
          firmwareUpdateIconMode="center"
        />
      </View>
    ),
  },
  { name: "KinetraColorTemplate", element: <Colors /> },
  {
    name: "Containers",
    element: (
      <View style={{ gap: 16 }}>
        <KinetraFadeInView duration={3000}>
          <KinetraLabel>Fades in</KinetraLabel>
        </KinetraFadeInView>
        <KinetraCircularBackground size={48} style={{ backgroundColor: "#bdd731" }}>
          <KinetraLabel>48</KinetraLabel>
        </KinetraCircularBackground>
        <KinetraRoundedCornerContainer
          style={{ height: 60, backgroundColor: "#ffffff", borderColor: "#444444" }}
        >
          <KinetraLabel>Rounded below</KinetraLabel>
        </KinetraRoundedCornerContainer>
        <View style={{ height: 500 }}>
          <KinetraScreenBackground>
            <KinetraLabel style={{ margin: 16, color: "#ffffff" }}>
              On the background of every screen
            </KinetraLabel>
          </KinetraScreenBackground>
        </View>
      </View>
    ),
  },
];
