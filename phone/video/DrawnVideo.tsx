/*
 * Plays a drawn film by advancing a clock in seconds and handing it to `Scene`. An effect runs the
 * frame loop while the film is neither paused nor at its end, and a seek moves the clock and
 * restarts the loop from there.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useState } from "react";
import { View } from "react-native";
import type { DrawnFilm, VideoProps } from "./index";

type DrawnVideoProps = Omit<VideoProps, "source"> & { film: DrawnFilm };

export function DrawnVideo({
  ref,
  film,
  paused = false,
  repeat = false,
  onLoad,
  onEnd,
  style,
}: DrawnVideoProps) {
  const { duration, Scene } = film;
  const [time, setTime] = useState(0);
  const [seeks, setSeeks] = useState(0);

  useImperativeHandle(
    ref,
    () => ({
      seek(seconds) {
        setTime(Math.min(seconds, duration));
        setSeeks((count) => count + 1);
      },
    }),
    [duration],
  );

  const loaded = useEffectEvent(() => onLoad?.({ duration }));
  const ended = useEffectEvent(() => onEnd?.());
  // Read through an effect event, so that the loop can start from the current time without
  // restarting at every frame that changes it.
  const getTime = useEffectEvent(() => time);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each film is loaded anew
  useEffect(() => loaded(), [film]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a film that has ended runs again when it is sought
  useEffect(() => {
    let position = getTime();
    if (paused || position >= duration) return;
    let last = performance.now();
    let frame = requestAnimationFrame(function draw(now) {
      position += (now - last) / 1000;
      last = now;
      if (position >= duration) {
        ended();
        if (!repeat) return setTime(duration);
        // What was overshot is dropped: with a duration of 10, position 10.01 becomes 0.
        position = 0;
      }
      setTime(position);
      frame = requestAnimationFrame(draw);
    });
    return () => cancelAnimationFrame(frame);
  }, [paused, repeat, duration, seeks]);

  return (
    <View style={[{ overflow: "hidden" }, style]}>
      <Scene time={time} />
    </View>
  );
}
