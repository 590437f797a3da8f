/*
 * Shows the card frame with its usual contents, the card for a missing goal and the footer.
 * Everything is static: texts and figures are literal, and the menu's handler does nothing. One
 * card is filled with header, callout and lines, the other has little more than a title, so that
 * the optional parts are seen both present and absent.
 */
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraCardCallout } from "@ui/Controls/Cards/KinetraCardCallout";
import { KinetraCardNoGoals } from "@ui/Controls/Cards/KinetraCardNoGoals";
import { KinetraCardStatsLine } from "@ui/Controls/Cards/KinetraCardStatsLine";
import { KinetraFooter } from "@ui/Controls/Cards/KinetraFooter";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { pictures } from "@ui/Pictures/pictures";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * The picture is a data URI, so no file has to be loaded. `%3C` and `%3E` stand for the angle
 * brackets, and the colour's hash sign must stay `%23`, because a bare one would start the URI's
 * fragment and cut the drawing off. Width and height repeat the proportions of the `viewBox`, 320
 * to 150.
 */
const landscape = {
  uri: "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 320 150'%3E%3Ccircle cx='250' cy='90' r='50' fill='%23bdd731'/%3E%3C/svg%3E",
  width: 320,
  height: 150,
};
/**
 * One element is used in both cards. React elements are only descriptions, so each place still
 * gets an instance with its own state.
 */
const menu = (
  <KinetraContextMenu items={[{ text: "SHARE", icon: pictures.ic_plus }]} onItemSelected={() => {}} />
);

export const examples: Example[] = [
  {
    name: "KinetraCard",
    element: (
      <View style={{ gap: 16 }}>
        <KinetraCard
          title="Running distance"
          subtitle="This week"
          icon={pictures.ic_trendUp}
          headerChildren={menu}
          showLogoBanner
        >
          <KinetraCardCallout
            header="More than last week"
            value="42.2"
            unit="km"
            description="5 km more than usual"
            trend="increase"
            showDivider
            style={{ height: 160 }}
          />
          <KinetraCardStatsLine
            title="Longest run"
            subTitle="Sunday"
            value="21.1"
            unit="km"
            showDivider
            style={{ height: 60 }}
          />
          <KinetraCardStatsLine title="Runs" value="4" style={{ height: 60 }} />
        </KinetraCard>
        <KinetraCard title="Only a title" headerChildren={menu}>
          <KinetraCardCallout value="5:12" unit="min/km" trend="decrease" style={{ height: 160 }} />
        </KinetraCard>
      </View>
    ),
  },
  {
    name: "KinetraCardNoGoals",
    element: (
      <View style={{ height: 200 }}>
        <KinetraCardNoGoals image={landscape} title="Set a goal and follow it here" />
      </View>
    ),
  },
  {
    name: "KinetraFooter",
    element: (
      <View style={{ gap: 16, padding: 16, backgroundColor: "#444444" }}>
        <KinetraFooter
          title="See more online"
          description="Your activities in detail, on a large screen"
          icon={pictures.ic_more_white}
          showArrow
        />
        <KinetraFooter
          title="Fitness points"
          description={"A long explanation of how points are counted. ".repeat(8)}
          icon={pictures.ic_plus}
          iconBackgroundColor="#bdd731"
          linkDescription="Read more"
        />
      </View>
    ),
  },
];
