import { type CSSProperties, type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { openLayer } from "./openLayers";

type LayerProps = {
  children: ReactNode;
  /** Called for the back key, and for a press outside the content. */
  onBack(): void;
  open?: boolean;
  style?: CSSProperties;
};

/** Covers the screen and keeps the focus. When it is closed, the focus returns to where it was. */
export function Layer({ children, onBack, open = true, style }: LayerProps) {
  const host = useRef<HTMLDivElement>(null);
  const [opener] = useState(() => document.activeElement);
  const back = useEffectEvent(onBack);

  useLayoutEffect(() => {
    if (open && host.current) return openLayer({ element: host.current, back: () => back() }, opener);
  }, [open, opener]);

  return (
    <div ref={host} className="layer" tabIndex={-1} style={style}>
      {children}
    </div>
  );
}
