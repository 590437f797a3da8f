/*
 * Shows the pictures and films of the devices, so that drawings can be compared at a glance. Both
 * device families have the same shape and go through one generator, followed by entries for the
 * measuring films and for the scenes with the wrist pictures.
 */
import { scenes } from "@features/Devices/Common/Drawing/scenes";
import { leftWrist, rightWrist } from "@features/Devices/Common/Settings/wristPictures";
import { bands } from "@features/Devices/Merilo/bands";
import { watches } from "@features/Devices/Tarvik/watches";
import type { Picture, StringTable } from "@framework";
import en from "@framework/Localization/strings/en.json";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { measuringFilms } from "@ui/Me/BodyComposition/measuringFilms";
import { Image, View } from "react-native";
import { Video } from "#phone/video";
import type { Example } from "../Example";

/**
 * The index serves as key because the same picture may occur twice, and the lists never change
 * order.
 */
const Row = ({ pictures }: { pictures: Picture[] }) => (
  <View style={{ flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 }}>
    {pictures.map((picture, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: some tips share a picture
      <Image key={index} source={picture} />
    ))}
  </View>
);

const strings = en as StringTable;
/**
 * The keys become the first part of the example names, as in "watch: tips".
 */
const families = { watch: watches, band: bands };

/**
 * Each family yields six examples, which `flatMap` joins into one flat list. `ofModel` is asked
 * with two hardware revisions to show the pictures chosen for each, and with an empty object for
 * the cards. Statuses hold lists of pictures, hence the `flat()`.
 */
const ofFamily = Object.entries(families).flatMap(([name, { pictures, tips, pairingFilms }]): Example[] => [
  {
    name: `${name}: medium`,
    element: (
      <>
        <Row pictures={pictures.ofModel({ hardwareRevision: "2019" }).medium} />
        <Row pictures={pictures.ofModel({ hardwareRevision: "3001" }).medium} />
      </>
    ),
  },
  {
    name: `${name}: with its badges`,
    element: (
      <View style={{ flexDirection: "row", gap: 8 }}>
        {Object.values(pictures.badges).map((badge) => (
          <KinetraDeviceIconStatus key={badge.uri} deviceImages={[pictures.searching, badge]} />
        ))}
      </View>
    ),
  },
  { name: `${name}: statuses`, element: <Row pictures={Object.values(pictures.statuses).flat()} /> },
  {
    name: `${name}: cards`,
    element: <Row pictures={[...Object.values(pictures.ofModel({}).cards), pictures.reconnecting]} />,
  },
  {
    name: `${name}: tips`,
    isDark: true,
    element: <Row pictures={tips(strings, null).map(({ image }) => image)} />,
  },
  {
    name: `${name}: films`,
    element: pairingFilms.map((film, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a film is its place
      <Video key={index} source={film} repeat style={{ width: 320, height: 204 }} />
    )),
  },
]);

export const examples: Example[] = [
  ...ofFamily,
  {
    name: "Body composition",
    element: measuringFilms.map((film, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a film is its place
      <Video key={index} source={film} repeat style={{ width: 320, height: 204 }} />
    )),
  },
  { name: "Scenes", element: <Row pictures={[...Object.values(scenes), leftWrist, rightWrist]} /> },
];
