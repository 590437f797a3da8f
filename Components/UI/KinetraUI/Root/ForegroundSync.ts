import { type AppImpl, Log, type LoginState, type Query, type UserRecord } from "@framework";
import { AppState, type AppStateStatus } from "react-native";
import { splashScreen } from "#phone/splash";

/** Starts a sync each time the user returns to the app. */
export class ForegroundSync {
  private readonly userQuery: Query<UserRecord>;
  private appState: AppStateStatus | null = null;
  private loginStatus: LoginState["status"] | null = null;

  constructor(private readonly app: AppImpl) {
    this.userQuery = app.getUserManager().query();
  }

  /** The first screen needs none of the answers, so they must not delay it. */
  async start() {
    await splashScreen.gone();
    this.appState = AppState.currentState;
    AppState.addEventListener("change", (state) => {
      if (state === this.appState) return;
      this.appState = state;
      this.sync();
    });
    this.userQuery.observe({
      changed: ({ loginState: { status } }) => {
        if (status === this.loginStatus) return;
        this.loginStatus = status;
        this.sync();
      },
    });
  }

  private sync() {
    if (this.appState !== "active" || this.loginStatus !== "loggedIn") return;
    if (Log.D) Log.d("KinetraRootPresenter", "App went to foreground. Syncing...");
    void this.app.getActivityManager().sync(true);
    void this.app.getNativeActivityTracking().sync();
  }
}
