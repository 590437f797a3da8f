const BAND = 72;

const between = (value: number) => Math.min(1, Math.max(0, value));

/** Where the profile's header is, and what of it can still be seen, when the list has moved so far. */
export const headerAt = (offset: number) => ({
  headerTop: 0 - Math.min(BAND, Math.max(0, offset)),
  avatarOpacity: between(1 - (offset - BAND) / 18),
  relationshipButtonOpacity: between(1 - (offset - 90) / 60),
});
