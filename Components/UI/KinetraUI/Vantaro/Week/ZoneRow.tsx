/*
 * Draws one horizontal band of the week graph at the height it is given, with the zone's name and
 * sublabel in it, and the picture for a week without points.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import type { FitScoreZoneType } from "../fitScoreZones";
import { graphic_vantaro_empty } from "./emptyWeekPicture";

export type FitScoreGraphZone = { type: FitScoreZoneType; label: string; subLabel: string };

type Props = { zone: FitScoreGraphZone; height: number; isEmptyWeek: boolean };

/**
 * The shade gets lighter with each higher zone, from 0.45 down to none. A null colour leaves out
 * both labels.
 */
const LOOKS = {
  inactive: { color: null, backgroundColor: "rgba(0, 0, 0, 0.45)" },
  active: { color: "#08b26b", backgroundColor: "rgba(0, 0, 0, 0.3)" },
  improving: { color: "#ff00a5", backgroundColor: "rgba(0, 0, 0, 0.15)" },
  overdrive: { color: "#f74921", backgroundColor: "transparent" },
};

export function ZoneRow({ zone: { type, label, subLabel }, height, isEmptyWeek }: Props) {
  const { color, backgroundColor } = LOOKS[type];
  return (
    <View style={[styles.zone, { height, backgroundColor }]}>
      {color && (
        <>
          <KinetraLabel look="smallTitle" style={{ color }}>
            {label}
          </KinetraLabel>
          <KinetraLabel look="caption" style={styles.subLabel}>
            {subLabel}
          </KinetraLabel>
        </>
      )}
      {isEmptyWeek && type === "active" && <Image source={graphic_vantaro_empty} style={styles.empty} />}
    </View>
  );
}

/**
 * `empty` is placed absolutely, so the picture stands on the lower edge of the active zone without
 * moving the centred labels.
 */
const styles = StyleSheet.create({
  zone: { justifyContent: "center", paddingHorizontal: 16 },
  subLabel: { marginTop: 2, color: Theme.colors.graphs.axisText },
  empty: { position: "absolute", bottom: 0, alignSelf: "center" },
});
