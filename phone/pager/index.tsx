/*
 * Lays its children side by side in a horizontal ScrollView, each as large as the pager itself.
 * The first layout gives that size, and until then no page is drawn. `setPage` and the arrow keys
 * only start a scroll; `current` changes in `rest`, when the scrolling has ended, and
 * `onPageChanged` is called there too. So swipes, keys and calls are all reported in the same way.
 */
import {
  Children,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { type LayoutRectangle, type NativeScrollEvent, ScrollView, View } from "react-native";

export type PagerHandle = { setPage(index: number, animated?: boolean): void };

type PagerProps = {
  ref?: Ref<PagerHandle>;
  children: ReactNode;
  initialPage?: number;
  scrollEnabled?: boolean;
  /** Called when the pager has come to rest on a page. */
  onPageChanged?(index: number): void;
  /** `position` can lie between two pages: 1.5 is halfway from the second to the third. */
  onScroll?(position: number): void;
};

const TURNS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** Pages side by side that the user can swipe. */
export function Pager(props: PagerProps) {
  const { ref, children, initialPage = 0, scrollEnabled = true, onPageChanged, onScroll } = props;
  const scroll = useRef<ScrollView>(null);
  // The page at rest. A ref is enough, because a change needs no redraw; when the width changes,
  // the new ScrollView starts from it.
  const current = useRef(initialPage);
  const [size, setSize] = useState<LayoutRectangle | null>(null);
  const width = size?.width ?? 0;

  // Does nothing before the first layout, as there is no ScrollView yet.
  const setPage = useCallback(
    (index: number, animated = true) => scroll.current?.scrollTo({ x: index * width, animated }),
    [width],
  );
  useImperativeHandle(ref, () => ({ setPage }), [setPage]);

  const keys: object = {
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const step = TURNS[event.key];
      if (!step) return;
      event.preventDefault();
      // Counts from the page at rest, so a second press during a scroll aims at the same page as
      // the first.
      setPage(current.current + step);
    },
  };

  function rest({ contentOffset, layoutMeasurement }: NativeScrollEvent) {
    // At a width of 300, an offset of 590 gives 1.97 and so page 2.
    const page = Math.round(contentOffset.x / width);
    // A swipe that springs back ends on the same page and is not reported. An event measured at
    // another width belongs to a layout before the phone was turned, and dividing its offset by
    // the present width could give a wrong page.
    if (page === current.current || layoutMeasurement.width !== width) return;
    current.current = page;
    onPageChanged?.(page);
  }

  return (
    <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size && (
        <ScrollView
          key={width} // otherwise it would show another page when the phone is turned
          ref={scroll}
          {...(scrollEnabled && keys)}
          style={{ outlineOffset: -2 }}
          horizontal
          pagingEnabled
          scrollEnabled={scrollEnabled}
          showsHorizontalScrollIndicator={false}
          contentOffset={{ x: current.current * width, y: 0 }}
          onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.x / width)}
          onMomentumScrollEnd={({ nativeEvent }) => rest(nativeEvent)}
        >
          {Children.map(children, (page) => (
            <View style={{ width, height: size.height }}>{page}</View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}
