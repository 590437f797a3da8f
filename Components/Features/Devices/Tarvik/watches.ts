/*
 * Describes the watch family as data: texts, traits, reconnect tips, pairing films and pictures.
 * Two separate facts about a device steer it. The hardware revision picks the traits and the model
 * pictures, while the settingsSync capability picks the sync noun and decides how many tips there
 * are.
 */
import type { DeviceRecord } from "@framework";
import link from "@phosphor-icons/core/regular/device-mobile.svg?raw";
import add from "@phosphor-icons/core/regular/plus-circle.svg?raw";
import { scene } from "@ui/Pictures/drawing";
import { at, glyph, ground, veskWatch, watch } from "@ui/Pictures/pieces";
import type { DeviceFamily } from "../Common/DeviceFamily";
import {
  badgePictures,
  type DrawDevice,
  devicePictures,
  searchPictures,
  statusPictures,
} from "../Common/Drawing/familyPictures";
import { chooseFilm, pinFilm, watchMenuFilm } from "../Common/Drawing/pairingFilms";
import { nearScene, nearTip, phoneTips, tipPicture } from "../Common/Drawing/scenes";

/**
 * Compared as whole strings, so a longer revision that merely starts with one of these does not
 * match.
 */
const VESK_REVISIONS = ["2017", "2018", "2019", "2020", "2021"];
const STRAP = "#bdd731";

const cardPicture = (draw: DrawDevice, svg: string) =>
  scene(ground + at(0, 12, draw(STRAP, glyph(svg, 40, "#ffffff")), 1.15));

const vesk = devicePictures(veskWatch, cardPicture);
const plain = devicePictures(watch, cardPicture);
/**
 * An undefined revision gives false, so a watch that reports none gets the plain pictures.
 */
const isVeskWatch = (revision = "") => VESK_REVISIONS.includes(revision);

/**
 * Shared by hints 1 and 4, and built once here instead of at each call of tips.
 */
const connectionTip = tipPicture(watch(STRAP, glyph(link, 40)));
const pairNewTip = tipPicture(watch(STRAP, glyph(add, 40)));
/**
 * The strict comparison turns a null device or an undefined setting into false, so callers get a
 * real boolean.
 */
const syncsSettings = (device: DeviceRecord | null) => device?.capabilities.settingsSync === true;

export const watches: DeviceFamily = {
  noun: "watch",
  // Without a device this gives "watch", the same as for a device that does not sync settings.
  syncNoun: (device) => (syncsSettings(device) ? "ac_watch" : "watch"),
  reconnectTitle: "device_reconnect_watch_hint_page__title",
  traits: ({ hardwareRevision }) => ({ hasBIA: false, isVeskWatch: isVeskWatch(hardwareRevision) }),

  tips(strings, device) {
    // With settings sync there are 11 tips. Without it, hints 1 and 4 drop out and 9 remain,
    // starting at hint 2. The text keys keep their numbers, so the number in a key is not the
    // tip's place in the list.
    const hasMenu = syncsSettings(device);
    return [
      ...(hasMenu ? [{ label: strings.device_reconnect_hint_page__watch_hint_1, image: connectionTip }] : []),
      { label: strings.device_reconnect_hint_page__watch_hint_2, image: nearTip(watch) },
      { label: strings.device_reconnect_hint_page__watch_hint_3, image: phoneTips.flightModeOff },
      ...(hasMenu ? [{ label: strings.device_reconnect_hint_page__watch_hint_4, image: connectionTip }] : []),
      { label: strings.device_reconnect_hint_page__watch_hint_5, image: phoneTips.bluetooth },
      { label: strings.device_reconnect_hint_page__watch_hint_6, image: phoneTips.closeApp },
      { label: strings.device_reconnect_hint_page__watch_hint_7, image: phoneTips.restart },
      { label: strings.device_reconnect_hint_page__watch_hint_8, image: phoneTips.forgetInApp },
      { label: strings.device_reconnect_hint_page__watch_hint_9, image: phoneTips.bluetooth },
      { label: strings.device_reconnect_hint_page__watch_hint_10, image: pairNewTip },
      { label: strings.device_reconnect_hint_page__watch_hint_11, image: phoneTips.addInApp },
    ];
  },

  pairingFilms: [watchMenuFilm(watch), chooseFilm(watch), pinFilm(watch, ["482615"])],

  pictures: {
    ...searchPictures(watch),
    badges: badgePictures(40),
    statuses: statusPictures(watch),
    reconnecting: nearScene(watch),
    // Uses the same test as traits, so the pictures and the isVeskWatch trait cannot disagree.
    ofModel: ({ hardwareRevision }) => (isVeskWatch(hardwareRevision) ? vesk : plain),
  },
};
