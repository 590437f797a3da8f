import { isEqual, mergeInDepth, type ProfilePatch } from "@framework";
import { tellFailedChange } from "@ui/tellFailedChange";
import { OnboardingPage } from "./OnboardingPage";

/** A page that is left once what the user has entered there is stored. */
export abstract class OnboardingEntryPage<Props extends object> extends OnboardingPage<Props> {
  protected isStoring = false;

  protected abstract entered(): ProfilePatch;

  protected async store() {
    const entered = this.entered();
    if (this.isStoring) return;
    if (isEqual(mergeInDepth(this.profile, entered), this.profile)) return this.navigator.next();
    this.isStoring = true;
    this.present();
    const change = this.app.getUserManager().updateSelf(entered);
    void tellFailedChange(this.app, change);
    const failure = await change;
    this.isStoring = false;
    this.present();
    if (!failure && this.view && isEqual(entered, this.entered())) this.navigator.next();
  }
}
