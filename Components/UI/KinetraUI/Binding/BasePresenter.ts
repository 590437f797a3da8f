import type { AppImpl } from "@framework";
import { OpenQueries } from "./OpenQueries";
import type { Presenter, ViewBinding } from "./Presenter";

/** Holds the app, and keeps the view and the open queries while the view is mounted. */
export abstract class BasePresenter<Props extends object = object> implements Presenter<Props> {
  /** The error of a presenter that is made without the app. */
  static readonly missingApp: string = "app parameter is required";

  protected readonly app: AppImpl;
  protected readonly queries = new OpenQueries();
  protected view: ViewBinding<Props> | null = null;

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error(new.target.missingApp);
    this.app = app;
  }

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

  /** Tells analytics what the user has done. */
  protected track(category: string, action: string, label: string, value = 0) {
    this.app.getAnalytics().trackEventDetails(category, action, { label, value });
  }
}
