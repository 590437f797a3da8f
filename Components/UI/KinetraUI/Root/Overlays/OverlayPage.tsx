import { BackKey } from "@ui/Controls/Containers/BackKey";
import { Cover } from "@ui/Controls/Containers/Cover";
import type { ViewProps } from "react-native";

type Props = ViewProps & { leavesBackKey?: boolean; onBackKey?(): void };

/** Covers the screens: unless it leaves the back key alone, that does not reach them either. */
export const OverlayPage = ({ leavesBackKey = false, onBackKey, children, ...props }: Props) => (
  <Cover role="dialog" {...props} aria-modal>
    {!leavesBackKey && <BackKey onPress={onBackKey} />}
    {children}
  </Cover>
);
