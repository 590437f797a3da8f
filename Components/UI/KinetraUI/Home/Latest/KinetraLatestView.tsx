import { type FeedDocument, PerfLog } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  RefreshControl,
  ScrollView,
  StyleSheet,
} from "react-native";
import { splashScreen } from "#phone/splash";
import { LatestCard } from "./LatestCard";
import { ProfiledView } from "./ProfiledView";

export type KinetraLatestProps = {
  rows: FeedDocument[];
  /** False until the feed is ready. The splash screen stays until then. */
  isPublished: boolean;
  isRefreshing: boolean;
  onRefresh(): void;
  createCardViewForDocument(document: FeedDocument): PresenterAndView | undefined;
  onSelectCard(document: FeedDocument): void;
};

const FIRST_CARD = ["FirstLatestCardRendered"];
const FIRST_ROW = {
  captureRuntimeInfoTags: ["LatestLoaded"],
  stopRecordDurationTags: [...FIRST_CARD, PerfLog.NATIVE_EVENTS.APP_STARTUP],
};

/** As many cards as fit on a screen are drawn at once. The others follow after the first frame. */
const BATCH = 4;

export class KinetraLatestView extends PureComponent<KinetraLatestProps, { drawn: number }> {
  override state = { drawn: BATCH };
  private readonly scroll = createRef<ScrollView>();
  private offset = 0;
  private isSplashHidden = false;

  override componentDidMount() {
    this.hideSplash();
    void splashScreen.gone().then(this.drawMore);
  }

  override componentDidUpdate() {
    this.hideSplash();
  }

  scrollToTop(animated: boolean) {
    this.scroll.current?.scrollTo({ y: 0, animated });
  }

  private readonly drawMore = () => {
    const drawn = this.state.drawn + BATCH;
    if (drawn >= this.props.rows.length) this.setState({ drawn: Number.POSITIVE_INFINITY });
    else this.setState({ drawn }, () => requestAnimationFrame(this.drawMore));
  };

  private hideSplash() {
    if (this.isSplashHidden || !this.props.isPublished) return;
    this.isSplashHidden = true;
    requestAnimationFrame(() => splashScreen.hide());
  }

  private readonly keepOffset = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y;
  };

  private readonly scrollBy = (distance: number) =>
    this.scroll.current?.scrollTo({ y: this.offset + distance, animated: true });

  private readonly renderCard = (document: FeedDocument, index: number) => (
    <LatestCard
      key={document.id}
      document={document}
      card={this.props.createCardViewForDocument(document)}
      onSelect={this.props.onSelectCard}
      onNeedsScrollToBeVisible={this.scrollBy}
      marks={index === 0 ? FIRST_ROW : undefined}
    />
  );

  private renderCards() {
    const { rows, isRefreshing, onRefresh } = this.props;
    return (
      <ScrollView
        {...testProps("Latest")}
        ref={this.scroll}
        onScroll={this.keepOffset}
        contentContainerStyle={[
          styles.cards,
          { width: Theme.columnWidth(), paddingBottom: Theme.tabBarHeight() + 16 },
        ]}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={onRefresh}
            tintColor={Theme.colors.highlight}
            colors={[Theme.colors.dark.text]}
            progressBackgroundColor={Theme.colors.highlight}
          />
        }
        scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
      >
        {rows.slice(0, this.state.drawn).map(this.renderCard)}
      </ScrollView>
    );
  }

  override render() {
    this.componentWillRender();
    return (
      <ProfiledView startRecordDurationTags={FIRST_CARD} style={styles.tab}>
        {this.props.isPublished && this.renderCards()}
      </ProfiledView>
    );
  }
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: Theme.colors.common.gray },
  cards: { alignSelf: "center" },
});
