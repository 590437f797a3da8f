/*
 * Gives the tracking cards their common shell: a header with title, icon and menu around whatever
 * content is passed in. The outer view is reported through onViewTagSet and must not be collapsed,
 * or there would be no native view to take a picture of. hideMenu only makes the menu transparent,
 * so the header keeps its layout; without entries there is no menu.
 */
import type { Picture } from "@framework";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import type { ReactNode } from "react";
import { View } from "react-native";

export type TrackingCardFrameProps = ShareableCardProps & {
  title: string;
  subtitle: string;
  /**
   * Absent when no metric was found for the card's data.
   */
  icon?: Picture;
};

/** Title, menu, and what is needed to share a picture of the card. */
export const TrackingCardFrame = ({
  title,
  subtitle,
  icon,
  contextMenuItems,
  onContextMenuItemSelected,
  hideMenu,
  showLogoBanner,
  onViewTagSet,
  children,
}: TrackingCardFrameProps & { children: ReactNode }) => (
  <View ref={onViewTagSet} collapsable={false}>
    <KinetraCard
      title={title}
      subtitle={subtitle}
      icon={icon}
      showLogoBanner={showLogoBanner}
      headerChildren={
        contextMenuItems.length > 0 && (
          <KinetraContextMenu
            testID="TrackingContextMenu"
            items={contextMenuItems}
            onItemSelected={onContextMenuItemSelected}
            style={hideMenu && { opacity: 0 }}
          />
        )
      }
    >
      {children}
    </KinetraCard>
  </View>
);
