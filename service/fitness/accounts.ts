/*
 * Finds accounts by e-mail address and checks a new address before it is used.
 */
import type { Account } from "../account";
import type { Service } from "../Service";
import { Refusal, refused } from "../server/answers";

const LONGEST_EMAIL = 254;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/**
 * Ignores case and surrounding spaces in the given address.
 */
export const findAccount = ({ accounts }: Service, email: string): Account | undefined =>
  accounts.find(({ profile }) => profile.email.toLowerCase() === email.trim().toLowerCase());

/** Refuses an invalid e-mail address, and one that is in use. */
export function checkNewEmail(service: Service, email: string) {
  if (email.length > LONGEST_EMAIL || !EMAIL.test(email)) throw new Refusal(refused("invalidField"));
  if (findAccount(service, email)) throw new Refusal(refused("emailInUse"));
}
