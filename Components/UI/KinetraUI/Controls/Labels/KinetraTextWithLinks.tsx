/*
 * Turns a list of text parts into one paragraph. Each part becomes a link or a plain label, nested
 * in an outer label so that they flow and wrap together as one text.
 */
import type { TextWithLinksPart } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { KinetraLabel } from "./KinetraLabel";
import { KinetraWebLink } from "./KinetraWebLink";

export type KinetraTextWithLinksProps = {
  /** Made by the localizer's `createTextWithLinks`. */
  textWithLinks: TextWithLinksPart[];
  style?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  linkTestID?: string;
  plainTextTestID?: string;
};

/** A paragraph in which some parts are links. */
export class KinetraTextWithLinks extends PureComponent<KinetraTextWithLinksProps> {
  /**
   * A URL or a handler is enough to make a part a link. Parts have no id, so their position serves
   * as the key. `textStyle` reaches the plain parts and `linkStyle` the links, and parts of the
   * same kind share one test id.
   */
  private renderPart = ({ text, url, onPress }: TextWithLinksPart, index: number) => {
    const { textStyle, linkStyle, linkTestID, plainTextTestID } = this.props;
    if (url || onPress)
      return (
        <KinetraWebLink
          key={index}
          url={url}
          onPress={onPress}
          style={[styles.link, linkStyle]}
          testID={linkTestID}
        >
          {text}
        </KinetraWebLink>
      );
    return (
      <KinetraLabel key={index} style={textStyle} testID={plainTextTestID}>
        {text}
      </KinetraLabel>
    );
  };

  override render() {
    const { textWithLinks, style } = this.props;
    return <KinetraLabel style={style}>{textWithLinks.map(this.renderPart)}</KinetraLabel>;
  }
}

/**
 * Cancels the padding of 15 and the margin of -15 that KinetraLabel gives to pressable text.
 */
const styles = StyleSheet.create({
  /** Not larger than its line, because the line above may contain another link. */
  link: { paddingVertical: 0, marginVertical: 0 },
});
