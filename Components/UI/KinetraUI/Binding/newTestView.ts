import type { Presenter } from "./Presenter";

/** For tests: binds the presenter, and gives what its view shows. */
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
