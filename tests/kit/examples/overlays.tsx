/*
 * Shows the migration pages, the root overlay and the firmware update view in their different
 * states. Three small functions, `page`, `covered` and `update`, fill in what the states have in
 * common, and the list at the end gives what differs. Nothing here keeps state, and the handlers
 * set here do nothing, so an example stays as it was first drawn.
 */
import { KinetraFirmwareUpdateView } from "@ui/Root/FirmwareUpdate/KinetraFirmwareUpdateView";
import { KinetraMigrationView } from "@ui/Root/Migration/KinetraMigrationView";
import type { ActionOverlayProps } from "@ui/Root/Overlays/ActionOverlayProps";
import type { RootOverlayProps } from "@ui/Root/Overlays/KinetraRootOverlayPresenter";
import { KinetraRootOverlayView } from "@ui/Root/Overlays/KinetraRootOverlayView";
import type { ReactNode } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * The kit's page scrolls and so gives its content no height to fill; the fixed height stands in
 * for that of a phone.
 */
const Screen = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 560, backgroundColor: "#dfe6d2" }}>{children}</View>
);

const long = "A text that is twice as long as the English one, as some languages need it, and then some more";

/**
 * The props come last, so an example can replace the title or the long texts as well as add its
 * buttons.
 */
const page = (props: ActionOverlayProps) => (
  <Screen>
    <KinetraMigrationView title="Title" primaryText={long} secondaryText={long} {...props} />
  </Screen>
);

/**
 * With no props this is a transparent overlay with a loader, without message or dialog. An example
 * names just its differences; the solid one must also turn the loader off, as it is on by default.
 */
const covered = (props: Partial<RootOverlayProps>) => (
  <Screen>
    <KinetraRootOverlayView
      isOverlayShown
      overlayMode="transparent"
      showLoader
      messageLabel={null}
      showDialog={false}
      dialogButtonText={null}
      onDialogPressed={() => {}}
      {...props}
    />
  </Screen>
);

/**
 * The progress stays 65 for the finished state too, so the two examples differ in the status
 * alone.
 */
const update = (firmwareUpdateStatus: "firmware-update-in-progress" | "firmware-update-success") => (
  <KinetraFirmwareUpdateView
    firmwareUpdateStatus={firmwareUpdateStatus}
    updateProgress={65}
    deviceImages={[]}
    deviceColor="#08aaff"
  />
);

export const examples: Example[] = [
  { name: "loader", element: covered({}) },
  { name: "signing out", element: covered({ messageLabel: long }) },
  {
    name: "forced sign-out, over",
    element: covered({
      overlayMode: "solid",
      showLoader: false,
      messageLabel: long,
      showDialog: true,
      dialogButtonText: "Ok",
    }),
  },
  {
    name: "welcome",
    element: page({
      mode: "welcome",
      primaryButtonText: "Bring everything over now",
      secondaryButtonText: "Set everything up by hand",
      linkText: "Help",
    }),
  },
  { name: "failure", element: page({ mode: "failure", primaryButtonText: "Try again" }) },
  {
    name: "information",
    element: page({ mode: "info", primaryButtonText: "Ok", secondaryButtonText: "Cancel" }),
  },
  {
    name: "transferring",
    element: page({
      mode: "welcome",
      primaryButtonText: "Transfer",
      loadingButton: "primary",
      buttonsDisabled: true,
    }),
  },
  { name: "firmware update", element: update("firmware-update-in-progress") },
  { name: "firmware update, done", element: update("firmware-update-success") },
];
