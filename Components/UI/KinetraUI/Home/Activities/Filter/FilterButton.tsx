/*
 * Draws the pill that opens and closes the filter, with a badge for the number of selected
 * entries. It keeps no state: the parent says whether the filter is open and how the slide stands,
 * and a press is passed on to onPress. The icon and aria-expanded follow isOpen at once, while the
 * test id follows isPanelUncovered and so waits for the end of the slide.
 */
import { testProps } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";

type Props = {
  title: string;
  isOpen: boolean;
  /** Null while the list is sliding. */
  isPanelUncovered: boolean | null;
  /** Number of selected entries; null if it is not shown. */
  count: number | null;
  onPress(): void;
};

/**
 * The id names what the next press does, and there is none while the list is sliding, so a test
 * that looks for one finds the button only at rest. Null has to be told apart from false before
 * the last return, which would otherwise offer the "Show" id in mid-slide.
 */
function testIdOf({ isPanelUncovered, count }: Props) {
  if (isPanelUncovered) return testProps("Hide Filter View");
  if (isPanelUncovered === null) return {};
  return testProps(
    count === null ? "Show Filter View without Badge" : `Show Filter View with Badge : ${count}`,
  );
}

/**
 * Floats over the list, but comes before it in the page, so that a keyboard reaches it without going through
 * all rows.
 */
export function FilterButton(props: Props) {
  // A count of 0 still appears in the label and the badge, because only null hides it.
  const { title, isOpen, count, onPress } = props;
  return (
    <TouchableOpacity
      aria-label={count === null ? title : `${title} ${count}`}
      aria-expanded={isOpen}
      {...testIdOf(props)}
      onPress={onPress}
      hitSlop={8}
      style={styles.pill}
    >
      <Image source={isOpen ? pictures.ic_up_gray24 : pictures.ic_filter_gray24} style={styles.icon} />
      {count !== null && (
        <View style={styles.badge}>
          <KinetraLabel style={styles.count}>{count}</KinetraLabel>
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: "absolute",
    zIndex: 1,
    top: 8,
    left: 16,
    height: 32,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 16,
    backgroundColor: Theme.colors.common.surface,
    boxShadow: "0 1px 4px #00000040",
  },
  icon: { width: 24, height: 24 },
  badge: {
    minWidth: 20,
    height: 20,
    marginLeft: 8,
    paddingHorizontal: 6,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    backgroundColor: Theme.colors.highlight,
  },
  count: { fontFamily: KinetraFonts.getDefault().bold, fontSize: 11, color: Theme.colors.common.text },
});
