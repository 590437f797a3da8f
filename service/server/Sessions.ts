import { createHmac, timingSafeEqual } from "node:crypto";
import type { Account } from "../account";

/** Tokens are signed and not stored, so that they remain valid after a restart. */
export class Sessions {
  private readonly ended = new Set<string>();
  private refusedUpTo = 0;
  private lastIssued = 0;
  private readonly mainAccount: Account;

  constructor(
    private readonly accounts: Account[],
    /** Signs the tokens. */
    public key: string | undefined,
    /** Token of the main account, which the earlier companion app passes on. */
    private readonly earlierAppToken: string,
  ) {
    this.mainAccount = accounts[0];
  }

  open({ profile }: Account) {
    this.lastIssued = Math.max(Date.now(), this.lastIssued + 1);
    const claim = `${Buffer.from(profile.opaque_id).toString("base64url")}.${this.lastIssued}`;
    return { token: `${claim}.${this.sign(claim)}`, token_type: "Bearer" };
  }

  find(authorization = ""): Account | undefined {
    if (this.earlierAppToken && authorization === `Bearer ${this.earlierAppToken}`)
      return this.accounts.find((account) => account === this.mainAccount);
    const [owner] = this.claimOf(authorization)?.split(".") ?? [];
    if (!owner) return;
    const id = Buffer.from(owner, "base64url").toString();
    return this.accounts.find(({ profile }) => profile.opaque_id === id);
  }

  /** Returns the account's id and the time of the sign-in, if the token is valid. It cannot be used as a token. */
  claimOf(authorization = ""): string | undefined {
    const [, claim, issued, proof] = /^Bearer ([\w-]+\.(\d+))\.([\w-]+)$/.exec(authorization) ?? [];
    if (!claim || !this.proves(claim, proof)) return;
    return this.ended.has(claim) || Number(issued) <= this.refusedUpTo ? undefined : claim;
  }

  end(claim: string) {
    this.ended.add(claim);
  }

  /** Makes all tokens invalid that were issued until `time`. */
  endAll(time: number) {
    this.refusedUpTo = Math.max(time, this.lastIssued);
    this.lastIssued = this.refusedUpTo;
  }

  private sign = (claim: string) => createHmac("sha256", this.key!).update(claim).digest("base64url");

  private proves(claim: string, proof: string) {
    const expected = Buffer.from(this.sign(claim));
    const given = Buffer.from(proof);
    return expected.length === given.length && timingSafeEqual(expected, given);
  }
}
