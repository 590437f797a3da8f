/*
 * Draws the title and advice text centred under one of three star pictures, or under plain padding
 * when there are no stars.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";

type Props = { starCount: number; title: string; text: string };

const STARS = [undefined, pictures.star_header_1, pictures.star_header_2, pictures.star_header_3];

/** Has the same height with and without stars. */
export function KinetraFitScoreHeader({ starCount, title, text }: Props) {
  // The count is held between 0 and 3: -1 finds the undefined entry and shows no picture, 5 shows
  // the third.
  const stars = STARS[Math.min(Math.max(starCount, 0), STARS.length - 1)];
  return (
    <View style={[styles.header, !stars && styles.withoutStars]}>
      {stars && <Image source={stars} style={styles.stars} />}
      <KinetraLabel role="heading" look="title" style={styles.title}>
        {title}
      </KinetraLabel>
      <KinetraLabel look="caption" style={styles.text}>
        {text}
      </KinetraLabel>
    </View>
  );
}

/**
 * With stars, the picture and its margin take 24 + 8 = 32. Without them, the padding adds 16 above
 * and 16 below, which is 32 again.
 */
const STAR_HEIGHT = 24;
const GAP = 8;

const styles = StyleSheet.create({
  header: { alignItems: "center", paddingHorizontal: 56 },
  withoutStars: { paddingVertical: (STAR_HEIGHT + GAP) / 2 },
  stars: { height: STAR_HEIGHT, width: (STAR_HEIGHT * 32) / 12, marginBottom: GAP },
  title: { lineHeight: 20, color: Theme.colors.dark.text, textAlign: "center" },
  text: { marginTop: 4, lineHeight: 16, color: Theme.colors.dark.quietText, textAlign: "center" },
});
