import { Cover } from "@ui/Controls/Containers/Cover";
import { useEffect } from "react";
import { BackHandler, type ViewProps } from "react-native";

type Props = ViewProps & { leavesBackKey?: boolean };

/** Covers the screens, and takes the back key from them unless `leavesBackKey` is set. */
export function OverlayPage({ leavesBackKey = false, ...props }: Props) {
  useEffect(() => {
    if (leavesBackKey) return;
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => true);
    return () => backKey.remove();
  }, [leavesBackKey]);

  return <Cover role="dialog" {...props} aria-modal />;
}
