export { SharePresenter } from "./Composer/SharePresenter";
export { ShareView } from "./Composer/ShareView";
