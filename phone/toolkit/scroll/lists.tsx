import { type ComponentClass, createContext, type Ref, useCallback, useContext } from "react";
import type { ScrollViewProps, SectionListScrollParams } from "react-native";
import {
  View,
  FlatList as WebFlatList,
  type ScrollView as WebScrollView,
  SectionList as WebSectionList,
  VirtualizedList as WebVirtualizedList,
} from "react-native-web";
import { passRef } from "../passRef";
import { RefreshControl } from "./RefreshControl";
import { ScrollView } from "./ScrollView";

type ListScrollProps = ScrollViewProps & {
  ref?: Ref<WebScrollView>;
  onRefresh?(): void;
  refreshing?: boolean;
  progressViewOffset?: number;
};

type Scroller = HTMLElement & Pick<WebScrollView, "scrollTo">;

const LIST = { dataSet: { list: "" } };

/** In heights of the view. */
const LONGEST_GLIDE = 3;
const LAST_GLIDE = 1 / 3;

/** Without this method, react-native-web's list looks for it every 50 ms. */
const addScrollableNode = (view: Scroller) => Object.assign(view, { getScrollableNode: () => view });

/**
 * Lists draw only rows near the screen. Over a long way, the view therefore jumps first and then glides over
 * the last part.
 */
function shortenGlides(view: Scroller) {
  const { scrollTo } = view;
  view.scrollTo = (place: { y?: number; animated?: boolean }) => {
    const { scrollTop, clientHeight } = view;
    const { y = scrollTop, animated } = place;
    const way = y - scrollTop;
    if (animated && Math.abs(way) > LONGEST_GLIDE * clientHeight)
      view.scrollTop = y - Math.sign(way) * LAST_GLIDE * clientHeight;
    scrollTo(place);
  };
}

const useAdapted = (ref: ListScrollProps["ref"], adapt: (view: Scroller) => void) =>
  useCallback(
    (view: unknown) => {
      if (view) adapt(view as Scroller);
      return passRef(ref, view as WebScrollView | null);
    },
    [ref, adapt],
  );

const OuterList = createContext<{ horizontal: boolean } | null>(null);

/** A list inside a list of the same direction does not scroll by itself. */
const InnerList = ({ ref, ...props }: ListScrollProps) => (
  <View {...props} ref={useAdapted(ref, addScrollableNode)} />
);

function ListScroll(props: ListScrollProps) {
  const { onRefresh, refreshing = false, progressViewOffset, refreshControl, ...rest } = props;
  const horizontal = Boolean(props.horizontal);
  const keep = useAdapted(props.ref, shortenGlides);
  if (useContext(OuterList)?.horizontal === horizontal) return <InnerList {...rest} />;
  const pull = onRefresh && (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={progressViewOffset} />
  );
  return (
    <OuterList value={{ horizontal }}>
      <ScrollView {...rest} {...LIST} ref={keep} refreshControl={refreshControl ?? (pull || undefined)} />
    </OuterList>
  );
}

/** With these values, fast scrolling over thousands of rows shows no gaps. */
const defaultProps = {
  renderScrollComponent: (props: ListScrollProps) => <ListScroll {...props} />,
  windowSize: 11,
  maxToRenderPerBatch: 20,
  updateCellsBatchingPeriod: 16,
  scrollEventThrottle: 1,
};

// These are subclasses, because libraries test with `instanceof`.
export class FlatList extends (WebFlatList as unknown as ComponentClass) {
  static override defaultProps: object = defaultProps;
}

export class VirtualizedList extends (WebVirtualizedList as unknown as ComponentClass) {
  static override defaultProps: object = defaultProps;
}

type ScrollToIndex = { index: number; viewOffset: number; animated?: boolean; viewPosition?: number };
type InnerVirtualizedList = {
  props: { stickyHeaderIndices?: number[] };
  __getFrameMetricsApprox(index: number, props: object): { length: number };
  scrollToIndex(place: ScrollToIndex): void;
};
type Wrapper = { _wrapperListRef?: { getListRef(): InnerVirtualizedList | null } };
type SectionProps = { sections: { data: unknown[] }[] };

export class SectionList extends (WebSectionList as unknown as ComponentClass<SectionProps>) {
  static override defaultProps: object = defaultProps;

  /** Item 0 is the section's header, as on a real phone. In react-native-web it is item 1. */
  scrollToLocation({ sectionIndex, itemIndex, viewOffset = 0, ...how }: SectionListScrollParams) {
    const list = (this as Wrapper)._wrapperListRef?.getListRef();
    if (!list) return;
    const before = this.props.sections.slice(0, sectionIndex);
    const header = before.reduce((rows, section) => rows + section.data.length + 2, 0);
    const covered = itemIndex > 0 && list.props.stickyHeaderIndices;
    const headerLength = covered ? list.__getFrameMetricsApprox(header, list.props).length : 0;
    list.scrollToIndex({ ...how, index: header + itemIndex, viewOffset: viewOffset + headerLength });
  }
}
