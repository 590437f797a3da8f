export { SocialOnboardingContainerPresenter } from "./SocialOnboardingContainerPresenter";
export { SocialOnboardingView } from "./SocialOnboardingView";
