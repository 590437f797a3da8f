import { type ReactNode, useLayoutEffect, useState } from "react";
import { InteractionManager, StyleSheet, View } from "react-native";

type PageHolderProps = {
  isCurrent: boolean;
  isShown: boolean;
  /** Called when the current page has been drawn. */
  onReady(): void;
  children: ReactNode;
};

/** Draws its page on the first visit. Later it is hidden, but not removed, while another page is shown. */
export function PageHolder({ isCurrent, isShown, onReady, children }: PageHolderProps) {
  const [isReleased, setIsReleased] = useState(isCurrent);

  useLayoutEffect(() => {
    if (!isCurrent) return;
    if (isReleased) return onReady();
    const release = InteractionManager.runAfterInteractions(() => setIsReleased(true));
    return () => release.cancel();
  }, [isCurrent, isReleased, onReady]);

  return isReleased && <View style={isShown ? styles.page : styles.hidden}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: "none" } });
