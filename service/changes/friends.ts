import { owned } from "./step";

export const friendChanges = {
  /** Sends a friend request, or accepts one. */
  asked: owned((account, id: string) => {
    if (!account.asked.includes(id)) account.asked.push(id);
  }),

  /** Ends the friendship on both sides. */
  parted: owned((account, id: string, { service }) => {
    const { opaque_id } = account.profile;
    account.asked = account.asked.filter((one) => one !== id);
    const other = service.accounts.find(({ profile }) => profile.opaque_id === id);
    if (other) other.asked = other.asked.filter((one) => one !== opaque_id);
  }),
};
