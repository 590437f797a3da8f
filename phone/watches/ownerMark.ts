import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";

/** A hash by which a watch recognises its owner, without storing who that is. */
export const ownerMark = (loginId: string) => bytesToHex(sha256(utf8ToBytes(loginId)));
