/*
 * Draws one list row that opens the body composition tutorial, or nothing when showBodyComposition
 * is false.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import type { MeriloSettingsProps } from "./MeriloSettingsPresenter";

export class MeriloSettingsView extends PureComponent<MeriloSettingsProps> {
  override render() {
    const { showBodyComposition, bodyCompositionTitle, bodyCompositionSubtitle, ...props } = this.props;
    // Stays above the early return so that it also runs when no row is drawn.
    this.componentWillRender();
    if (!showBodyComposition) return null;
    return (
      <KinetraListItem
        title={bodyCompositionTitle}
        subtitle={bodyCompositionSubtitle}
        action="nextScreen"
        onItemClicked={props.onBodyCompositionTutorialPressed}
      />
    );
  }
}
