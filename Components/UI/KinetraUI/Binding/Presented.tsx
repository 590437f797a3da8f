/*
 * Connects a presenter to a view class. The presenter's data is kept in the state and drawn as
 * props; after mounting, the presenter gets this component as its binding and pushes new data
 * through `updatePresentedData`. When the presenter is exchanged, the old one is released and the
 * new one bound, while the component stays mounted.
 */
import { Log } from "@framework";
import { Component, type ComponentType, createRef, type RefObject } from "react";
import type { Presenter, ViewBinding, ViewClass } from "./Presenter";

type Props<Presented extends object, Additional extends object> = {
  presenter: Presenter<Presented>;
  /**
   * `NoInfer` makes the presenter and the additional props determine the types, so a view that
   * needs more than they provide is a type error.
   */
  presentedComponent: ViewClass<NoInfer<Presented & Additional>>;
  additionalProps?: Additional;
  /** For a screen that slides away: its presenter is told at once that it has gone. */
  isLeaving?: boolean;
};

type State = { presenter: Presenter | null; presentedProps: object };

/** Shows a view with the data of its presenter, and keeps the two connected while it is mounted. */
export class Presented<Shown extends object = object, Additional extends object = object>
  extends Component<Props<Shown, Additional>, State>
  implements ViewBinding<object>
{
  /**
   * No presenter equals null, so the first drawing already takes its data from the one in the
   * props.
   */
  override state: State = { presenter: null, presentedProps: {} };
  private readonly presentedView = createRef<unknown>();

  static getDerivedStateFromProps({ presenter }: { presenter: Presenter }, state: State): State | null {
    // Takes the data of a new presenter in the same drawing, so its view does not first appear
    // with the old data. With the same presenter the state is kept, and with it the last push.
    return presenter === state.presenter ? null : { presenter, presentedProps: presenter.presentedData() };
  }

  override componentDidMount() {
    this.props.presenter.viewWillUpdate(this);
  }

  override componentDidUpdate({ presenter: previous, isLeaving: wasLeaving }: Props<Shown, Additional>) {
    const { presenter, isLeaving } = this.props;
    // Acts on the change to leaving, not on later updates while it lasts.
    if (isLeaving && !wasLeaving) presenter.viewWillNotUpdate(this);
    if (presenter === previous) return;
    previous.viewWillNotUpdate(this);
    presenter.viewWillUpdate(this);
    // Read again, because the data may have changed between drawing and binding.
    this.updatePresentedData(presenter.presentedData());
  }

  override componentWillUnmount() {
    const { presenter, isLeaving } = this.props;
    // A leaving screen has released its presenter already and must not do so twice.
    if (!isLeaving) presenter.viewWillNotUpdate(this);
  }

  updatePresentedData(presentedProps: object) {
    // Replaces the whole set: a prop missing from the new data is gone from the view.
    this.setState({ presentedProps });
  }

  getPresentedComponent() {
    return this.presentedView.current;
  }

  override render() {
    const { presentedComponent, additionalProps } = this.props;
    const View = presentedComponent as unknown as ComponentType<{ ref: RefObject<unknown> }>;
    if (Log.D) Log.d("Presented", `render() ${View.displayName ?? View.name}`);
    // Later props win, so an additional prop overrides one of the same name from the presenter.
    return <View {...this.state.presentedProps} {...additionalProps} ref={this.presentedView} />;
  }
}
