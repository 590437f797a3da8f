import { type ReactNode, useEffect, useState } from "react";
import { InteractionManager, StyleSheet, View } from "react-native";

type PageHolderProps = { width: number; isCurrent: boolean; children: ReactNode };

/** Draws its page from the first visit on, and hides it from keyboard and reader between visits. */
export function PageHolder({ width, isCurrent, children }: PageHolderProps) {
  const [isReleased, setIsReleased] = useState(isCurrent);

  useEffect(() => {
    if (isCurrent && !isReleased) InteractionManager.runAfterInteractions(() => setIsReleased(true));
  }, [isCurrent, isReleased]);

  return (
    <View style={{ width }}>
      {isReleased && <View style={isCurrent ? styles.page : styles.hidden}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: "none" } });
