/*
 * Lays out the problem report page: a description, a text field, a switch for the log and a send
 * button. Typed text flows out through onChangeProblemText and does not come back as a prop; what
 * returns is whether the button may be pressed.
 */
import { FormScrollView } from "@ui/Account/FormScrollView";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { MessageField } from "./MessageField";

export type ReportProblemProps = {
  titleLabel: string;
  descriptionLabel: string;
  includeLogsLabel: string;
  includeLogs: boolean;
  sendLabel: string;
  /**
   * Decided by the owner; the view uses it both to block the button and to dim it.
   */
  buttonDisabled: boolean;
  onChangeProblemText(text: string): void;
  onIncludeLogToggled(): void;
  onSendReport(): void;
  onBack(): void;
};

export class ReportProblemView extends PureComponent<ReportProblemProps> {
  override render() {
    const { titleLabel, descriptionLabel, includeLogsLabel, includeLogs, buttonDisabled } = this.props;
    this.componentWillRender();
    // The field gets no starting text, so it opens empty each time the page is mounted. The
    // description serves twice, as visible text and as the field's label for screen readers.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={titleLabel} onBack={this.props.onBack} />
        <FormScrollView forcedOffset={null}>
          <KinetraLabel look="subheading" style={styles.description}>
            {descriptionLabel}
          </KinetraLabel>
          <MessageField
            label={descriptionLabel}
            onChangeText={this.props.onChangeProblemText}
            style={styles.field}
          />
          <KinetraListItem
            title={includeLogsLabel}
            action="toggle"
            isToggleOn={includeLogs}
            onToggled={this.props.onIncludeLogToggled}
          />
          <KinetraButton
            disabled={buttonDisabled}
            onPress={this.props.onSendReport}
            style={[Theme.styles.buttonTextPrimary, styles.send, buttonDisabled && styles.disabled]}
          >
            {this.props.sendLabel}
          </KinetraButton>
        </FormScrollView>
      </View>
    );
  }
}

/**
 * MessageField applies the passed style after its own, so borderWidth 0 removes its frame here and
 * the grey background marks the field instead.
 */
const styles = StyleSheet.create({
  description: { margin: 16 },
  field: { marginHorizontal: 16, borderWidth: 0, backgroundColor: Theme.colors.common.gray },
  send: { minHeight: 40, minWidth: 140, marginVertical: 16, alignSelf: "center" },
  disabled: { opacity: 0.5 },
});
