/*
 * Draws the feed as a list of cards and lifts the splash screen once the first of them are in
 * place. Nothing but the background is drawn until isPublished turns true; the update that brings
 * the list then asks for the splash to hide. The scroll position is kept in a field, because cards
 * can ask to be scrolled by a distance and the list takes absolute offsets.
 */
import { type FeedDocument, PerfLog } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  RefreshControl,
  StyleSheet,
  View,
} from "react-native";
import { splashScreen } from "#phone/splash";
import { LatestCard } from "./LatestCard";
import { ProfiledView } from "./ProfiledView";
import { SteadyList } from "./SteadyList";

export type KinetraLatestProps = {
  rows: FeedDocument[];
  /** False until the feed is ready. The splash screen stays until then. */
  isPublished: boolean;
  isRefreshing: boolean;
  onRefresh(): void;
  createCardViewForDocument(document: FeedDocument): PresenterAndView | undefined;
  /** Cards of other documents are not needed any more. */
  onCardsDrawn(documents: readonly FeedDocument[]): void;
  onSelectCard(document: FeedDocument): void;
};

/**
 * The tab starts this measurement and the first row stops it, so both need the same tag.
 */
const FIRST_CARD = ["FirstLatestCardRendered"];
/**
 * One shared object, so that the memo of LatestCard sees the same marks in each render.
 */
const FIRST_ROW = {
  captureRuntimeInfoTags: ["LatestLoaded"],
  stopRecordDurationTags: [...FIRST_CARD, PerfLog.NATIVE_EVENTS.APP_STARTUP],
};

/** The list always keeps these drawn. */
const CARDS_ON_SCREEN = 4;
/** The splash screen waits only for these. */
const FIRST_CARDS = 2;

const rowKey = ({ id }: FeedDocument) => id;

export class KinetraLatestView extends PureComponent<KinetraLatestProps> {
  private readonly list = createRef<FlatList<FeedDocument>>();
  private offset = 0;
  /**
   * A field and not state, as hiding the splash calls for no new drawing. The next render that
   * comes anyway passes the larger initial number.
   */
  private isSplashHidden = false;

  override componentDidMount() {
    this.hideSplash();
  }

  override componentDidUpdate() {
    this.hideSplash();
  }

  /**
   * The home view can call this when the open tab is tapped again. Before the feed is published
   * there is no list and nothing happens.
   */
  scrollToTop(animated: boolean) {
    this.list.current?.scrollToOffset({ offset: 0, animated });
  }

  private hideSplash() {
    if (this.isSplashHidden || !this.props.isPublished) return;
    this.isSplashHidden = true;
    // Mount and update run after the cards are committed; waiting for a frame lets the phone draw
    // them before the splash goes.
    requestAnimationFrame(() => splashScreen.hide());
  }

  private readonly keepOffset = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y;
  };

  /**
   * With the list at 300, a distance of 80 leads to 380.
   */
  private readonly scrollBy = (distance: number) =>
    this.list.current?.scrollToOffset({ offset: this.offset + distance, animated: true });

  private readonly renderRow = ({ item, index }: { item: FeedDocument; index: number }) => (
    <LatestCard
      document={item}
      card={this.props.createCardViewForDocument(item)}
      onSelect={this.props.onSelectCard}
      onNeedsScrollToBeVisible={this.scrollBy}
      marks={index === 0 ? FIRST_ROW : undefined}
    />
  );

  private renderList() {
    const { rows, onCardsDrawn, isRefreshing, onRefresh } = this.props;
    return (
      <SteadyList
        {...testProps("Latest")}
        ref={this.list}
        data={rows}
        onDrawn={onCardsDrawn}
        keyExtractor={rowKey}
        renderItem={this.renderRow}
        onScroll={this.keepOffset}
        contentContainerStyle={[styles.cards, { width: Theme.columnWidth() }]}
        initialNumToRender={this.isSplashHidden ? CARDS_ON_SCREEN : FIRST_CARDS}
        maxToRenderPerBatch={4}
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} {...Theme.refreshColors} />
        }
        scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
        ListFooterComponent={<View style={{ height: Theme.tabBarHeight() + 16 }} />}
      />
    );
  }

  override render() {
    this.componentWillRender();
    return (
      <ProfiledView startRecordDurationTags={FIRST_CARD} style={styles.tab}>
        {this.props.isPublished && this.renderList()}
      </ProfiledView>
    );
  }
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: Theme.colors.common.gray },
  cards: { alignSelf: "center" },
});
