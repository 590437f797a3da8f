/*
 * Holds the seven menu rows of the Me tab as a table and turns them into list items. The table has
 * string keys and functions that still need an app; newMenuRows supplies it, looking up the texts
 * and binding each open function. A press reports an analytics event first and then starts a
 * screen or, for the blog, opens a web page.
 */
import { type AppImpl, icon, LinkProvider, type StringTable } from "@framework";
import book from "@phosphor-icons/core/assets/regular/book-open.svg?raw";
import gear from "@phosphor-icons/core/assets/regular/gear.svg?raw";
import info from "@phosphor-icons/core/assets/regular/info.svg?raw";
import trail from "@phosphor-icons/core/assets/regular/path.svg?raw";
import apps from "@phosphor-icons/core/assets/regular/plugs-connected.svg?raw";
import target from "@phosphor-icons/core/assets/regular/target.svg?raw";
import profile from "@phosphor-icons/core/assets/regular/user-circle-gear.svg?raw";
import { getUi } from "@ui/getUi";
import { Theme } from "@ui/Theme/Theme";

type MenuRow = {
  /**
   * SVG source as text, which is what the ?raw imports deliver; icon turns it into a picture.
   */
  drawing: string;
  /**
   * A key and not the text itself, because the table is built before there is an app to ask for
   * strings.
   */
  title: keyof StringTable;
  subtitle: keyof StringTable;
  testID: string;
  open(app: AppImpl): void;
};

/**
 * The action is Enter unless the caller names another, as openBlog does with GoToWebsite.
 */
const report = (app: AppImpl, label: string, action = "Enter") =>
  app.getAnalytics().trackEventDetails("Manage", action, { label, value: 0 });

function openGoals(app: AppImpl) {
  const route = getUi(app).getResolver().resolveManageGoalPage();
  // Without a route for the goals nothing is opened, so nothing is reported either.
  if (!route) return;
  report(app, "ManageGoals");
  getUi(app).startScreen(route);
}

/**
 * Leaves by way of LinkProvider and not startScreen, with an address that depends on the user's
 * locales.
 */
function openBlog(app: AppImpl) {
  report(app, "KinetraBlog", "GoToWebsite");
  LinkProvider.openURL(LinkProvider.getBlogWebsite(app.getLocalizer().getLocales()));
}

/**
 * The order here is the order on the screen.
 */
const MENU: MenuRow[] = [
  {
    drawing: trail,
    title: "manage_page__planning_title",
    subtitle: "manage_page__planning_subtitle",
    testID: "Planning",
    open(app) {
      report(app, "Planning");
      getUi(app).startScreen("KinetraPlanningView");
    },
  },
  {
    drawing: target,
    title: "manage_page__manage_goals_title",
    subtitle: "manage_page__manage_goals_subtitle",
    testID: "Manage Goals",
    open: openGoals,
  },
  {
    drawing: profile,
    title: "manage_page__edit_profile_title",
    subtitle: "manage_page__edit_profile_subtitle",
    testID: "Edit Profile",
    open(app) {
      report(app, "EditProfile");
      // The color is read at the press and not when the table is built, so it is the one in force
      // at that moment.
      getUi(app).startScreen("KinetraProfileSettingsView", { colorIndex: Theme.getProfileColor() });
    },
  },
  {
    drawing: book,
    title: "manage_page__blog_title",
    subtitle: "manage_page__blog_subtitle",
    testID: "Blog",
    open: openBlog,
  },
  {
    drawing: apps,
    title: "manage_page__connected_apps_title",
    subtitle: "manage_page__connected_apps_subtitle",
    testID: "Connected Apps",
    open(app) {
      report(app, "ConnectedApps");
      getUi(app).startScreen("KinetraConnectedAppsView");
    },
  },
  {
    drawing: gear,
    title: "settings_label",
    subtitle: "manage_page__settings_subtitle",
    testID: "App Settings",
    open(app) {
      report(app, "AppSettings");
      getUi(app).startScreen("KinetraAppSettingsView");
    },
  },
  {
    drawing: info,
    title: "manage_page__about_title",
    subtitle: "manage_page__about_subtitle",
    testID: "About",
    open(app) {
      report(app, "About");
      getUi(app).startScreen("KinetraAboutView", { colorIndex: Theme.getProfileColor() });
    },
  },
];

/**
 * Made once when the module loads and shared by all calls of newMenuRows. Each picture is found by
 * its index, so this list must keep the order and length of MENU.
 */
const pictures = MENU.map(({ drawing }) => icon(drawing, Theme.colors.common.text));

/** The ways on from the Me tab. */
export const newMenuRows = (app: AppImpl) =>
  MENU.map(({ title, subtitle, testID, open }, index) => ({
    icon: pictures[index],
    title: app.strings()[title],
    subtitle: app.strings()[subtitle],
    testID,
    // The app is bound here, which lets the list call the handler without arguments.
    onItemClicked: () => open(app),
  }));
