import type { AppImpl, SocialUserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { KinetraSocialFriendsProps } from "./KinetraSocialFriendsView";
import { openProfile } from "./openProfile";

/** The friends of another user. */
export class KinetraSocialFriendsPresenter extends BasePresenter<KinetraSocialFriendsProps> {
  private readonly app: AppImpl;
  private readonly friends: SocialUserRecord[];

  constructor({ app, friends = [] }: { app: AppImpl; friends?: SocialUserRecord[] }) {
    super();
    if (!app) throw new Error("KinetraSocialFriendsPresenterApp parameter is required!");
    this.app = app;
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
