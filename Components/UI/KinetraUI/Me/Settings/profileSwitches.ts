/*
 * Describes three on/off settings of the profile as data: isOn reads the current value from a
 * UserProfile, and turn sends a new one and promises the outcome.
 */
import type { AppImpl, ChangeOutcome, UserProfile } from "@framework";

type ProfileSwitch = {
  /** Under which its changes are counted. */
  label: string;
  isOn(profile: UserProfile): boolean;
  turn(app: AppImpl, isOn: boolean): Promise<ChangeOutcome>;
};

/**
 * Using satisfies checks the entries without widening the keys, so ProfileSwitchName stays a union
 * of the three names instead of string.
 */
export const profileSwitches = {
  anonymousUsageData: {
    label: "HelpUsImprove",
    // Only an explicit true counts as on; a missing preference reads as off.
    isOn: ({ user_prefs }) => user_prefs?.anonymous_upload_enabled === true,
    turn(app, isOn) {
      if (!isOn) app.getLatestManager().dismissHelpUsImproveCard();
      return app.getUserManager().updateSelf({ user_prefs: { anonymous_upload_enabled: isOn } });
    },
  },
  statisticsAndRankings: {
    label: "Statistics&Rankings",
    isOn: ({ user_prefs }) => user_prefs?.cohort_use_permitted === true,
    turn: (app, isOn) => app.getCohortsSettingManager().changeCohortsSetting(isOn),
  },
  public: {
    label: "Public",
    // Any share level but PUBLIC reads as off, and turning the switch off writes PRIVATE.
    isOn: ({ profile_share_level }) => profile_share_level === "PUBLIC",
    turn: (app, isOn) =>
      app.getUserManager().updateSelf({ profile_share_level: isOn ? "PUBLIC" : "PRIVATE" }),
  },
} satisfies Record<string, ProfileSwitch>;

export type ProfileSwitchName = keyof typeof profileSwitches;
