/*
 * Checks that pausing a film right after playing and seeking leaves no unhandled promise
 * rejection.
 */
import { createRef } from "react";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { Video, type VideoHandle } from ".";

test("a film that is paused before it could start leaves no error behind", async () => {
  const failed = vi.fn((event: Event) => event.preventDefault());
  addEventListener("unhandledrejection", failed);
  const video = createRef<VideoHandle>();
  const draw = (paused: boolean) => <Video ref={video} source="/missing.mp4" paused={paused} />;
  const { rerender } = await render(draw(false));
  video.current?.seek(0);
  await rerender(draw(true));
  // A rejection is reported later than the call that caused it, so the listener stays for another
  // 100 ms before the check.
  await new Promise((resolve) => setTimeout(resolve, 100));
  removeEventListener("unhandledrejection", failed);
  expect(failed).not.toHaveBeenCalled();
});
