import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";

/** A watch outlives the sign-in: it knows its owner again without telling who that is. */
export const ownerMark = (loginId: string) => bytesToHex(sha256(utf8ToBytes(loginId)));
