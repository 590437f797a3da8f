/*
 * Draws the day's page: a back button, a picture for the goal or the time of day, and the summary.
 * The chart page is mounted only while fullScreenChart is set, and it comes last so that it lies
 * over the rest. The summary stays mounted beneath it and is there again when the chart closes.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { Cover } from "@ui/Controls/Containers/Cover";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { goalScenes, timeScenes } from "../Pictures/dayPictures";
import type { DailySummaryDetailProps } from "./DailySummaryDetailPresenter";
import { HourlyChartPage } from "./HourlyChartPage";
import { SummaryPage } from "./SummaryPage";

export class DailySummaryDetailView extends PureComponent<DailySummaryDetailProps> {
  override render() {
    const { timeRef, goalAchieved, goalGraphicKey, onBack, fullScreenChart } = this.props;
    const { detailGraphFooterInfo, onCloseFullScreen } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraBackButton onPress={onBack} style={Theme.styles.topLeft} />
        <Image
          source={goalAchieved ? goalScenes[goalGraphicKey] : timeScenes[timeRef]}
          resizeMode="cover"
          style={[styles.picture, { height: 0.4 * Theme.screenHeight() }]}
        />
        <SummaryPage {...this.props} />
        {fullScreenChart && (
          <Cover>
            <HourlyChartPage
              chart={fullScreenChart}
              footer={detailGraphFooterInfo}
              onClose={onCloseFullScreen}
            />
          </Cover>
        )}
      </View>
    );
  }
}

/**
 * The picture's height is missing here because render computes it from the screen: 800 high gives
 * 320.
 */
const styles = StyleSheet.create({
  picture: { width: "100%" },
});
