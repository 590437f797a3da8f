import { useEffect, useImperativeHandle, useRef } from "react";
import { View } from "react-native";
import type { VideoProps } from "./index";

type FilmedVideoProps = Omit<VideoProps, "source"> & { address: string };

/**
 * Browsers refuse to play with sound until the user has touched the page. They also cancel `play` if `pause`
 * follows at once.
 */
const play = (player: HTMLVideoElement) => void player.play().catch(() => {});

export function FilmedVideo(props: FilmedVideoProps) {
  const {
    ref,
    address,
    paused = false,
    muted = false,
    repeat = false,
    resizeMode = "contain",
    onLoad,
    onEnd,
  } = props;
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      const player = video.current as HTMLVideoElement;
      player.currentTime = seconds;
      if (!paused) play(player);
    },
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new film starts as the one before
  useEffect(() => {
    const player = video.current as HTMLVideoElement;
    if (paused) player.pause();
    else play(player);
  }, [paused, address]);

  return (
    <View style={[{ overflow: "hidden" }, props.style]}>
      <video
        ref={video}
        src={address}
        muted={muted}
        loop={repeat}
        playsInline
        style={{ width: "100%", height: "100%", objectFit: resizeMode }}
        onLoadedMetadata={(event) => onLoad?.({ duration: event.currentTarget.duration })}
        onEnded={onEnd}
      />
    </View>
  );
}
