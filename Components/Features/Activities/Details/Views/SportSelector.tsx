/*
 * Reveals a list of sports behind the page by sliding the page down, and slides it back before
 * reporting the result. Opening takes three steps: `isOpen` turns true, the list is mounted, and
 * its layout gives the distance to slide. Closing runs the other way: the page slides to 0, the
 * list is removed, and only then is `onClose` called. The owner must therefore keep `isOpen` true
 * until that call.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { BackKey } from "@ui/Controls/Containers/BackKey";
import { FocusedView } from "@ui/Controls/Containers/FocusedView";
import {
  type KinetraActivitiesFilterProps,
  KinetraActivitiesFilterView,
} from "@ui/Home/Activities/Filter/KinetraActivitiesFilterView";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Animated, StyleSheet, TouchableWithoutFeedback, View } from "react-native";

type SportSelectorProps = Pick<KinetraActivitiesFilterProps, "typeStates" | "getAssetsFromType"> & {
  title?: string;
  isOpen: boolean;
  /** Called when the page has covered the selector again. `sport` is set if the user chose another one. */
  onClose(sport?: number): void;
  /** How far the page moves up so that the keyboard does not cover the edited field. */
  lift: number;
  children: ReactNode;
};

const DURATION = 300;

/** Lies behind the page. The page slides down to reveal it. */
export class SportSelector extends PureComponent<SportSelectorProps, { isShown: boolean }> {
  /**
   * Separate from `isOpen`, because the list is mounted only after an opening and removed when the
   * closing slide has ended.
   */
  override state = { isShown: false };
  /**
   * Shared by the slide and the keyboard lift: positive values move the page down, negative ones
   * up.
   */
  private readonly offset = new Animated.Value(0);

  /**
   * Reacts to changes only, so a selector mounted with `isOpen` already true stays hidden. A lift
   * of 120 sets the offset to -120 at once, without animation.
   */
  override componentDidUpdate({ isOpen, lift }: SportSelectorProps) {
    if (this.props.isOpen && !isOpen) this.setState({ isShown: true });
    if (this.props.lift !== lift) this.offset.setValue(-this.props.lift);
  }

  /**
   * `onEnd` is skipped if another animation or a direct value interrupts this one, so an
   * unfinished close does not remove the list or call `onClose`.
   */
  private slide(toValue: number, onEnd?: () => void) {
    Animated.timing(this.offset, { toValue, duration: DURATION, useNativeDriver: false }).start(
      ({ finished }) => {
        if (finished) onEnd?.();
      },
    );
  }

  private readonly close = (sport?: number) =>
    this.slide(0, () => {
      this.setState({ isShown: false });
      this.props.onClose(sport);
    });

  /**
   * A press on the sport that is already selected does nothing, and the list stays open.
   */
  private readonly choose = (sport: number) => {
    const { typeStates } = this.props;
    if (!typeStates.find(({ activityType }) => activityType === sport)?.selected) this.close(sport);
  };

  /**
   * The slide starts from the list's layout because its height is not known earlier; a list 400
   * high moves the page down by 400. While open, the cover lies over the page's children, so a
   * press on the visible part of the page closes the selector instead of reaching them. It is not
   * focusable, which keeps it out of the keyboard's path.
   */
  override render() {
    const { typeStates, getAssetsFromType, title, isOpen, children } = this.props;
    return (
      <>
        {this.state.isShown && (
          <FocusedView role="dialog" aria-modal aria-label={title} style={styles.selector}>
            <KinetraActivitiesFilterView
              typeStates={typeStates}
              getAssetsFromType={getAssetsFromType}
              filterTitle={title}
              showCloseIcon
              onClose={() => this.close()}
              onTypeToggled={this.choose}
              onLayout={({ nativeEvent }) => this.slide(nativeEvent.layout.height)}
            />
          </FocusedView>
        )}
        <Animated.View style={[styles.page, { transform: [{ translateY: this.offset }] }]}>
          {children}
          {isOpen && (
            <>
              <BackKey onPress={() => this.close()} />
              <TouchableWithoutFeedback focusable={false} onPress={() => this.close()}>
                <View style={styles.cover} />
              </TouchableWithoutFeedback>
            </>
          )}
        </Animated.View>
      </>
    );
  }
}

/**
 * The page needs its own opaque background, otherwise the list would show through while it is
 * being covered.
 */
const styles = StyleSheet.create({
  selector: { position: "absolute", top: 0, left: 0, right: 0 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
  page: { flex: 1, backgroundColor: Theme.colors.dark.surface },
});
