/*
 * Signs in a new user, starts the pairing container with mock callbacks and returns what a test
 * needs to drive it. A test reads the current page through step, which keeps up with the container
 * as it moves from one presenter to the next.
 */
import { newTestView } from "@ui/Binding/newTestView";
import type { Presenter } from "@ui/Binding/Presenter";
import { vi } from "vitest";
import { newTestDevices } from "../newTestDevices";
import { DevicePairContainerPresenter } from "./DevicePairContainerPresenter";

const NO_VIEW = { updatePresentedData() {}, getPresentedComponent: () => null };

/** For tests: a new user who pairs a device. */
export async function newTestPairing() {
  const devices = await newTestDevices();
  await devices.signIn("new@example.com");
  const addDeviceCallback = { success: vi.fn(), cancelled: vi.fn() };
  const container = new DevicePairContainerPresenter({ app: devices.app, addDeviceCallback });
  const containerProps = newTestView(container);
  let bound: Presenter | null = null;
  let props = () => ({});

  /** What the current step shows. Binds its presenter like a view. */
  function step<Props extends object>() {
    const { presenter } = containerProps().currentPresenterAndView;
    // Binds again only after the container has changed its presenter, and releases the old one
    // first. Otherwise the same props function is read again.
    if (presenter !== bound) {
      bound?.viewWillNotUpdate(NO_VIEW);
      bound = presenter;
      props = newTestView(presenter);
    }
    return props() as Props;
  }

  return { ...devices, container, containerProps, step, addDeviceCallback };
}
