import type { Account } from "../account";
import type { Service } from "../Service";

export const findAccount = ({ accounts }: Service, email: string): Account | undefined =>
  accounts.find(({ profile }) => profile.email.toLowerCase() === email.trim().toLowerCase());
