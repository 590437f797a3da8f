import type { Component, ReactNode } from "react";

/** What a bound presenter sees of its view. */
export interface ViewBinding<Props> {
  updatePresentedData(props: Props): void;
  getPresentedComponent(): unknown;
}

/** Holds the state and logic of one view and knows nothing of how it is drawn. */
export interface Presenter<Props extends object = object> {
  /** Everything the view needs, from the current state alone; may be asked for at any time. */
  presentedData(): Props;
  viewWillUpdate(view: ViewBinding<Props>): void;
  viewWillNotUpdate(view: ViewBinding<Props>): void;
  /** Screens only. True: the back key is used up. */
  onHardwareBack?(): boolean;
  /** Screens only: the screen has left the stack. */
  onExit?(): void;
  /** Pages of the home screen, and the lines on them, only. */
  onTabPageVisibility?(visible: boolean): Promise<void> | void;
}

/** A view that can draw what a presenter with these properties presents. */
export type ViewClass<Props extends object = object> =
  (new (props: Props) => Component) | ((props: Props) => ReactNode);

/** A sub-view on its way from the part that makes it to the part that shows it. Made by `presenterAndView`. */
export type PresenterAndView = { presenter: Presenter; presentedViewClass: ViewClass };

/** Compiles only when the presenter presents all that the view needs. */
export const presenterAndView = <Props extends object>(
  presenter: Presenter<Props>,
  presentedViewClass: ViewClass<NoInfer<Props>>,
): PresenterAndView => ({ presenter, presentedViewClass: presentedViewClass as ViewClass });
