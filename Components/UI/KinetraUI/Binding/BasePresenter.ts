import { OpenQueries } from "./OpenQueries";
import type { Presenter, ViewBinding } from "./Presenter";

/** Holds its view, and what it follows, for as long as that view is mounted. */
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

  /** To be called after each change of what is presented. */
  protected readonly present = () => this.view?.updatePresentedData(this.presentedData());

  /** The place to open queries: they are closed with the view. */
  protected onBound() {}

  protected onReleased() {}
}
