/*
 * Draws the auto-pause page from its props: a titled list with a help button and one toggle row
 * per sport. It keeps no state of its own; a tap goes out through the row's onToggled, and the
 * subtitle follows isToggleOn in the next props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraListItem, type KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { spoken } from "@ui/Controls/spoken";
import { pictures } from "@ui/Pictures/pictures";
import { SettingsList } from "../SettingsList";

export type KinetraAutoPauseSettingsProps = {
  title: string;
  onText: string;
  offText: string;
  /**
   * Only what differs between sports; the view adds the subtitle, the action and the test id. The
   * title doubles as the React key, so no two rows may share one.
   */
  sports: Pick<KinetraListItemProps, "title" | "isToggleOn" | "decorationType" | "onToggled">[];
  onHelp(): void;
  onBack(): void;
};

export class KinetraAutoPauseSettingsView extends PureComponent<KinetraAutoPauseSettingsProps> {
  override render() {
    const { title, sports, onText, offText, onHelp, onBack } = this.props;
    this.componentWillRender();
    return (
      <SettingsList
        title={title}
        rightButtonIcon={pictures.ic_help}
        rightButtonLabel={spoken.help}
        onRightButtonPressed={onHelp}
        onBack={onBack}
      >
        {sports.map((sport) => (
          <KinetraListItem
            key={sport.title}
            testID={sport.title}
            {...sport}
            subtitle={sport.isToggleOn ? onText : offText}
            action="toggle"
          />
        ))}
      </SettingsList>
    );
  }
}
