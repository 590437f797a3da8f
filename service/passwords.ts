/*
 * Derives a scrypt hash with a random salt for each password and keeps both in one string, so that
 * a check can repeat the derivation.
 */
import { randomBytes, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";

const LENGTH = 32;
const derive = promisify<string, Buffer, number, Buffer>(scrypt);

/** Returns salt and hash. */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return [salt, await derive(password, salt, LENGTH)].map((part) => part.toString("base64url")).join(".");
}

export async function isPassword(password: string, kept: string): Promise<boolean> {
  const [salt, hash] = kept.split(".").map((part) => Buffer.from(part, "base64url"));
  // Text without a dot has no second part and matches no password.
  if (!hash) return false;
  return timingSafeEqual(await derive(password, salt, LENGTH), hash);
}
