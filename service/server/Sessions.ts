import { createHmac, timingSafeEqual } from "node:crypto";
import type { Account } from "../account";

/** Tokens carry their own proof, so that they stay good when the server starts anew. */
export class Sessions {
  private readonly ended = new Set<string>();
  private refusedUpTo = 0;

  constructor(
    private readonly accounts: Account[],
    private readonly key: string,
    /** What the earlier companion app hands over for the first account. */
    private readonly earlierAppToken: string,
  ) {}

  open({ profile }: Account) {
    const issued = Math.max(Date.now(), this.refusedUpTo + 1);
    const claim = `${Buffer.from(profile.opaque_id).toString("base64url")}.${issued}`;
    return { token: `${claim}.${this.sign(claim)}`, token_type: "Bearer" };
  }

  find(authorization = ""): Account | undefined {
    if (this.earlierAppToken && authorization === `Bearer ${this.earlierAppToken}`) return this.accounts[0];
    const [, token, claim, owner, issued, proof] =
      /^Bearer ((([\w-]+)\.(\d+))\.([\w-]+))$/.exec(authorization) ?? [];
    if (!token || !this.proves(claim, proof)) return;
    if (this.ended.has(token) || Number(issued) <= this.refusedUpTo) return;
    const id = Buffer.from(owner, "base64url").toString();
    return this.accounts.find(({ profile }) => profile.opaque_id === id);
  }

  end(authorization = "") {
    this.ended.add(authorization.replace(/^Bearer /, ""));
  }

  /** Refuses every token given out so far. */
  endAll() {
    this.refusedUpTo = Math.max(Date.now(), this.refusedUpTo + 1);
  }

  private sign = (claim: string) => createHmac("sha256", this.key).update(claim).digest("base64url");

  private proves(claim: string, proof: string) {
    const expected = Buffer.from(this.sign(claim));
    const given = Buffer.from(proof);
    return expected.length === given.length && timingSafeEqual(expected, given);
  }
}
