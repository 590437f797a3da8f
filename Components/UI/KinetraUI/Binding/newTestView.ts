import type { Presenter } from "./Presenter";

/** For tests: binds a presenter. The result returns the props that its view has now. */
export function newTestView<Props extends object>(presenter: Presenter<Props>) {
  let props = presenter.presentedData();
  presenter.viewWillUpdate({
    updatePresentedData(next) {
      props = next;
    },
    getPresentedComponent: () => null,
  });
  return () => props;
}
