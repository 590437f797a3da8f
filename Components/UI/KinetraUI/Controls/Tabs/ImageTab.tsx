import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Animated, Image, StyleSheet, type TextStyle, View } from "react-native";
import { CrossFade } from "./CrossFade";
import type { TabDescriptor, TabOpacities } from "./TabDescriptor";

export const tabTitle: TextStyle = { fontFamily: KinetraFonts.getDefault().book, fontSize: 10 };

type ImageTabProps = TabOpacities & { tab: TabDescriptor; showsTitle: boolean };

export function ImageTab({ tab, showsTitle, ...opacities }: ImageTabProps) {
  return (
    <View style={styles.tab}>
      <View>
        {tab.icon && <Image source={tab.icon} style={styles.icon} />}
        {tab.activeIcon && (
          <Animated.Image
            source={tab.activeIcon}
            style={[styles.icon, styles.activeIcon, { opacity: opacities.activeOpacity }]}
          />
        )}
      </View>
      {showsTitle && tab.name !== "" && (
        <CrossFade {...opacities} activeStyle={styles.activeTitle} inactiveStyle={styles.title}>
          {tab.name}
        </CrossFade>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { marginTop: 14, height: Theme.primaryTabsHeight, alignItems: "center", justifyContent: "center" },
  icon: { width: 24, height: 24 },
  activeIcon: { position: "absolute" },
  title: { ...tabTitle, color: Theme.colors.common.quietText },
  activeTitle: { ...tabTitle, color: Theme.colors.common.text },
});
