import { type PointerEvent, useLayoutEffect, useRef, useState } from "react";
import { Dialog } from "../../toolkit/layers/Dialog";
import { askInLayer } from "../../toolkit/layers/showLayer";

const FRAME = 264;
const MOST_ZOOM = 4;

/** The part of the picture that the frame shows: its middle, from 0 to 1, and how much larger it is than needed. */
type Cut = { x: number; y: number; zoom: number };

function place(picture: ImageBitmap, frame: { width: number; height: number }, { x, y, zoom }: Cut) {
  const scale = zoom * Math.max(frame.width / picture.width, frame.height / picture.height);
  const width = picture.width * scale;
  const height = picture.height * scale;
  const within = (middle: number, size: number, room: number) =>
    Math.min(0, Math.max(room - size, room / 2 - middle * size));
  return { left: within(x, width, frame.width), top: within(y, height, frame.height), width, height };
}

function draw(canvas: HTMLCanvasElement, picture: ImageBitmap, cut: Cut) {
  const { left, top, width, height } = place(picture, canvas, cut);
  canvas.getContext("2d")!.drawImage(picture, left, top, width, height);
}

type CropperProps = { picture: ImageBitmap; canvas: HTMLCanvasElement };

function Cropper({ picture, canvas }: CropperProps) {
  const [cut, setCut] = useState<Cut>({ x: 0.5, y: 0.5, zoom: 1 });
  const preview = useRef<HTMLCanvasElement>(null);
  const size = { width: FRAME, height: (FRAME * canvas.height) / canvas.width };

  useLayoutEffect(() => {
    draw(canvas, picture, cut);
    const shown = preview.current!;
    shown.getContext("2d")!.drawImage(canvas, 0, 0, shown.width, shown.height);
  }, [canvas, picture, cut]);

  const drag = ({ buttons, movementX, movementY }: PointerEvent) => {
    if (!buttons) return;
    const { left, top, width, height } = place(picture, size, cut);
    const x = (size.width / 2 - left - movementX) / width;
    const y = (size.height / 2 - top - movementY) / height;
    setCut({ ...cut, x, y });
  };

  return (
    <div style={{ margin: "16px auto 0", width: FRAME }}>
      <canvas
        {...size}
        ref={preview}
        style={{ touchAction: "none", cursor: "grab" }}
        onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
        onPointerMove={drag}
      />
      <input
        type="range"
        aria-label="Zoom"
        min={1}
        max={MOST_ZOOM}
        step={0.01}
        value={cut.zoom}
        onChange={(event) => setCut({ ...cut, zoom: event.target.valueAsNumber })}
        style={{ width: "100%" }}
      />
    </div>
  );
}

const toJpeg = (canvas: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (cropped) => (cropped ? resolve(cropped) : reject(new Error("The picture is too large."))),
      "image/jpeg",
      0.9,
    ),
  );

/** Lets the user choose the part of a picture that fills the given size. */
export async function cropPicture(file: Blob, width: number, height: number): Promise<Blob> {
  const picture = await createImageBitmap(file);
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const isChosen = await askInLayer(false, (answer) => (
    <Dialog
      title="Move and scale"
      buttons={[
        { text: "Cancel", onPress: () => answer(false) },
        { text: "Choose", onPress: () => answer(true) },
      ]}
    >
      <Cropper picture={picture} canvas={canvas} />
    </Dialog>
  ));
  if (!isChosen) throw new Error("No picture was chosen.");
  return toJpeg(canvas);
}
