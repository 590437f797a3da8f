export { KinetraSocialFriendsPresenter } from "./People/KinetraSocialFriendsPresenter";
export { KinetraSocialFriendsView } from "./People/KinetraSocialFriendsView";
export { KinetraSocialSearchPresenter } from "./People/KinetraSocialSearchPresenter";
export { KinetraSocialSearchView } from "./People/KinetraSocialSearchView";
export { KinetraSocialProfileMePresenter } from "./Profile/KinetraSocialProfileMePresenter";
export { KinetraSocialProfileOtherPresenter } from "./Profile/KinetraSocialProfileOtherPresenter";
export { KinetraSocialProfileView } from "./Profile/KinetraSocialProfileView";
