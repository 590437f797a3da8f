/*
 * Drives a search page from two lists: the user's own friends while the text is empty, the found
 * users otherwise. Each change of text restarts a timer; when it runs out, a query is followed and
 * the request sent, and the answer arrives in the query's callback, which stores it and presents
 * again. Friends are followed separately, so closing a search leaves them alone.
 */
import type { SocialUserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { getUi } from "@ui/getUi";
import type { KinetraSocialSearchProps } from "./KinetraSocialSearchView";
import { openProfile } from "./openProfile";

/**
 * Milliseconds. Three letters typed 300 ms apart cause one request, 1000 ms after the last letter.
 */
const PAUSE_IN_TYPING = 1000;

type SearchState = "none" | "searching" | "done" | "failed";

/** Finds people by name. Without a name it lists the user's own friends. */
export class KinetraSocialSearchPresenter extends BasePresenter<KinetraSocialSearchProps> {
  static override readonly missingApp = "KinetraSocialSearchPresenterApp parameter is required!";
  private readonly search = new OpenQueries();
  private text = "";
  private users: SocialUserRecord[] = [];
  private friends: SocialUserRecord[] = [];
  private areFriendsMissing = false;
  private state: SearchState = "none";
  private timer: ReturnType<typeof setTimeout> | undefined;

  presentedData(): KinetraSocialSearchProps {
    const { app, text, friends } = this;
    const strings = app.strings();
    const statusText = this.statusText();
    return {
      title: strings.social__search_screen_title,
      placeHolderText: strings.social__search_hint_text,
      findFriendsText: strings.social__search_no_friends_introduction_text,
      isSearching: this.state === "searching",
      showSearchStatus: statusText !== "",
      statusText,
      isShowEmptyView: !text && friends.length === 0,
      results: this.shown().map((user) => app.getSocialManager().getUserDisplayInfo(user)),
      onChangeText: this.take,
      // The list is read at the time of the press and may have changed since the row was drawn, so
      // the record can be undefined.
      onUserSelected: (index, opaqueId) => openProfile(app, this.shown()[index], opaqueId),
      onBack: () => getUi(app).exitScreen(),
    };
  }

  protected override onBound() {
    const social = this.app.getSocialManager();
    this.queries.follow(social.queryFriends(), ({ status, response }) => {
      if (status !== "idle" && status !== "error") return;
      this.areFriendsMissing = status === "error";
      // After an error without a response, the friends already known stay on the page.
      if (response) this.friends = response;
      this.present();
    });
    this.queries.followNetwork(() => {
      if (this.areFriendsMissing) social.getFriends();
      // Goes through the full pause again, as if the same text had just been typed.
      if (this.state === "failed") this.take(this.text);
    });
    social.getFriends();
  }

  protected override onReleased() {
    clearTimeout(this.timer);
    this.search.closeAll();
  }

  private shown() {
    return this.text ? this.users : this.friends;
  }

  /**
   * The order matters: a running search hides an earlier failure to load friends. The empty string
   * means that no status is shown.
   */
  private statusText() {
    const strings = this.app.strings();
    if (this.state === "searching") return strings.social__search_is_in_progress;
    if (this.state === "failed" || (!this.text && this.areFriendsMissing))
      return strings.device_status__sync_failed_description;
    if (this.state === "done" && this.users.length === 0) return strings.social__search_no_search_result;
    return "";
  }

  /**
   * Timer and query of the old text are dropped first, so that a late answer can't appear under
   * the new text. Found users stay until run() clears them.
   */
  private readonly take = (text: string) => {
    clearTimeout(this.timer);
    this.search.closeAll();
    this.text = text;
    this.state = text ? "searching" : "none";
    if (text) this.timer = setTimeout(this.run, PAUSE_IN_TYPING);
    this.present();
  };

  private readonly run = () => {
    const { text } = this;
    const social = this.app.getSocialManager();
    this.users = [];
    this.present();
    this.search.follow(social.queryUsers(text), ({ status, response = [] }) => {
      if (status !== "idle" && status !== "error") return;
      // The user is left out of the results. After an error without a response this gives an empty
      // list, and the state "failed" keeps it from being reported as "no result".
      this.users = response.filter((user) => social.getRelationship(user) !== "me");
      this.state = status === "idle" ? "done" : "failed";
      this.present();
    });
    social.getUsers(text);
  };
}
