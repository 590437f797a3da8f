import { KinetraHeader, type KinetraHeaderProps } from "@ui/Controls/Labels/KinetraHeader";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

type Props = KinetraHeaderProps & {
  children: ReactNode;
  /** Stays at the bottom of the screen. */
  foot?: ReactNode;
};

/** A screen of rows, under its title. */
export const SettingsList = ({ children, foot, ...header }: Props) => (
  <View style={Theme.styles.page}>
    <KinetraHeader {...header} />
    <ScrollView contentContainerStyle={{ paddingBottom: foot ? 0 : Theme.homeBarHeight }}>
      {children}
    </ScrollView>
    {foot}
  </View>
);
