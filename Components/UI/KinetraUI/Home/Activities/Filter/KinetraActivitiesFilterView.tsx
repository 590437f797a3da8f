/*
 * Draws the filter panel: a header, a grid with a checkbox for each entry that has assets, and a
 * close button on request. It holds no selection itself. A press hands the entry's number to
 * onTypeToggled, and the new state comes back through typeStates, whose order is also the order in
 * the grid. Names and looks come from getAssetsFromType, so sports and other entries are drawn in
 * the same way.
 */
import type { ActivityAssets } from "@ui/ActivityFeature";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { spoken } from "@ui/Controls/spoken";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";

export type TypeState = { activityType: number; selected: boolean };

export type KinetraActivitiesFilterProps = {
  typeStates: TypeState[];
  /**
   * Gets the entry's number whether it was selected or not; the receiver decides what the press
   * means.
   */
  onTypeToggled(activityType: number): void;
  getAssetsFromType(activityType: number): ActivityAssets | undefined;
  filterTitle?: string;
  showHeaderIcon?: boolean;
  showCloseIcon?: boolean;
  /**
   * Called by the close button, which appears through showCloseIcon alone, so the two belong
   * together.
   */
  onClose?(): void;
  style?: StyleProp<ViewStyle>;
  onLayout?(event: LayoutChangeEvent): void;
  itemsPerRow?: number;
};

const PADDING = 8;
const ITEM_MARGIN = 1;

/**
 * Makes a full row fill the panel exactly. At a screen width of 360 with four in a row, an entry
 * is (360 - 16) / 4 - 2 = 84 wide, and 4 * (84 + 2) + 16 gives 360 again. The styles use the same
 * two constants; a different number there would leave a gap or wrap the row too early.
 */
const widthOf = (itemsPerRow: number) => (Theme.screenWidth() - 2 * PADDING) / itemsPerRow - 2 * ITEM_MARGIN;

export class KinetraActivitiesFilterView extends PureComponent<KinetraActivitiesFilterProps> {
  /**
   * An arrow function, because render passes it to map without its object.
   */
  private readonly renderEntry = ({ activityType, selected }: TypeState) => {
    const { getAssetsFromType, onTypeToggled, typeStates, itemsPerRow } = this.props;
    const assets = getAssetsFromType(activityType);
    if (!assets) return null;
    // Exactly three entries, such as "All" and two sports, ask for a row of three, and any other
    // number for four. A value from the parent goes before both, and Theme.tilesPerRow has the
    // last word.
    const width = widthOf(Theme.tilesPerRow(itemsPerRow ?? (typeStates.length === 3 ? 3 : 4)));
    return (
      <TouchableOpacity
        key={activityType}
        role="checkbox"
        aria-checked={selected}
        aria-label={assets.name}
        {...testProps(`Filter activity type ${assets.name} ${selected ? "selected" : "unselected"}`)}
        onPress={() => onTypeToggled(activityType)}
        style={[styles.entry, { width }]}
      >
        <KinetraActivityTypeView
          category="navigation"
          usage={selected ? "highlighted" : "darkBackground"}
          assets={assets}
          text={assets.name}
        />
      </TouchableOpacity>
    );
  };

  override render() {
    const { typeStates, filterTitle, showHeaderIcon, showCloseIcon, onClose, style, onLayout } = this.props;
    this.componentWillRender();
    return (
      <View style={[styles.panel, style]} onLayout={onLayout}>
        <View style={styles.header}>
          {showHeaderIcon && <Image source={pictures.ic_filter_gray24} style={styles.icon} />}
          <KinetraLabel look="subheading" style={styles.title}>
            {filterTitle}
          </KinetraLabel>
        </View>
        <View style={styles.grid}>{typeStates.map(this.renderEntry)}</View>
        {showCloseIcon && (
          <TouchableOpacity
            role="button"
            {...testProps("Close")}
            aria-label={spoken.close}
            onPress={onClose}
            hitSlop={10}
            style={styles.close}
          >
            <Image source={pictures.ic_close_white} style={styles.icon} />
          </TouchableOpacity>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: { width: "100%", backgroundColor: Theme.colors.dark.surface },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginTop: 32,
    marginBottom: 16,
  },
  icon: { width: 24, height: 24 },
  title: { marginLeft: 8, color: Theme.colors.dark.text },
  grid: { flexDirection: "row", flexWrap: "wrap", paddingHorizontal: PADDING, paddingVertical: 16 },
  entry: { marginHorizontal: ITEM_MARGIN, marginBottom: 24 },
  close: { position: "absolute", top: 28, left: 28 },
});
