/*
 * Draws a scrolling page of text sections under a header that leads back. The props arrive
 * finished: the list makes one memoized Section per entry, and each body is a list of parts, some
 * of which may be links. largeData turns on the clipping of rows out of view, which on iOS also
 * needs a style on each section.
 */
import type { TextWithLinksPart } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { memo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { getPlatform } from "#phone/platform";

export type InformationSection = { heading?: string; body: TextWithLinksPart[] };

export type KinetraInformationProps = {
  title: string;
  text: InformationSection[];
  /** For long texts: sections out of view are not kept on the screen. */
  largeData: boolean;
  onBack(): void;
};

/**
 * isClipped adds overflow hidden, which React Native on iOS expects of the child views for
 * removeClippedSubviews to take effect.
 */
type SectionProps = { section: InformationSection; isClipped: boolean };

/**
 * A section whose object and isClipped stay the same is skipped when the list renders again; an
 * equal copy counts as a change. An empty heading takes no room, just like an absent one.
 */
const Section = memo(({ section: { heading, body }, isClipped }: SectionProps) => (
  <View {...testProps("Information container")} style={[styles.section, isClipped && styles.clipped]}>
    {heading ? (
      <KinetraLabel role="heading" look="subheading" testID="Information heading" style={styles.heading}>
        {heading}
      </KinetraLabel>
    ) : null}
    <KinetraTextWithLinks
      textWithLinks={body}
      textStyle={textLooks.body}
      linkStyle={textLooks.body}
      linkTestID="Information url"
      plainTextTestID="Information plain text"
      style={textLooks.body}
    />
  </View>
));

export class KinetraInformationView extends PureComponent<KinetraInformationProps> {
  /**
   * Sections have no identifier, so their position is the key. That holds as long as none is moved
   * or inserted ahead of others while the page is open; going from empty to filled is no problem.
   */
  override render() {
    const { title, text, largeData, onBack } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} testID="KinetraInformationViewBackButton" onBack={onBack} />
        <FlatList
          {...testProps("Information Text")}
          data={text}
          keyExtractor={(_, index) => String(index)}
          removeClippedSubviews={largeData}
          contentContainerStyle={[styles.text, { paddingBottom: 8 + Theme.homeBarHeight }]}
          renderItem={({ item }) => (
            <Section section={item} isClipped={largeData && getPlatform() === "ios"} />
          )}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  text: { paddingTop: 8 },
  section: { paddingHorizontal: 16, paddingVertical: 8 },
  clipped: { overflow: "hidden" },
  heading: { marginBottom: 8 },
});
