import { owned } from "./step";

export const friendChanges = {
  /** Asks somebody for friendship, or accepts it. */
  asked: owned((account, id: string) => {
    if (!account.asked.includes(id)) account.asked.push(id);
  }),

  /** Neither is the other's friend any more. */
  parted: owned((account, id: string, { service }) => {
    const { opaque_id } = account.profile;
    account.asked = account.asked.filter((one) => one !== id);
    const other = service.accounts.find(({ profile }) => profile.opaque_id === id);
    if (other) other.asked = other.asked.filter((one) => one !== opaque_id);
  }),
};
