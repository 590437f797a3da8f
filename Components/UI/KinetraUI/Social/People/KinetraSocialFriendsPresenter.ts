/*
 * Feeds a page with a list of friends that is handed over once, so nothing is queried or refreshed
 * here. The records are mapped to display info in the same order, which lets a pressed row's index
 * find its record again.
 */
import type { AppImpl, SocialUserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { KinetraSocialFriendsProps } from "./KinetraSocialFriendsView";
import { openProfile } from "./openProfile";

/** The friends of another user. */
export class KinetraSocialFriendsPresenter extends BasePresenter<KinetraSocialFriendsProps> {
  static override readonly missingApp = "KinetraSocialFriendsPresenterApp parameter is required!";
  private readonly friends: SocialUserRecord[];

  /**
   * A missing or undefined `friends` becomes an empty list.
   */
  constructor({ app, friends = [] }: { app: AppImpl; friends?: SocialUserRecord[] }) {
    super({ app });
    this.friends = friends;
  }

  presentedData(): KinetraSocialFriendsProps {
    const { app, friends } = this;
    return {
      title: app.strings().social__friends_screen_title,
      friends: friends.map((friend) => app.getSocialManager().getUserDisplayInfo(friend)),
      onBack: () => getUi(app).exitScreen(),
      onFriendSelected: (index, opaqueId) => openProfile(app, friends[index], opaqueId),
    };
  }
}
