/*
 * Lets plain functions show dialogs without a component of the app around them. The list `shown`
 * is the state: opening and closing replace it, and `draw` renders it anew into a root of its own,
 * from which portals lead to the screen.
 */
import type { ReactNode } from "react";
import { createPortal } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { getScreen } from "../places/screen";
import { Layer } from "./Layer";

type Shown = { id: number; content: ReactNode; back(): void };

/**
 * Made at the first use and then kept. Its element is not attached to the page, since the portals
 * draw elsewhere.
 */
let root: Root | undefined;
let shown: Shown[] = [];
/**
 * Ids are not reused. As keys they keep the other dialogs mounted when one closes.
 */
let lastId = 0;

function draw() {
  root ??= createRoot(document.createElement("div"));
  root.render(
    shown.map(({ id, content, back }) =>
      createPortal(
        <Layer onBack={back} style={{ alignItems: "center", justifyContent: "center", background: "#0007" }}>
          {content}
        </Layer>,
        getScreen(),
        String(id),
      ),
    ),
  );
}

/** Shows a dialog until `close` is called. */
export function showLayer(content: (close: () => void) => ReactNode, onBack: (close: () => void) => void) {
  const id = ++lastId;
  // A second call finds nothing to remove and merely draws again.
  const close = () => {
    shown = shown.filter((layer) => layer.id !== id);
    draw();
  };
  // The content is built once, here, and not at each drawing.
  shown = [...shown, { id, content: content(close), back: () => onBack(close) }];
  draw();
}

/** Shows a dialog and completes with the answer. If the user leaves it, the answer is `left`. */
export function askInLayer<Answer>(left: Answer, content: (answer: (given: Answer) => void) => ReactNode) {
  return new Promise<Answer>((resolve) => {
    // A promise settles once, so a later answer changes nothing.
    const finish = (close: () => void, given: Answer) => {
      close();
      resolve(given);
    };
    showLayer(
      (close) => content((given) => finish(close, given)),
      (close) => finish(close, left),
    );
  });
}
