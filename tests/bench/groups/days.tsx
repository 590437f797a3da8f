/*
 * Compares drawing a list that mixes day rows with activity rows to drawing activity rows alone.
 * Both lists have ten rows, so the ratio shows what the day rows cost extra. Each measurement uses
 * a React root of its own, which is removed afterwards.
 */
import { ActivityLineView } from "@features/Activities/Common/Line/ActivityLineView";
import { DailyActivityLineView } from "@features/DailyActivity/Line/DailyActivityLineView";
import { metricPictures } from "@framework/Metrics/Pictures/pictures";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { View } from "react-native";
import { type BenchLine, ratio, timed } from "../measuring";

/** Enough to fill a screen. */
const ROWS = Array.from({ length: 10 }, (_, row) => row);

const picture = metricPictures.steps.light;
const assets = { name: "Run", whiteIcon: picture, lightIcon: picture, darkIcon: picture };

const activity = (row: number) => (
  <ActivityLineView
    key={row}
    assets={assets}
    title="Intervals by feel"
    subtitle="17:35"
    metrics={[{ metricType: "distance", value: "9.55", unit: "km" }]}
    activityTypeViewUsage="default"
    showTrace
  />
);

const day = (row: number) => (
  <DailyActivityLineView
    key={row}
    title="Wednesday"
    subtitle="Daily activity"
    day={row + 1}
    metricValue="12,840"
    metricUnit="steps"
    goalPercentage={30 + 20 * row}
    showArrow={false}
    showGoalControl
  />
);

async function drawingTime(newRow: (row: number) => React.ReactNode) {
  const root = createRoot(document.getElementById("root")!);
  const time = await timed(() => {
    // React would otherwise put the rendering off until after the clock has stopped.
    flushSync(() => root.render(<View style={{ width: 390 }}>{ROWS.map(newRow)}</View>));
    // Reading the height forces the browser to lay the rows out, which makes layout part of the
    // time.
    return document.body.offsetHeight;
  });
  root.unmount();
  return time;
}

export const lines: BenchLine[] = [
  {
    // Drawing rows is only a small part of the time until the Activities tab shows its first ones.
    name: "drawing rows with a day above each activity / activities alone",
    limit: 1.5,
    measure: () =>
      ratio(
        () => drawingTime((row) => (row % 2 ? activity(row) : day(row))),
        () => drawingTime(activity),
      ),
  },
];
