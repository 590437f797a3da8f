/*
 * Makes the coloured icons of the cards once, at module load, from raw SVG text; the white ones
 * are made at 16, the width CardExtension gives them.
 */
import { icon } from "@framework";
import medal from "@phosphor-icons/core/assets/fill/medal-fill.svg?raw";
import images from "@phosphor-icons/core/assets/regular/images.svg?raw";
import link from "@phosphor-icons/core/assets/regular/link.svg?raw";
import share from "@phosphor-icons/core/assets/regular/share-network.svg?raw";

export const cardPictures = {
  ic_images_gray: icon(images, "#aaaaaa"),
  ic_images: icon(images, "#444444"),
  ic_link_darkgray: icon(link, "#444444"),
  ic_pb_white16: icon(medal, "#ffffff", 16),
  ic_share_white: icon(share, "#ffffff", 16),
};
