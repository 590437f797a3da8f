import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Image, StyleSheet, View } from "react-native";

type Props = { starCount: number; title: string; text: string };

const STARS = [undefined, pictures.star_header_1, pictures.star_header_2, pictures.star_header_3];

/** Has the same height with and without stars. */
export function KinetraFitScoreHeader({ starCount, title, text }: Props) {
  const stars = STARS[Math.min(Math.max(starCount, 0), STARS.length - 1)];
  return (
    <View style={[styles.header, !stars && styles.withoutStars]}>
      {stars && <Image source={stars} style={styles.stars} />}
      <KinetraLabel role="heading" style={styles.title}>
        {title}
      </KinetraLabel>
      <KinetraLabel style={styles.text}>{text}</KinetraLabel>
    </View>
  );
}

const fonts = KinetraFonts.getDefault();
const STAR_HEIGHT = 24;
const GAP = 8;

const styles = StyleSheet.create({
  header: { alignItems: "center", paddingHorizontal: 56 },
  withoutStars: { paddingVertical: (STAR_HEIGHT + GAP) / 2 },
  stars: { height: STAR_HEIGHT, width: (STAR_HEIGHT * 32) / 12, marginBottom: GAP },
  title: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: "#ffffff", textAlign: "center" },
  text: {
    marginTop: 4,
    fontFamily: fonts.book,
    fontSize: 11,
    lineHeight: 16,
    color: "#c8c8c8",
    textAlign: "center",
  },
});
