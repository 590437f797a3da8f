/*
 * Shows a text field with a save button above it and the suggested places below. It keeps no state
 * of its own: typing, choosing and saving go to the callbacks, and the results come back as new
 * props.
 */
import type { PlaceSuggestion } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";

export type KinetraLocationAutocompleteProps = {
  title: string;
  saveText: string;
  placeholder: string;
  /**
   * The field shows this text, so choosing a suggestion can replace what was typed.
   */
  text: string;
  suggestions: PlaceSuggestion[];
  /**
   * The presenter also sets this while a save is running.
   */
  isSearching: boolean;
  /**
   * Empty when there is nothing to tell, which removes the alert altogether.
   */
  failureText: string;
  onChangeText(text: string): void;
  onChoose(suggestion: PlaceSuggestion): void;
  onConfirmSave(): void;
  onBack(): void;
};

export class KinetraLocationAutocompleteView extends PureComponent<KinetraLocationAutocompleteProps> {
  override render() {
    const { title, saveText, onConfirmSave, onBack, suggestions, onChoose, failureText } = this.props;
    this.componentWillRender();
    // With taps handled by the list, the first tap on a suggestion chooses it even while the
    // keyboard is open. The place's ID is the key because two places may share a description.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader
          title={title}
          rightText={saveText}
          onRightButtonPressed={onConfirmSave}
          onBack={onBack}
        />
        <KinetraValidatingInput
          placeholder={this.props.placeholder}
          value={this.props.text}
          isPrefilled
          returnKeyType="search"
          isInProgressState={this.props.isSearching}
          onChangeText={this.props.onChangeText}
          style={styles.field}
        />
        {failureText !== "" && (
          <KinetraLabel role="alert" look="note" style={styles.failure}>
            {failureText}
          </KinetraLabel>
        )}
        <ScrollView keyboardShouldPersistTaps="handled">
          {suggestions.map((suggestion) => (
            <KinetraListItem
              key={suggestion.place_id}
              title={suggestion.description}
              action="click"
              onItemClicked={() => onChoose(suggestion)}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  field: { margin: 16 },
  failure: { marginHorizontal: 16, color: Theme.colors.error },
});
