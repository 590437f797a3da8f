/*
 * Shows a message's picture or film in the given size, and lets the film play only while its page
 * is current.
 */
import { useEffect, useRef } from "react";
import { AppState, Image } from "react-native";
import { Video, type VideoHandle } from "#phone/video";
import type { TutorialMessage } from "./TutorialMessage";

type TutorialPageProps = { message: TutorialMessage; isCurrent: boolean; width: number; height: number };

/** A film starts from the beginning each time the page, or the app, comes into view. */
export function TutorialPage({ message, isCurrent, ...size }: TutorialPageProps) {
  const video = useRef<VideoHandle>(null);

  useEffect(() => {
    if (!isCurrent) return;
    // Does nothing for a picture, as no video handle is set then.
    const rewind = () => video.current?.seek(0);
    rewind();
    const changes = AppState.addEventListener("change", (state) => state === "active" && rewind());
    // Without this, a page left behind would still rewind when the app becomes active.
    return () => changes.remove();
  }, [isCurrent]);

  if (!message.isVideo) return <Image source={message.graphic} resizeMode="contain" style={size} />;
  return <Video ref={video} source={message.graphic} paused={!isCurrent} resizeMode="contain" style={size} />;
}
