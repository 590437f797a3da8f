import { pictures } from "@ui/Pictures/pictures";

export const avatars = [pictures.Avatar_bear, pictures.Avatar_lion, pictures.Avatar_billy];

/** Each user always gets the same picture. */
export function getAvatarIcon(opaqueId: string) {
  let hash = 0;
  // Only the shift overflows at 32 bits. Cutting the sum as well would give other pictures.
  for (let i = 0; i < opaqueId.length; i++) hash = (hash << 5) - hash + opaqueId.charCodeAt(i);
  return avatars[Math.abs(hash) % avatars.length];
}
