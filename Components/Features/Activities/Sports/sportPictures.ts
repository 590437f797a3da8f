/*
 * Derives the icons of a sport from one drawing by colouring it anew, and passes its larger
 * pictures on unchanged. Medals and the map marker are made only for sports that ask for them.
 */
import { icon, type Picture } from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { Theme } from "@ui/Theme/Theme";

export type SportPictures = {
  drawing: string;
  placeholder: Picture;
  share: Picture;
  /** For sharing the first, second and third place of a personal best. */
  shareMedals?: Picture[];
  hasMedals?: boolean;
  hasMapMarker?: boolean;
};

/** The sport in white on a coloured disc. */
export const medal = (drawing: string, colour: string) => {
  // Only the first `<svg` is changed, the drawing's own root. A size of 160 at 48 centres it in
  // 256, as 48 + 160 + 48 = 256.
  const small = drawing.replace("<svg", '<svg x="48" y="48" width="160" height="160"');
  const disc = `<circle cx="128" cy="128" r="128" fill="${colour}"/>`;
  return icon(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${disc}${small}</svg>`,
    "#ffffff",
    40,
  );
};

export function sportPictures(pictures: SportPictures): Omit<ActivityAssets, "name"> {
  const { drawing, placeholder, share, shareMedals, hasMedals, hasMapMarker } = pictures;
  const { gold, silver, bronze } = Theme.colors.medalColors;
  return {
    placeholder,
    defaultShareImage: share,
    defaultShareCTAImage: shareMedals,
    whiteIcon: icon(drawing, "#ffffff"),
    lightIcon: icon(drawing, "#aaaaaa"),
    darkIcon: icon(drawing, "#444444"),
    ...(hasMedals && {
      goldIcon: medal(drawing, gold),
      silverIcon: medal(drawing, silver),
      bronzeIcon: medal(drawing, bronze),
    }),
    ...(hasMapMarker && { mapMarkerIcon: icon(drawing, "#ffffff", 16) }),
  };
}
