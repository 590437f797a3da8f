import type { AppImpl, DeviceRecord, Picture, StringTable } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import type {
  DeviceBadge,
  DeviceCardKind,
  DeviceCardStatus,
  DeviceLook,
  DeviceTip,
  DeviceTraits,
} from "@ui/DeviceFeature";
import type { DrawnFilm } from "#phone/video";

/** Pictures of one model, by the index of the device's colour. */
type ModelPictures = { medium: Picture[]; large: Picture[]; cards: Record<DeviceCardKind, Picture> };

/** All that tells one device family from another. */
export type DeviceFamily = {
  /** The end of the keys of its texts. */
  noun: "watch" | "band";
  /** In place of the noun, in texts on how a device is made to sync. */
  syncNoun(device: DeviceRecord | null): "watch" | "ac_watch" | "band";
  reconnectTitle: keyof StringTable;
  traits(device: DeviceLook): DeviceTraits;
  tips(strings: StringTable, device: DeviceRecord | null): DeviceTip[];
  /** How it is woken, chosen in the app, and given its PIN. */
  pairingFilms: [DrawnFilm, DrawnFilm, DrawnFilm];
  ownSettings?(app: AppImpl, device: DeviceRecord): PresenterAndView;

  pictures: {
    discovery: Picture[];
    placeholder: Picture;
    searching: Picture;
    badges: Record<DeviceBadge, Picture>;
    statuses: Record<DeviceCardStatus, Picture[]>;
    reconnecting: Picture;
    ofModel(device: DeviceLook): ModelPictures;
  };
};
