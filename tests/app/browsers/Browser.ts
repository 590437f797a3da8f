/** What a person does, in any engine. Elements are found by XPath. */
export type Browser = {
  open(address: string): Promise<void>;
  /** Each waits until the element is there. */
  find(element: string): Promise<void>;
  press(element: string): Promise<void>;
  type(field: string, text: string): Promise<void>;
  close(): Promise<void>;
};
