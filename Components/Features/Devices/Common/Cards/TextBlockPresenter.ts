import type { Presenter } from "@ui/Binding/Presenter";

export type TextBlockProps = {
  title?: string;
  text?: string;
  buttonText?: string;
  onButtonPressed?(): void;
};

/** What a block says is fixed when it is made. */
export class TextBlockPresenter implements Presenter<TextBlockProps> {
  private readonly data: TextBlockProps;

  constructor({ data = {} }: { data?: TextBlockProps }) {
    this.data = data;
  }

  presentedData() {
    return this.data;
  }

  viewWillUpdate() {}

  viewWillNotUpdate() {}
}
