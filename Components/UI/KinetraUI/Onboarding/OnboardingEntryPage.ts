/*
 * Stores what a page's subclass reports as entered, then moves on. Unchanged entries skip the
 * request, and failures keep the user on the page.
 */
import { isEqual, mergeInDepth, type ProfilePatch } from "@framework";
import { tellFailedChange } from "@ui/tellFailedChange";
import { OnboardingPage } from "./OnboardingPage";

/** A page that is left once what the user has entered there is stored. */
export abstract class OnboardingEntryPage<Props extends object> extends OnboardingPage<Props> {
  /**
   * The patch on its way, or null. Subclasses show progress by it.
   */
  protected storing: ProfilePatch | null = null;

  protected abstract entered(): ProfilePatch;

  protected async store() {
    const users = this.app.getUserManager();
    const entered = this.entered();
    // A second press with the same entries is ignored while they are being stored.
    if (isEqual(entered, this.storing)) return;
    const wanted = users.getWantedProfile();
    if (isEqual(mergeInDepth(wanted, entered), wanted)) return this.navigator.next();
    this.storing = entered;
    this.present();
    const change = users.updateSelf(entered);
    void tellFailedChange(this.app, change);
    const failure = await change;
    // A newer patch has taken over, and its own call finishes the work.
    if (this.storing !== entered) return;
    this.storing = null;
    this.present();
    // If the entries were edited meanwhile, the user stays to confirm them.
    if (!failure && this.view && isEqual(entered, this.entered())) this.navigator.next();
  }
}
