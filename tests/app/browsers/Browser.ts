/** What tests can do in any browser. Elements are found by XPath. */
export type Browser = {
  open(address: string): Promise<void>;
  /** Waits until the element is seen. */
  find(element: string): Promise<void>;
  press(element: string): Promise<void>;
  type(field: string, text: string): Promise<void>;
  /** Runs the body of an asynchronous function on the page. */
  run<Answer>(body: string): Promise<Answer>;
  close(): Promise<void>;
};
