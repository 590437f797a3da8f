/*
 * Lays out the top of an activity's page: sport button or flag, title, subtitle, badges, metric
 * grid, watch switch, golf lines and footers. Optional props decide what can be edited:
 * onPressActivityType turns the icon into a button, and onRenameActivity turns the title into an
 * input field. The input field keeps its own text, so the class holds a ref to it, through which
 * it pushes in new titles and cancels an edit.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraDropDownButton } from "@ui/Controls/Buttons/KinetraDropDownButton";
import { KinetraFooter } from "@ui/Controls/Cards/KinetraFooter";
import { KinetraRoundedCornerContainer } from "@ui/Controls/Containers/KinetraRoundedCornerContainer";
import { KinetraEditableLabel } from "@ui/Controls/Inputs/KinetraEditableLabel";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { KinetraMetricGrid } from "@ui/Controls/Metrics/KinetraMetricGrid";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { SummaryProps } from "../PageViewProps";
import { SummaryBadges } from "./SummaryBadges";
import { UltimateRoundLines } from "./UltimateRoundLines";

/**
 * Passed on unchanged as the mode of the sport button, so it has no effect while
 * onPressActivityType is missing.
 */
export type SportChange = "static" | "selecting" | "submitting" | "done" | "error";

export type SummaryViewProps = SummaryProps & {
  activityTypeMode: SportChange;
  activityTypeLabel?: string;
  /**
   * Without it the sport can't be changed, and the button isn't drawn at all.
   */
  onPressActivityType?(): void;
  /** Height by which the keyboard covers the name field. */
  onAvoidViewOverlap(overlap: number): void;
  /**
   * Reaches SummaryBadges through the spread of all props.
   */
  scrollToFooter(): void;
};

/**
 * Counted in characters and given to the input field, together with a minimum of 1 that rules out
 * an empty name.
 */
const LONGEST_NAME = 50;

export class SummaryView extends PureComponent<SummaryViewProps> {
  /**
   * Null while the title is a plain label, which is why each use goes through "?.".
   */
  private readonly title = createRef<KinetraEditableLabel>();

  /**
   * The field takes its text as initialText, so a later title has to be put in by hand. The
   * comparison with the previous props matters: without it, any other update, such as a new
   * activityTypeMode, would overwrite what the user is typing.
   */
  override componentDidUpdate({ summaryTitle }: SummaryViewProps) {
    if (this.props.summaryTitle !== summaryTitle) this.title.current?.replaceText(this.props.summaryTitle);
  }

  /**
   * For the owner of the view, which calls it through a ref. It does nothing if the title can't be
   * edited.
   */
  cancelRename() {
    this.title.current?.cancelEditing();
  }

  private renderIcon() {
    const { summaryIcon, activityTypeMode, activityTypeLabel, editFailed } = this.props;
    const { onPressActivityType, ultimateRoundDescription } = this.props;
    // The button wins over the golf flag: an ultimate round whose sport can be changed shows the
    // button only.
    if (onPressActivityType)
      return (
        <KinetraDropDownButton
          testID="editActivity"
          aria-label={activityTypeLabel}
          icon={summaryIcon}
          mode={activityTypeMode}
          errorText={editFailed}
          onPress={onPressActivityType}
          style={styles.sport}
        />
      );
    return ultimateRoundDescription ? <Image source={golfPictures.flag} style={styles.icon} /> : null;
  }

  /**
   * The same editFailed text goes to this field and to the sport button, so a failed edit shows up
   * on both if both are there.
   */
  private renderTitle() {
    const { summaryTitle, onRenameActivity, onAvoidViewOverlap, editFailed } = this.props;
    // The plain label doesn't get the ref, so cancelRename and componentDidUpdate leave it alone;
    // it follows summaryTitle by rendering again.
    if (!onRenameActivity) return <KinetraLabel style={styles.title}>{summaryTitle}</KinetraLabel>;
    // The overlap is reported when the keyboard opens and set back to 0 when it closes. Without
    // the second call the owner would keep making room for a keyboard that is gone.
    return (
      <KinetraEditableLabel
        ref={this.title}
        initialText={summaryTitle}
        textStyle={styles.title}
        minLength={1}
        maxLength={LONGEST_NAME}
        onSubmit={onRenameActivity}
        errorText={editFailed}
        onKeyboardWillOpen={onAvoidViewOverlap}
        onKeyboardWillClose={() => onAvoidViewOverlap(0)}
      />
    );
  }

  override render() {
    this.componentWillRender();
    const { summarySubtitle, summaryMetrics, summaryFooterDetails, ultimateRoundDescription } = this.props;
    const { watchSwitch } = this.props;
    // Only picks the border colour of the metric container. Without footers the border has the
    // colour of the surface and can't be seen.
    const hasFooters = summaryFooterDetails.length > 0;
    return (
      <View>
        <View style={styles.head}>
          {this.renderIcon()}
          <View role="heading" aria-label={this.props.summaryTitle}>
            {this.renderTitle()}
          </View>
          <KinetraLabel look="note" style={styles.subtitle}>
            {summarySubtitle}
          </KinetraLabel>
          {ultimateRoundDescription ? (
            <>
              <KinetraLabel look="note" style={styles.subtitle}>
                {ultimateRoundDescription}
              </KinetraLabel>
              <Image source={golfPictures.ultimateRound} resizeMode="contain" style={styles.scene} />
            </>
          ) : null}
          <SummaryBadges {...this.props} />
        </View>
        <View style={styles.line} />
        <KinetraRoundedCornerContainer
          style={{
            backgroundColor: Theme.colors.common.surface,
            borderColor: hasFooters ? Theme.colors.dark.surface : Theme.colors.common.surface,
          }}
        >
          <KinetraMetricGrid metrics={summaryMetrics} />
        </KinetraRoundedCornerContainer>
        {watchSwitch && (
          <KinetraListItem
            action="toggle"
            title={watchSwitch.title}
            subtitle={watchSwitch.subtitle}
            isToggleOn={watchSwitch.isOn}
            disabled={watchSwitch.isBusy}
            onToggled={watchSwitch.onToggled}
          />
        )}
        <UltimateRoundLines {...this.props} />
        {summaryFooterDetails.map((footer) => (
          <KinetraFooter key={footer.title} {...footer} style={styles.footer} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: { alignItems: "center", paddingTop: 16, paddingHorizontal: 24, paddingBottom: 16 },
  sport: { marginBottom: 8 },
  icon: { width: 40, height: 40 },
  title: {
    fontFamily: KinetraFonts.getDefault().medium,
    fontSize: 18,
    textAlign: "center",
    color: Theme.colors.common.text,
  },
  subtitle: { marginTop: 4, textAlign: "center" },
  scene: { width: 200, height: 150 },
  line: { height: 1, backgroundColor: "#f1f1f1" },
  footer: { padding: 24 },
});
