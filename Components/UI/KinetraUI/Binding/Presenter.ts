import type { Component, ReactNode } from "react";

/** What a presenter can do with its view. */
export interface ViewBinding<Props> {
  updatePresentedData(props: Props): void;
  getPresentedComponent(): unknown;
}

/** State and logic of a view. A presenter knows nothing of how it is drawn. */
export interface Presenter<Props extends object = object> {
  /** All props of the view, computed from the current state. May be called at any time. */
  presentedData(): Props;
  viewWillUpdate(view: ViewBinding<Props>): void;
  viewWillNotUpdate(view: ViewBinding<Props>): void;
  /** For screens only. Return true if the back key has been dealt with. */
  onHardwareBack?(): boolean;
  /** For screens only: called when the screen has been closed. */
  onExit?(): void;
  /** For pages of the home screen, and for lines and cards on them. */
  onTabPageVisibility?(visible: boolean): Promise<void> | void;
}

/** A view that can draw what a presenter with these properties presents. */
export type ViewClass<Props extends object = object> =
  (new (props: Props) => Component) | ((props: Props) => ReactNode);

/** A view together with its presenter, to be drawn by `Presented`. Made by `presenterAndView`. */
export type PresenterAndView = { presenter: Presenter; presentedViewClass: ViewClass };

/** The type checker makes sure that the presenter provides all props of the view. */
export const presenterAndView = <Props extends object>(
  presenter: Presenter<Props>,
  presentedViewClass: ViewClass<NoInfer<Props>>,
): PresenterAndView => ({ presenter, presentedViewClass: presentedViewClass as ViewClass });
