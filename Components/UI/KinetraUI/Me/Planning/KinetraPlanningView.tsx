/*
 * Shows the plan rows in a settings list and gives each the same action.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraListItem, type KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { SettingsList } from "../SettingsList";

export type KinetraPlanningProps = {
  title: string;
  onBack(): void;
  /**
   * action is left out because the view sets nextScreen itself. testID serves as the React key, so
   * it must differ between rows.
   */
  plans: Omit<KinetraListItemProps, "action">[];
};

export class KinetraPlanningView extends PureComponent<KinetraPlanningProps> {
  override render() {
    const { title, onBack, plans } = this.props;
    this.componentWillRender();
    return (
      <SettingsList title={title} onBack={onBack}>
        {plans.map((plan) => (
          <KinetraListItem key={plan.testID} {...plan} action="nextScreen" />
        ))}
      </SettingsList>
    );
  }
}
