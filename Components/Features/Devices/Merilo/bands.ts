/*
 * Describes the band family as data: texts, traits, tips, pairing films, settings and pictures.
 * The hardware revision alone decides between the two kinds of band, through hasBIA, which feeds
 * both the traits and the model pictures so that they agree. The picture helpers are called once,
 * when the module loads, and the functions in the family pick from their results.
 */
import tap from "@phosphor-icons/core/fill/hand-pointing-fill.svg?raw";
import battery from "@phosphor-icons/core/regular/battery-vertical-high.svg?raw";
import { presenterAndView } from "@ui/Binding/Presenter";
import { LIGHT, scene } from "@ui/Pictures/drawing";
import { at, band, button, glyph, ground, sensor } from "@ui/Pictures/pieces";
import type { DeviceFamily } from "../Common/DeviceFamily";
import {
  badgePictures,
  type DrawDevice,
  devicePictures,
  searchPictures,
  statusPictures,
} from "../Common/Drawing/familyPictures";
import { chooseFilm, pinFilm, wakeFilm } from "../Common/Drawing/pairingFilms";
import { nearScene, nearTip, phoneTips, tipPicture } from "../Common/Drawing/scenes";
import { MeriloSettingsPresenter } from "./MeriloSettingsPresenter";
import { MeriloSettingsView } from "./MeriloSettingsView";

/**
 * Compared as whole strings: "3001" matches, while "3002" and "30010" do not.
 */
const BIA_REVISIONS = ["3001", "3003"];
const STRAP = "#bdd731";

const bandWithSensor: DrawDevice = (color, face = "") => band(color, sensor + face);
const bandWithButton: DrawDevice = (color, face = "") => band(color, button + face);
const onFace = (svg: string, color?: string) => at(0, -7, glyph(svg, 24, color));

const cardPicture = (draw: DrawDevice, svg: string) =>
  scene(ground + at(0, 12, draw(STRAP, onFace(svg, "#ffffff")), 1.2));

const measuring = devicePictures(bandWithSensor, cardPicture);
const plain = devicePictures(bandWithButton, cardPicture);
/**
 * An undefined revision matches nothing, so such a band counts as one without BIA.
 */
const hasBIA = (revision = "") => BIA_REVISIONS.includes(revision);

/**
 * Order matters: each picture belongs to the tip number at the same index. Number 9 takes index 8,
 * the Bluetooth picture that number 5 also uses. Adding or moving a tip means changing this list
 * and tipNumbers together.
 */
const tipPictures = [
  tipPicture(bandWithButton(STRAP, onFace(battery))),
  tipPicture(bandWithButton(STRAP) + at(12, 58, glyph(tap, 56, LIGHT))),
  nearTip(bandWithButton),
  phoneTips.flightModeOff,
  phoneTips.bluetooth,
  phoneTips.closeApp,
  phoneTips.restart,
  phoneTips.forgetInApp,
  phoneTips.bluetooth,
  phoneTips.addInApp,
];

/**
 * The literal types let the compiler derive the exact text keys from the template in tips.
 */
const tipNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

export const bands: DeviceFamily = {
  noun: "band",
  syncNoun: () => "band",
  reconnectTitle: "device_reconnect_tracking_hint_page__title",
  traits: ({ hardwareRevision }) => ({ hasBIA: hasBIA(hardwareRevision), isVeskWatch: false }),

  tips: (strings) =>
    tipNumbers.map((number, index) => ({
      label: strings[`device_reconnect_hint_page__tracking_hint_${number}`],
      image: tipPictures[index],
    })),

  pairingFilms: [
    wakeFilm(bandWithButton),
    chooseFilm(bandWithButton),
    pinFilm(bandWithButton, ["482", "615"]),
  ],

  ownSettings: (app, device) =>
    presenterAndView(new MeriloSettingsPresenter({ app, device }), MeriloSettingsView),

  pictures: {
    ...searchPictures(bandWithButton),
    badges: badgePictures(24),
    statuses: statusPictures(bandWithButton),
    reconnecting: nearScene(bandWithButton),
    // The model changes just these pictures. The searching, status and reconnecting ones are drawn
    // with the button for both kinds of band.
    ofModel: ({ hardwareRevision }) => (hasBIA(hardwareRevision) ? measuring : plain),
  },
};
