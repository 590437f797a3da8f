import { pictures } from "@ui/Pictures/pictures";

export const avatars = [pictures.Avatar_bear, pictures.Avatar_lion, pictures.Avatar_billy];

/** Always the same picture for the same user. */
export function getAvatarIcon(opaqueId: string) {
  let hash = 0;
  // Only the product wraps at 32 bits; the sum keeps its full width.
  for (let i = 0; i < opaqueId.length; i++) hash = (hash << 5) - hash + opaqueId.charCodeAt(i);
  return avatars[Math.abs(hash) % avatars.length];
}
