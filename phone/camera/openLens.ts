/*
 * Opens a picture source inside a host element and returns it as a Lens. openLens tries the camera
 * first and falls back to a drawn picture on any failure, so callers use both in the same way.
 * Photos from either go through takePhoto.
 */
import { sayQuietly } from "../screen/notices";
import type { CameraType } from "./index";
import back from "./pictures/back.svg";
import front from "./pictures/front.svg";
import { takePhoto } from "./takePhoto";

/** A running camera. */
export type Lens = { takePhoto(isLit: boolean): Promise<Blob>; close(): void };

/** Enough for a picture as wide as the phone. */
const SIZE = { ideal: 1920 };
/**
 * Given as plain values, these are wishes and not demands: a computer with a single camera opens
 * it for both sides.
 */
const FACING = { back: "environment", front: "user" };
const FILLED = "position: absolute; width: 100%; height: 100%; object-fit: cover";

async function openCamera(host: Element, type: CameraType, onLost: () => void): Promise<Lens> {
  const video = { facingMode: FACING[type], width: SIZE, height: SIZE };
  const stream = await navigator.mediaDevices.getUserMedia({ video });
  const [track] = stream.getVideoTracks();
  // Fires when the camera is taken away, for example unplugged, but not on track.stop, so close
  // does not cause a new opening.
  track.onended = onLost;
  const element = document.createElement("video");
  Object.assign(element, { srcObject: stream, muted: true, playsInline: true });
  // Mirrors only what is seen: a canvas draws the video's own pixels, so the photo is not
  // mirrored.
  element.style.cssText = type === "front" ? `${FILLED}; transform: scaleX(-1)` : FILLED;
  host.append(element);
  const close = () => {
    track.stop();
    element.remove();
  };
  try {
    await element.play();
  } catch (error) {
    // Without this the camera would stay on, and its element would stay in the host beside the
    // drawn picture.
    close();
    throw error;
  }
  // Not every browser has getCapabilities. Without a torch no lamp is passed, and takePhoto
  // lightens the picture.
  const { torch } = (track.getCapabilities?.() ?? {}) as { torch?: boolean };
  const lamp = (on: boolean) =>
    track.applyConstraints({ advanced: [{ torch: on } as MediaTrackConstraintSet] });
  return { takePhoto: (isLit) => takePhoto(element, isLit, torch ? lamp : undefined), close };
}

async function openTestPicture(host: Element, type: CameraType): Promise<Lens> {
  const element = Object.assign(new Image(), { src: { back, front }[type], alt: "" });
  element.style.cssText = FILLED;
  host.append(element);
  // Once decoded, the picture has the natural size that takePhoto calculates with.
  await element.decode();
  return { takePhoto: (isLit) => takePhoto(element, isLit), close: () => element.remove() };
}

/** Opens the computer's camera. If there is none, or it cannot be used, a drawn picture takes its place. */
export const openLens = (host: Element, type: CameraType, onLost: () => void) =>
  openCamera(host, type, onLost).catch((reason: unknown) => {
    console.warn("The browser opens no camera:", reason);
    sayQuietly("The browser gives this page no camera, so you see a drawn picture.");
    return openTestPicture(host, type);
  });
