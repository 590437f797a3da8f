/*
 * Hands its view one fixed object of texts and an optional button handler. The object given to the
 * constructor is returned as it is, and without one the block has no texts.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

export type TextBlockProps = {
  title?: string;
  text?: string;
  buttonText?: string;
  onButtonPressed?(): void;
};

/** For texts that never change. */
export class TextBlockPresenter extends BasePresenter<TextBlockProps> {
  private readonly data: TextBlockProps;

  constructor({ app, data = {} }: { app: AppImpl; data?: TextBlockProps }) {
    super({ app });
    this.data = data;
  }

  presentedData() {
    return this.data;
  }
}
