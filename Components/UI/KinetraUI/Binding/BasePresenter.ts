import { OpenQueries } from "./OpenQueries";
import type { Presenter, ViewBinding } from "./Presenter";

/** Keeps the view and the open queries while the view is mounted. */
export abstract class BasePresenter<Props extends object = object> implements Presenter<Props> {
  protected readonly queries = new OpenQueries();
  protected view: ViewBinding<Props> | null = null;

  abstract presentedData(): Props;

  viewWillUpdate(view: ViewBinding<Props>) {
    this.view = view;
    this.onBound();
  }

  viewWillNotUpdate() {
    this.view = null;
    this.queries.closeAll();
    this.onReleased();
  }

  /** Call this after each change, to redraw the view. */
  protected readonly present = () => this.view?.updatePresentedData(this.presentedData());

  /** Open queries here: they are closed together with the view. */
  protected onBound() {}

  protected onReleased() {}
}
