import { type CSSProperties, type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { openLayer } from "./openLayers";

type LayerProps = {
  children: ReactNode;
  /** The back key, or a press beside the content. */
  onBack(): void;
  open?: boolean;
  style?: CSSProperties;
};

/** Lies over the whole screen, keeps the focus, and gives it back to where it came from. */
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
