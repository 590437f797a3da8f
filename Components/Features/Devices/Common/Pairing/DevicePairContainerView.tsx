import { Presented } from "@ui/Binding/Presented";
import type { DevicePairContainerProps } from "./DevicePairContainerPresenter";

export const DevicePairContainerView = ({
  currentPresenterAndView: { presenter, presentedViewClass },
}: DevicePairContainerProps) => <Presented presenter={presenter} presentedComponent={presentedViewClass} />;
