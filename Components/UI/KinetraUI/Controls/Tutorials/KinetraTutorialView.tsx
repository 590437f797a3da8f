/*
 * Leads the user through tutorial pages, with the texts above, a pager of pictures or films in the
 * middle and the buttons below. The current page in the state drives all three. The forward button
 * only asks the pager to move; the pager then reports the new page, and that report updates the
 * state and tells the owner. The carousel is drawn in a second pass, once layout has told its
 * height. Leaving is up to the owner, through onSkip or onBack.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { Pager, type PagerHandle } from "#phone/pager";
import { KinetraHeader } from "../Labels/KinetraHeader";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { spoken } from "../spoken";
import { PageDots } from "./PageDots";
import { TutorialFooter } from "./TutorialFooter";
import type { TutorialMessage } from "./TutorialMessage";
import { TutorialPage } from "./TutorialPage";

export type KinetraTutorialViewProps = {
  /** At least one. */
  tutorialMessages: TutorialMessage[];
  nextButtonText?: string;
  okButtonText?: string;
  skipButtonText?: string;
  /** `page` is the current page if the user skips the rest, and -1 after the last page. */
  onSkip(page: number): void;
  onBack(page: number): void;
  onHelpPressed?(): void;
  testIdPrefix?: string;
  /**
   * Counted from 0 and read only when the component is created; later changes have no effect.
   */
  startPage?: number;
  showProgress?: boolean;
  onPageChanged?(page: number): void;
};

/**
 * The height is null until the first layout.
 */
type State = { currentPage: number; carouselHeight: number | null };

/**
 * Cannot be mistaken for a page, as those count from 0.
 */
const FINISHED = -1;
/**
 * Greatest height of the picture as a share of the screen width: 256 on a width of 400.
 */
const GRAPHIC_SHAPE = 0.64;
/** Room for the dots below the picture. */
const DOTS = 24;

export class KinetraTutorialView extends PureComponent<KinetraTutorialViewProps, State> {
  override state: State = { currentPage: this.props.startPage ?? 0, carouselHeight: null };
  private readonly pager = createRef<PagerHandle>();

  private isLastPage() {
    return this.state.currentPage === this.props.tutorialMessages.length - 1;
  }

  private goForward = () => {
    if (this.isLastPage()) return this.props.onSkip(FINISHED);
    // The state is left alone here. It changes when the pager reports the page, so the titles and
    // dots cannot run ahead of the pager.
    this.pager.current?.setPage(this.state.currentPage + 1);
  };

  private skip = () => this.props.onSkip(this.isLastPage() ? FINISHED : this.state.currentPage);

  private changePage = (currentPage: number) => {
    this.setState({ currentPage });
    this.props.onPageChanged?.(currentPage);
  };

  /**
   * Runs again whenever the layout changes the height, so the picture is resized then too.
   */
  private keepCarouselHeight = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ carouselHeight: nativeEvent.layout.height });

  private renderTitle() {
    const { tutorialMessages, testIdPrefix = "" } = this.props;
    const { currentPage } = this.state;
    // Needs at least one message and a current page within the list, as there is no fallback.
    const { title, subtitle } = tutorialMessages[currentPage];
    return (
      <View aria-live="polite" style={styles.titles}>
        <KinetraLabel testID={`${testIdPrefix} tutorial title`} style={Theme.styles.title}>
          {title}
        </KinetraLabel>
        {subtitle ? (
          <KinetraLabel
            testID={`${testIdPrefix} tutorial description part ${currentPage}`}
            style={Theme.styles.subtitle}
          >
            {subtitle}
          </KinetraLabel>
        ) : null}
      </View>
    );
  }

  private renderCarousel(height: number) {
    const { tutorialMessages, showProgress = true } = this.props;
    const { currentPage } = this.state;
    const width = Theme.screenWidth();
    // A carousel 300 high on a width of 400 gives min(256, 276) = 256 and puts the dots (300 -
    // 256) / 2 - 8 = 14 above the bottom. At a height of 250 the room for the dots decides: 226,
    // and the dots at 4.
    const graphicHeight = Math.min(GRAPHIC_SHAPE * width, height - DOTS);
    // Each message keeps its wrapper, so the pager's indexes match the messages, but only the
    // current page and its neighbours have content. Films far away are thus not mounted, while the
    // next one is ready. The wrappers of the other pages are hidden from screen readers.
    return (
      <>
        <Pager ref={this.pager} initialPage={currentPage} onPageChanged={this.changePage}>
          {tutorialMessages.map((message, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place in the tutorial
            <View key={index} aria-hidden={index !== currentPage}>
              {Math.abs(index - currentPage) <= 1 && (
                <TutorialPage
                  message={message}
                  isCurrent={index === currentPage}
                  width={width}
                  height={graphicHeight}
                />
              )}
            </View>
          ))}
        </Pager>
        {showProgress && (
          <PageDots
            count={tutorialMessages.length}
            current={currentPage}
            bottom={(height - graphicHeight) / 2 - 8}
          />
        )}
      </>
    );
  }

  override render() {
    const { nextButtonText, okButtonText, skipButtonText, onBack, onHelpPressed, testIdPrefix } = this.props;
    const { currentPage, carouselHeight } = this.state;
    this.componentWillRender();
    // The carousel's flexible box is there from the start, since its layout supplies the height
    // that its content waits for.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader
          onBack={() => onBack(currentPage)}
          rightButtonIcon={onHelpPressed && pictures.ic_help}
          rightButtonLabel={spoken.help}
          onRightButtonPressed={onHelpPressed}
        />
        {this.renderTitle()}
        <View style={styles.carousel} onLayout={this.keepCarouselHeight}>
          {carouselHeight !== null && this.renderCarousel(carouselHeight)}
        </View>
        <TutorialFooter
          isLastPage={this.isLastPage()}
          nextButtonText={nextButtonText}
          okButtonText={okButtonText}
          skipButtonText={skipButtonText}
          testIdPrefix={testIdPrefix}
          onForward={this.goForward}
          onSkip={this.skip}
        />
      </View>
    );
  }
}

/**
 * The minimum height gives short titles the same room with or without a subtitle, so the carousel
 * does not jump between pages.
 */
const styles = StyleSheet.create({
  titles: { minHeight: 72, marginTop: 24, marginHorizontal: 32 },
  carousel: { flex: 1, marginTop: 24 },
});
