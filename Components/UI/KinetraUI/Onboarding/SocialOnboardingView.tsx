/*
 * Hands the presenter and the view class of the current pair to Presented, so a new pair in the
 * props brings up another page.
 */
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";

type Props = { currentPresenterAndView: PresenterAndView };

export class SocialOnboardingView extends PureComponent<Props> {
  override render() {
    const { presenter, presentedViewClass } = this.props.currentPresenterAndView;
    return <Presented presenter={presenter} presentedComponent={presentedViewClass} />;
  }
}
