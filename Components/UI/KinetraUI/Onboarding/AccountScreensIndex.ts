export { KinetraCreateAccountPresenter } from "./CreateAccount/KinetraCreateAccountPresenter";
export { KinetraCreateAccountView } from "./CreateAccount/KinetraCreateAccountView";
export { OneLastStepPresenter } from "./OneLastStep/OneLastStepPresenter";
export { OneLastStepView } from "./OneLastStep/OneLastStepView";
export { KinetraLoginPresenter } from "./SignIn/KinetraLoginPresenter";
export { KinetraLoginView } from "./SignIn/KinetraLoginView";
