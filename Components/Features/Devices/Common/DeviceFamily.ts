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

/** Everything in which device families differ. */
export type DeviceFamily = {
  /** Keys of the family's texts end with it. */
  noun: "watch" | "band";
  /** Used in place of `noun` in the keys of texts that explain how to sync. */
  syncNoun(device: DeviceRecord | null): "watch" | "ac_watch" | "band";
  reconnectTitle: keyof StringTable;
  traits(device: DeviceLook): DeviceTraits;
  tips(strings: StringTable, device: DeviceRecord | null): DeviceTip[];
  /** Three films: wake the device, choose it in the app, type its PIN. */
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
