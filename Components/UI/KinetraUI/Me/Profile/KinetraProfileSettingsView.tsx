/*
 * Draws the profile page: a fixed header with title and back button, and below it a scrolling part
 * with avatar, description and the form. It keeps no state of its own. Edits go straight from the
 * form to the callbacks in its props, and their results come back as new props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraForm, type KinetraFormProps } from "@ui/Controls/Forms/KinetraForm";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";

/**
 * The form's props with two of them under other names, so what is added to `KinetraFormProps` must
 * also be supplied by the presenter.
 */
export type KinetraProfileSettingsProps = Omit<KinetraFormProps, "formContents" | "delegate"> & {
  pageTitle: string;
  settingDescriptionText: string;
  colorIndex: number;
  opaqueId: string;
  generateFormContents: KinetraFormProps["formContents"];
  formData: KinetraFormProps["delegate"];
  onBack(): void;
};

export class KinetraProfileSettingsView extends PureComponent<KinetraProfileSettingsProps> {
  override render() {
    const { pageTitle, settingDescriptionText, colorIndex, opaqueId, onBack, ...form } = this.props;
    // These two are taken out to be passed on as `formContents` and `delegate`. What remains in
    // `rest` reaches the form unchanged.
    const { generateFormContents, formData, ...rest } = form;
    const backgroundColor = Theme.getDeviceColors()[colorIndex];
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <View style={{ backgroundColor }}>
          <View style={[styles.veil, styles.header]}>
            <KinetraLabel role="heading" look="subheading" testID="Profile title" style={styles.title}>
              {pageTitle}
            </KinetraLabel>
            <KinetraBackButton useDarkTheme onPress={onBack} style={Theme.styles.topLeft} />
          </View>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
          <View style={{ backgroundColor }}>
            <View style={[styles.veil, styles.about]}>
              <KinetraAvatarView size={64} colorIndex={colorIndex} opaqueId={opaqueId} />
              <KinetraLabel look="body" style={styles.description}>
                {settingDescriptionText}
              </KinetraLabel>
            </View>
          </View>
          <KinetraForm {...rest} formContents={generateFormContents} delegate={formData} />
        </ScrollView>
      </View>
    );
  }
}

/**
 * The veil is 85 percent opaque, so 15 percent of the device colour behind it shows through. The
 * header's padding of 72 on both sides keeps the centred title clear of the back button in the
 * corner.
 */
const styles = StyleSheet.create({
  veil: { alignItems: "center", backgroundColor: "rgba(68, 68, 68, 0.85)" },
  header: { minHeight: 72, paddingHorizontal: 72, justifyContent: "center" },
  title: { color: Theme.colors.dark.text, textAlign: "center" },
  about: { paddingHorizontal: 16, paddingBottom: 16 },
  description: { marginTop: 16, color: Theme.colors.dark.text, textAlign: "center" },
});
