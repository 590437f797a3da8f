/*
 * Draws a settings screen with an optional linked paragraph on top, one row for each page and
 * optional lines at the foot. What is shown and how it reacts comes from the props alone, so the
 * opener decides what a row or a press on the foot does. SettingsList gives the frame, and the
 * foot is built apart because it is handed over as a prop and not as a child.
 */
import type { TextWithLinksPart } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraListItem, type KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { SettingsList } from "../SettingsList";

export type PageListProps = {
  title: string;
  /** Test id of the back button. */
  backButtonId?: string;
  description?: TextWithLinksPart[];
  /**
   * The testID is also the React key of the row, so it has to be set and to differ from page to
   * page.
   */
  pages: Pick<KinetraListItemProps, "title" | "subtitle" | "testID" | "onItemClicked">[];
  /** Lines at the bottom of the screen. */
  foot?: string[];
  onFootPressed?(): void;
  onBack(): void;
};

/** A list of pages to open. */
export class PageListView extends PureComponent<PageListProps> {
  /**
   * The text of a line is its key, so two equal lines would clash. The bottom padding replaces the
   * 16 of styles.foot: a home bar of 20 gives 16 + 20 = 36.
   */
  private renderFoot() {
    const { foot, onFootPressed } = this.props;
    // An empty list passes this check and still gives a padded area that can be pressed.
    if (!foot) return null;
    return (
      <TouchableWithoutFeedback accessible={false} focusable={false} onPress={onFootPressed}>
        <View style={[styles.foot, { paddingBottom: 16 + Theme.homeBarHeight }]}>
          {foot.map((line) => (
            <KinetraLabel key={line} look="caption" style={styles.line}>
              {line}
            </KinetraLabel>
          ))}
        </View>
      </TouchableWithoutFeedback>
    );
  }

  override render() {
    const { title, backButtonId, description, pages, onBack } = this.props;
    this.componentWillRender();
    return (
      <SettingsList
        title={title.toUpperCase()}
        testID={backButtonId}
        onBack={onBack}
        foot={this.renderFoot()}
      >
        {description && (
          <KinetraTextWithLinks
            textWithLinks={description}
            textStyle={textLooks.note}
            linkStyle={textLooks.note}
            style={styles.description}
          />
        )}
        {pages.map((page) => (
          <KinetraListItem key={page.testID} {...page} action="nextScreen" />
        ))}
      </SettingsList>
    );
  }
}

const styles = StyleSheet.create({
  description: { padding: 16, fontSize: 12, lineHeight: 18 },
  foot: { padding: 16 },
  line: { textAlign: "center", lineHeight: 16 },
});
