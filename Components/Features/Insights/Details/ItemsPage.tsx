/*
 * Shows an insight's documents as a scrolling list in which rows share one fixed height, so a
 * row's position follows from its index alone. The parent steers it through two props:
 * `highlighted` marks a row by document id, and `line` names the index to scroll to. A new `line`
 * scrolls with animation after the update, while a layout jumps there without it. Presses go back
 * to the parent through `onSelectLine`, and nearing the end of the list asks it for more data.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import { PureComponent } from "@ui/Binding/PureComponent";
import { lineHeight } from "@ui/Controls/Lists/ListLine";
import { Theme } from "@ui/Theme/Theme";
import { createRef, memo } from "react";
import { FlatList, StyleSheet, TouchableHighlight, View } from "react-native";
import { getPlatform } from "#phone/platform";
import type { InsightDetailProps } from "./InsightDetailProps";

const BORDER = 1;
/**
 * The row style, `getItemLayout` and `scrollToLine` must all use this same height, or scrolling
 * lands on the wrong row. The border is part of it because React Native counts borders within
 * `height`: with a line height of 60 a row takes 61, and index 3 starts at 183.
 */
const rowHeight = () => lineHeight() + BORDER;

type LineProps = Pick<InsightDetailProps, "createLineViewForDocument" | "onSelectLine"> & {
  document: FeedDocument;
  isHighlighted: boolean;
};

/**
 * The comparison below looks only at the highlighting and the document. New callbacks alone don't
 * render a row again, so it goes on calling the ones from its last render.
 */
const Line = memo(
  ({ document, isHighlighted, createLineViewForDocument, onSelectLine }: LineProps) => {
    const line = createLineViewForDocument(document, isHighlighted);
    const style = [styles.row, { height: rowHeight() }];
    // A document without a line view still takes up a full row, because offsets are computed from
    // the index and a missing row would shift those after it.
    if (!line) return <View style={style} />;
    const { presenter, presentedViewClass } = line.ui;
    return (
      <TouchableHighlight onPress={() => onSelectLine(document)} style={style}>
        <View>
          <Presented presenter={presenter} presentedComponent={presentedViewClass} />
        </View>
      </TouchableHighlight>
    );
  },
  (old, next) =>
    old.isHighlighted === next.isHighlighted && !next.document.hasChanged(old.document, next.document),
);

type Props = Pick<
  InsightDetailProps,
  "documents" | "createLineViewForDocument" | "onSelectLine" | "onEndOfDataReached"
> & {
  /** Id of the document that the chart points at. */
  highlighted: string | undefined;
  /** Index of the document to scroll to. */
  line: number | undefined;
};

/** The list of activities, days or single values that an insight is made of. */
export class ItemsPage extends PureComponent<Props> {
  private readonly list = createRef<FlatList<FeedDocument>>();

  /**
   * The `line` that the last layout dealt with. It starts undefined, so a first layout without a
   * `line` returns early.
   */
  private lineAtLayout?: number;

  override componentDidUpdate({ line }: Props) {
    // Only a changed `line` scrolls. Other new props, such as more documents, leave the list where
    // the user has moved it.
    if (line !== this.props.line) this.scrollToLine(true);
  }

  /** Called when the page is shown, too. Until then it could not scroll. */
  private readonly onLayout = () => {
    const { line } = this.props;
    // Layout can be reported again, for instance after a change of size, and must not pull the
    // user back to a line already dealt with.
    if (line === this.lineAtLayout) return;
    this.lineAtLayout = line;
    this.scrollToLine(false);
  };

  private scrollToLine(animated: boolean) {
    const { line } = this.props;
    // Compares with undefined because index 0 is a valid target.
    if (line !== undefined) this.list.current?.scrollToOffset({ offset: line * rowHeight(), animated });
  }

  /**
   * Kept as one function for the life of the page, so the list can't tell from it that the
   * highlighting changed; `extraData` passes that on.
   */
  private readonly renderItem = ({ item }: { item: FeedDocument }) => {
    const { createLineViewForDocument, onSelectLine, highlighted } = this.props;
    return (
      <Line
        document={item}
        isHighlighted={item.id === highlighted}
        {...{ createLineViewForDocument, onSelectLine }}
      />
    );
  };

  override render() {
    const { documents, highlighted, onEndOfDataReached } = this.props;
    this.componentWillRender();
    return (
      <FlatList
        ref={this.list}
        onLayout={this.onLayout}
        data={documents}
        extraData={highlighted}
        keyExtractor={({ id }, index) => `${index} ${id}`}
        renderItem={this.renderItem}
        getItemLayout={(_, index) => ({ index, length: rowHeight(), offset: index * rowHeight() })}
        initialNumToRender={6}
        maxToRenderPerBatch={6}
        onEndReached={() => onEndOfDataReached()}
        onEndReachedThreshold={1}
      />
    );
  }
}

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: BORDER,
    borderColor: Theme.colors.dark.border,
    overflow: getPlatform() === "ios" ? "hidden" : "visible",
  },
});
