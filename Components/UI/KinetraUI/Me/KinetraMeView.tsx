/*
 * Lays out the Me page as one scrolling column: the devices, or a row to add one, then goals,
 * trail sections and sign-out. What is shown arrives through the props, and presses go back out
 * through callbacks in them. Device buttons and trail rows also carry pieces supplied from
 * outside: a status with its own presenter and view, and a line made for the row's document.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import type { FeatureLine } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";
import { ActivityRow } from "../Home/Activities/Rows/ActivityRow";
import { SectionHeader } from "../Home/Activities/Rows/SectionHeader";

/**
 * Without a status the button shows the name alone.
 */
type Device = { id: string; name: string; status?: PresenterAndView; onPressed(): void };

export type KinetraMeProps = {
  title: string;
  devices: Device[];
  addDeviceLabel: string;
  addDeviceDescription: string;
  onAddDevice(): void;
  goalsLabel: string;
  goalsDescription: string;
  onGoals(): void;
  /**
   * The title is also the React key of its section, so two sections must not share one.
   */
  trails: { title: string; documents: FeedDocument[] }[];
  /**
   * Called for each trail row whenever the page renders, so it has to stay cheap. An undefined
   * line is passed on to the row as it is.
   */
  newTrailLine(document: FeedDocument): FeatureLine | undefined;
  onTrail(document: FeedDocument): void;
  signOutLabel: string;
  onSignOut(): void;
};

export class KinetraMeView extends PureComponent<KinetraMeProps> {
  /**
   * Keyed by the device's identifier, so React keeps a button, and the status mounted in it, with
   * its device when others come or go.
   */
  private renderDevice = ({ id, name, status, onPressed }: Device) => (
    <KinetraButton key={id} highlight="opacity" onPress={onPressed} style={styles.device}>
      <KinetraLabel look="subheading">{name}</KinetraLabel>
      {status && <Presented presenter={status.presenter} presentedComponent={status.presentedViewClass} />}
    </KinetraButton>
  );

  /**
   * The rows are plain children of the ScrollView and not virtualised: twenty trails mount twenty
   * rows.
   */
  private renderTrails = ({ title, documents }: KinetraMeProps["trails"][number]) => (
    <View key={title}>
      <SectionHeader title={title} index={-1} />
      {documents.map((document) => (
        <ActivityRow
          key={document.id}
          document={document}
          line={this.props.newTrailLine(document)}
          onSelect={this.props.onTrail}
        />
      ))}
    </View>
  );

  /**
   * The row to add a device appears only while the list is empty; one device is enough to replace
   * it. Padding and indicator inset both take the height of the tab bar, so the last row can be
   * scrolled clear of it. They are set here and not in the stylesheet because that is built once,
   * when the module loads.
   */
  override render() {
    const { title, devices, onAddDevice, signOutLabel, onSignOut } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} />
        <ScrollView
          contentContainerStyle={{ paddingBottom: Theme.tabBarHeight() }}
          scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
        >
          {devices.map(this.renderDevice)}
          {devices.length === 0 && (
            <KinetraListItem
              title={this.props.addDeviceLabel}
              subtitle={this.props.addDeviceDescription}
              action="nextScreen"
              testID="Add device"
              onItemClicked={onAddDevice}
            />
          )}
          <KinetraListItem
            title={this.props.goalsLabel}
            subtitle={this.props.goalsDescription}
            action="nextScreen"
            testID="Goals"
            onItemClicked={this.props.onGoals}
          />
          {this.props.trails.map(this.renderTrails)}
          <KinetraListItem title={signOutLabel} action="click" testID="Sign out" onItemClicked={onSignOut} />
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  device: { margin: 16, gap: 8 },
});
