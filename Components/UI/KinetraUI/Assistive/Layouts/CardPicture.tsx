import type { Picture } from "@framework";
import { testProps } from "@ui/Binding/testProps";
import { Image } from "react-native";

/** Shrinks if the card is narrower than the picture. */
export const CardPicture = ({ image }: { image: Picture }) => (
  <Image
    {...testProps("image")}
    source={image}
    style={{ maxWidth: "100%", height: "auto", aspectRatio: image.width / image.height }}
  />
);
