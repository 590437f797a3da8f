const BAND = 72;

const between = (value: number) => Math.min(1, Math.max(0, value));

/** Position of the profile's header, and how visible its parts are, when the list is scrolled by `offset`. */
export const headerAt = (offset: number) => ({
  headerTop: 0 - Math.min(BAND, Math.max(0, offset)),
  avatarOpacity: between(1 - (offset - BAND) / 18),
  relationshipButtonOpacity: between(1 - (offset - 90) / 60),
});
