/*
 * Shows controls that take up a whole page: tab views with picture and text tabs, a tutorial, an
 * onboarding page and a scroll view that minds the keyboard. Each example sits in a `Screen` of
 * fixed height, and small local components supply the content: `Page` for the tabs, `Film` for the
 * tutorial and `LongPage` for scrolling. The handlers do nothing, so moving between pages is left
 * to the controls themselves.
 */
import { KinetraKeyboardAwareScrollView } from "@ui/Controls/Inputs/KinetraKeyboardAwareScrollView";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { KinetraImageTabBar } from "@ui/Controls/Tabs/KinetraImageTabBar";
import { KinetraTabView } from "@ui/Controls/Tabs/KinetraTabView";
import { KinetraTextTabBar } from "@ui/Controls/Tabs/KinetraTextTabBar";
import type { TabDescriptor } from "@ui/Controls/Tabs/TabDescriptor";
import { KinetraOnboardingView } from "@ui/Controls/Tutorials/KinetraOnboardingView";
import { KinetraTutorialView } from "@ui/Controls/Tutorials/KinetraTutorialView";
import { pictures } from "@ui/Pictures/pictures";
import { type ReactNode, useRef } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * The negative margin cancels the padding of 16 that the kit's page puts around an example, so the
 * screen reaches both edges. Change the two together.
 */
const Screen = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 640, marginHorizontal: -16, backgroundColor: "#e9ece4" }}>{children}</View>
);

/**
 * The descriptor is a prop of the page element itself, which lets a tab's name and icons travel
 * with its content. The page prints the name alone.
 */
const Page = ({ tabLabel }: { tabLabel: TabDescriptor }) => (
  <KinetraLabel style={{ padding: 32 }}>{`${tabLabel.name} page`}</KinetraLabel>
);

/**
 * The five picture tabs share this pair, so they differ by name only.
 */
const icons = { icon: pictures.graphic_rating_star, activeIcon: pictures.graphic_rating_star_active };
/**
 * The width follows from the time: 1 gives 50% and 2 gives 100%. That fits the duration of 2 in
 * the tutorial below, so a longer film needs a smaller factor than 50.
 */
const Film = ({ time }: { time: number }) => (
  <View style={{ flex: 1, backgroundColor: "#f1f1f2" }}>
    <View style={{ width: `${time * 50}%`, flex: 1, backgroundColor: "#bdd731" }} />
  </View>
);

function LongPage() {
  // The same ref goes to the number input and to the scroll view, which is how the scroll view
  // learns which field to keep in sight.
  const input = useRef<KinetraInputNumber>(null);
  // The spacers of 500 and 200 already exceed the screen's 640, so the page has to scroll, and the
  // field starts in its lower part. The value is fixed at 10000, since changes are not stored.
  return (
    <KinetraKeyboardAwareScrollView input={input}>
      <View style={{ height: 500 }} />
      <KinetraInputNumber
        ref={input}
        mode="formMode"
        autoFocus={false}
        value={10000}
        unit="steps"
        step={500}
        minValue={0}
        maxValue={50000}
        formatter={String}
        onChangeValue={() => {}}
      />
      <View style={{ height: 200 }} />
    </KinetraKeyboardAwareScrollView>
  );
}

/**
 * The second example puts two tab views into one screen, so they share its height: one has its bar
 * on top, the other uses the dark theme and sets an initial page. In the tutorial, the middle
 * message has a film in place of a picture and an empty subtitle.
 */
export const examples: Example[] = [
  {
    name: "KinetraTabView, KinetraImageTabBar",
    element: (
      <Screen>
        <KinetraTabView insetTabBar renderTabBar={() => <KinetraImageTabBar />}>
          {["Latest", "Activities", "Fitness", "Insights", "Me"].map((name) => (
            <Page key={name} tabLabel={{ name, ...icons }} />
          ))}
        </KinetraTabView>
      </Screen>
    ),
  },
  {
    name: "KinetraTabView, KinetraTextTabBar",
    element: (
      <Screen>
        <KinetraTabView tabBarPosition="top" renderTabBar={() => <KinetraTextTabBar />}>
          {["SUMMARY", "SPLITS", "GRAPHS"].map((name) => (
            <Page key={name} tabLabel={{ name }} />
          ))}
        </KinetraTabView>
        <KinetraTabView initialPage={1} renderTabBar={() => <KinetraTextTabBar theme="dark" />}>
          {["SUMMARY", "ACTIVITIES"].map((name) => (
            <Page key={name} tabLabel={{ name }} />
          ))}
        </KinetraTabView>
      </Screen>
    ),
  },
  {
    name: "KinetraTutorialView",
    element: (
      <Screen>
        <KinetraTutorialView
          tutorialMessages={[
            {
              title: "Your watch",
              subtitle: "Wear it one finger above the wrist.",
              graphic: pictures.Avatar_bear,
            },
            { title: "Your film", subtitle: "", isVideo: true, graphic: { duration: 2, Scene: Film } },
            { title: "Your goal", subtitle: "Choose one that suits you.", graphic: pictures.Avatar_lion },
          ]}
          nextButtonText="Next"
          okButtonText="OK"
          skipButtonText="Skip"
          onSkip={() => {}}
          onBack={() => {}}
          onHelpPressed={() => {}}
        />
      </Screen>
    ),
  },
  {
    name: "KinetraOnboardingView",
    element: (
      <Screen>
        <KinetraOnboardingView
          title="What should friends call you?"
          subtitle="This name is seen by people whom you follow."
          buttonLabel="Next"
          onBack={() => {}}
          onButtonPress={() => {}}
        >
          <KinetraValidatingInput placeholder="Display name" style={{ margin: 32 }} />
        </KinetraOnboardingView>
      </Screen>
    ),
  },
  {
    name: "KinetraKeyboardAwareScrollView",
    element: (
      <Screen>
        <LongPage />
      </Screen>
    ),
  },
];
