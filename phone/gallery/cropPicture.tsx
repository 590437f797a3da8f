/*
 * Lets the user move and enlarge a picture behind a frame of fixed proportions. The state is one
 * cut, which dragging, arrow keys and sliders change through the same function, and that function
 * keeps the frame filled. After each change the cut is drawn on the result canvas at full size and
 * copied from there to the preview. The dialog's button therefore only has to hand over the
 * canvas.
 */
import { type KeyboardEvent, type PointerEvent, useLayoutEffect, useRef, useState } from "react";
import { Dialog } from "../toolkit/layers/Dialog";
import { askInLayer } from "../toolkit/layers/showLayer";
import "./cropPicture.css";

export const MOST_ZOOM = 4;

/**
 * Width of the frame on the page. Its height follows from the proportions of the result.
 */
const FRAME = 264;
const STEP = 8;
const KEYS: Record<string, [number, number]> = {
  ArrowLeft: [-STEP, 0],
  ArrowRight: [STEP, 0],
  ArrowUp: [0, -STEP],
  ArrowDown: [0, STEP],
};

type Size = { width: number; height: number };
/** The part inside the frame: its middle, from 0 to 1 in both directions, and its enlargement. */
type Cut = { x: number; y: number; zoom: number };

/**
 * Size of the whole picture when it just covers the frame, times the zoom. A picture of 800 × 400
 * in a frame of 264 × 264 is scaled by the larger ratio, 0.66, to 528 × 264.
 */
function scaled(picture: Size, frame: Size, zoom: number): Size {
  const scale = zoom * Math.max(frame.width / picture.width, frame.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The smallest distance of the middle from an edge of the picture. */
function nearest(picture: Size, frame: Size, zoom: number) {
  const { width, height } = scaled(picture, frame, zoom);
  // Half a frame as a share of the picture: 132 / 528 = 0.25 across and 132 / 264 = 0.5 down.
  // There x may go from 0.25 to 0.75, while y is fixed at 0.5.
  return { x: frame.width / 2 / width, y: frame.height / 2 / height };
}

const within = (value: number, least: number) => Math.min(1 - least, Math.max(least, value));

function draw(canvas: HTMLCanvasElement, picture: HTMLCanvasElement, { x, y, zoom }: Cut) {
  const { width, height } = scaled(picture, canvas, zoom);
  const pen = canvas.getContext("2d")!;
  pen.imageSmoothingQuality = "high";
  // Puts the chosen middle of the picture on the middle of the canvas. With x = 0.25 and a width
  // of 528 on a canvas of 264, the left edge lands at 132 - 132 = 0.
  pen.drawImage(picture, canvas.width / 2 - x * width, canvas.height / 2 - y * height, width, height);
}

type CropperProps = { picture: HTMLCanvasElement; canvas: HTMLCanvasElement };

function Cropper({ picture, canvas }: CropperProps) {
  const [cut, setCut] = useState<Cut>({ x: 0.5, y: 0.5, zoom: 1 });
  const preview = useRef<HTMLCanvasElement>(null);
  const finger = useRef({ x: 0, y: 0 });
  // Has the proportions of the result, so limits worked out for the frame hold for the canvas too.
  const size = { width: FRAME, height: (FRAME * canvas.height) / canvas.width };
  const least = nearest(picture, size, cut.zoom);

  // Runs before the browser paints, so the preview does not lag behind the sliders.
  useLayoutEffect(() => {
    draw(canvas, picture, cut);
    const shown = preview.current!;
    shown.getContext("2d")!.drawImage(canvas, 0, 0, shown.width, shown.height);
  }, [canvas, picture, cut]);

  function change(changed: Partial<Cut>) {
    const { x, y, zoom } = { ...cut, ...changed };
    // The limits depend on the new zoom. Zooming out from 2 to 1 can raise the least x from 0.125
    // to 0.25, and a middle nearer to the edge is then pushed inwards, or the frame would show a
    // gap.
    const reach = nearest(picture, size, zoom);
    setCut({ x: within(x, reach.x), y: within(y, reach.y), zoom });
  }

  /** In points of the frame. */
  function move(right: number, down: number) {
    const { width, height } = scaled(picture, size, cut.zoom);
    change({ x: cut.x + right / width, y: cut.y + down / height });
  }

  const touch = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent) => {
    // Keeps the moves coming to the canvas when the finger leaves it.
    currentTarget.setPointerCapture(pointerId);
    finger.current = { x: clientX, y: clientY };
  };

  const drag = ({ buttons, clientX, clientY }: PointerEvent) => {
    // A mouse also reports moves while no button is held.
    if (!buttons) return;
    // Old minus new: dragging to the right pulls the picture along, so the middle of the cut goes
    // left.
    move(finger.current.x - clientX, finger.current.y - clientY);
    finger.current = { x: clientX, y: clientY };
  };

  const press = (event: KeyboardEvent) => {
    const way = KEYS[event.key];
    if (!way) return;
    // Otherwise the arrow key would also move the slider that has the focus. Other keys keep their
    // usual effect.
    event.preventDefault();
    move(...way);
  };

  return (
    <div className="cropper" style={{ width: FRAME }}>
      <div className="frame">
        <canvas {...size} ref={preview} onPointerDown={touch} onPointerMove={drag} />
        {(["x", "y"] as const).map((axis) => (
          <input
            key={axis}
            type="range"
            aria-label={axis === "x" ? "Part from left to right" : "Part from top to bottom"}
            min={least[axis]}
            max={1 - least[axis]}
            step="any"
            value={cut[axis]}
            onChange={(event) => change({ [axis]: event.target.valueAsNumber })}
            onKeyDown={press}
          />
        ))}
      </div>
      <input
        type="range"
        aria-label="Zoom"
        min={1}
        max={MOST_ZOOM}
        step={0.01}
        value={cut.zoom}
        onChange={(event) => change({ zoom: event.target.valueAsNumber })}
      />
    </div>
  );
}

/** Lets the user choose the part of a picture that has the given proportions. Null if the user has left the dialog. */
export function cropPicture(picture: HTMLCanvasElement, width: number, height: number) {
  // Created outside the cropper, because the dialog's button must reach it. It has the size asked
  // for, not that of the frame.
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  return askInLayer<HTMLCanvasElement | null>(null, (answer) => (
    <Dialog
      title="Move and scale"
      buttons={[
        { text: "Cancel", onPress: () => answer(null) },
        { text: "Choose", onPress: () => answer(canvas) },
      ]}
    >
      <Cropper picture={picture} canvas={canvas} />
    </Dialog>
  ));
}
