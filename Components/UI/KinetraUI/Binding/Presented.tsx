import { Log } from "@framework";
import { Component, type ComponentType, createRef } from "react";
import type { Presenter, ViewBinding } from "./Presenter";

type Props = {
  presenter: Presenter;
  // biome-ignore lint/suspicious/noExplicitAny: any view may be bound; its presenter gives the properties
  presentedComponent: ComponentType<any>;
  additionalProps?: object;
};

type State = { presenter: Presenter | null; presentedProps: object };

/** Binds a presenter to a view for as long as it is mounted. */
export class Presented extends Component<Props, State> implements ViewBinding<object> {
  override state: State = { presenter: null, presentedProps: {} };
  private readonly presentedView = createRef<unknown>();

  static getDerivedStateFromProps({ presenter }: Props, state: State): State | null {
    return presenter === state.presenter ? null : { presenter, presentedProps: presenter.presentedData() };
  }

  override componentDidMount() {
    this.props.presenter.viewWillUpdate(this);
  }

  override componentDidUpdate({ presenter: previous }: Props) {
    const { presenter } = this.props;
    if (presenter === previous) return;
    previous.viewWillNotUpdate(this);
    presenter.viewWillUpdate(this);
    this.updatePresentedData(presenter.presentedData());
  }

  override componentWillUnmount() {
    this.props.presenter.viewWillNotUpdate(this);
  }

  updatePresentedData(presentedProps: object) {
    this.setState({ presentedProps });
  }

  getPresentedComponent() {
    return this.presentedView.current;
  }

  override render() {
    const { presentedComponent: View, additionalProps } = this.props;
    if (Log.D) Log.d("Presented", `render() ${View.displayName ?? View.name}`);
    return <View {...this.state.presentedProps} {...additionalProps} ref={this.presentedView} />;
  }
}
