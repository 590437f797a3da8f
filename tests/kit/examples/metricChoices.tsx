/*
 * Builds examples of an hourly chart, a metric picker, a metric grid and a tee shot graph from the
 * sample account. The data is prepared once, when the module loads: one tracking day fills
 * `metrics` and one golf round fills `shots`. Chart, picker and grid share `metrics` and refer to
 * its entries by position, so its order matters to them. What a user chooses stays in the state of
 * the component that shows it.
 */
import { createTeeShotsData } from "@features/Activities/Golf/TeeShots/createTeeShotsData";
import { metricPictures } from "@framework/Metrics/Pictures/pictures";
import { niceRange } from "@framework/Metrics/Quantities/niceRange";
import { detailsOf, isTracking, type Sample } from "@service/account";
import type { DiscreteChartMetric } from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import { KinetraLargeDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraLargeDiscreteChart";
import { KinetraMetricPicker } from "@ui/Controls/Charts/Picker/KinetraMetricPicker";
import type { MetricPickerEntry } from "@ui/Controls/Charts/Picker/MetricPickerEntry";
import { KinetraTeeShotsGraph, type TeeShotPoint } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraMetricGrid } from "@ui/Controls/Metrics/KinetraMetricGrid";
import { useRef, useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";
import { sampleAccount } from "../sampleAccount";

const HOUR = 3600;

/**
 * Index 1 is the day before the latest, as the activities come newest first. The account needs at
 * least two tracking days, because the next line reads the id without a check.
 */
const yesterday = sampleAccount.activities.filter(isTracking)[1];
const details = detailsOf(sampleAccount, yesterday.id);
const hourly = details?.tracking_detail;

type HourlyMetric = MetricPickerEntry & { samples: Sample[] };

/**
 * Missing samples become an empty list, so that a day without details gives an empty plot and
 * `newChart` can still map over it.
 */
const newMetric = (
  [label, unit, value]: [string, string, string],
  { light }: (typeof metricPictures)["steps"],
  samples: Sample[] = [],
): HourlyMetric => ({ label, unit, value, iconLight: light, colorType: "normal", samples });

/**
 * Positions count: the large chart starts with 0 and 3 and draws 3 as a curve, and the picker
 * starts with 1 and 3. Reordering the entries means changing those numbers too.
 */
const metrics = [
  newMetric(["Steps", "steps", "12,840"], metricPictures.steps, hourly?.steps),
  newMetric(["Distance", "km", "9.7"], metricPictures.distance, hourly?.distance),
  newMetric(["Aktive Zeit am Tag", "h min", "12 30"], metricPictures.duration, hourly?.active_time),
  {
    ...newMetric(["Heart rate", "bpm", "52"], metricPictures.heartrate, details?.heartrate_detail?.heartrate),
    colorType: "heat",
  },
];

/**
 * The slice keeps date and time down to the second and cuts off what follows, such as an offset,
 * so the user's wall clock is read as local time. The division turns milliseconds into the seconds
 * used on the x axis.
 */
const start = Date.parse(yesterday.start_datetime_user.slice(0, 19)) / 1000;

/**
 * One section holds a plot for each metric, in the order of `metrics`, so a chosen index also
 * finds its plot. A sample at second 7200 lands at start + 7200, which is 2:00.
 */
const newChart = (dataVersion: number): DiscreteChartMetric => ({
  dataProvider: () => ({
    data: [
      {
        start,
        length: 24,
        dataPoints: metrics.map(({ samples }) => samples.map(([second, y]) => ({ x: start + second, y }))),
      },
    ],
    dataVersion,
  }),
  // Hour 6 gives start + 21600 with the label "6:00"; the last label, "24:00", falls exactly on
  // `dataEndX`.
  labelsProvider: () => [0, 6, 12, 18, 24].map((hour) => ({ x: start + hour * HOUR, label: `${hour}:00` })),
  dataStartX: start,
  dataEndX: start + 24 * HOUR,
  viewportStartX: start,
  yValueFormatter: (value) => Math.round(value).toLocaleString("en"),
});

function LargeChart() {
  // The keys `left` and `right` are also the names of the sides that `onMetricChanged` reports, so
  // one handler can set either. The version rises with each choice, because `newChart` makes new
  // data functions at every render and the number alone tells a real change.
  const [chosen, setChosen] = useState({ left: 0, right: 3, version: 1 });
  return (
    <KinetraLargeDiscreteChart
      title="Yesterday"
      subtitle="hour by hour"
      metric={newChart(chosen.version)}
      metricVisuals={metrics.map((_, index) => ({
        chartType: index === 3 ? "curve" : "bar",
        colorType: "progress",
      }))}
      availableMetrics={metrics}
      primaryMetric={metrics[0]}
      secondaryMetric={metrics[3]}
      primaryMetricIndex={chosen.left}
      secondaryMetricIndex={chosen.right}
      timeUnitLength={HOUR}
      timeUnitsPerPage={24}
      getNiceRange={niceRange}
      onMetricChanged={(index, side) => setChosen({ ...chosen, [side]: index, version: chosen.version + 1 })}
    />
  );
}

function Picker({ numberOfMetrics }: { numberOfMetrics: number }) {
  const [told, setTold] = useState("nothing chosen yet");
  // The label calls `setValues` through this ref, which changes the primary values from outside
  // without passing new props.
  const picker = useRef<KinetraMetricPicker>(null);
  return (
    <View>
      <KinetraMetricPicker
        ref={picker}
        availableMetrics={metrics}
        numberOfMetrics={numberOfMetrics}
        primaryMetricIndex={1}
        secondaryMetricIndex={3}
        onLeftMetricChanged={({ label }) => setTold(`left: ${label}`)}
        onRightMetricChanged={({ label }) => setTold(`right: ${label}`)}
      />
      <KinetraLabel
        style={{ color: "#ffffff", marginTop: 16 }}
        onPress={() =>
          picker.current?.setValues({ primaryValues: { value: "8:15", unit: "min/km", label: "Pace" } })
        }
      >
        {told}
      </KinetraLabel>
    </View>
  );
}

const round = sampleAccount.activities.find(({ round_id }) => round_id);
/**
 * Without a round, or without holes in its details, this is an empty list and `shots` is built
 * from nothing.
 */
const holes = (round && detailsOf(sampleAccount, round.id)?.hole) ?? [];
const shots = createTeeShotsData(holes.map(({ swings }) => ({ swings, unit: "m" as const })));

/**
 * Needs at least one point, since the limits and the average are taken from the points themselves.
 * With a single point the minimum equals the maximum on both axes, which the last example shows.
 */
function TeeShots({ points }: { points: TeeShotPoint[] }) {
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  return (
    <KinetraTeeShotsGraph
      label="Tee shots"
      dataSource={points}
      maxValues={{
        minValuesX: Math.min(...xs),
        maxValuesX: Math.max(...xs),
        minValuesY: Math.min(...ys),
        maxValuesY: Math.max(...ys),
      }}
      maxLabel="max"
      averageShortLabel="avg"
      averageDistance={ys.reduce((sum, y) => sum + y, 0) / ys.length}
      style={{ height: 260, marginBottom: 10 }}
    />
  );
}

/**
 * The grid takes its picture as `icon`, so `iconLight` is taken out and passed on under that name;
 * the other members stay as they are.
 */
const grid = metrics.map(({ iconLight, ...metric }) => ({ ...metric, icon: iconLight, clickable: true }));

export const examples: Example[] = [
  {
    name: "KinetraLargeDiscreteChart",
    isDark: true,
    element: (
      <View style={{ height: 520 }}>
        <LargeChart />
      </View>
    ),
  },
  { name: "KinetraMetricPicker", isDark: true, element: <Picker numberOfMetrics={2} /> },
  { name: "KinetraMetricPicker with one column", isDark: true, element: <Picker numberOfMetrics={1} /> },
  { name: "KinetraMetricGrid", element: <KinetraMetricGrid metrics={grid} onMetricClicked={() => {}} /> },
  {
    name: "KinetraMetricGrid of three, with a goal achieved",
    element: <KinetraMetricGrid metrics={[{ ...grid[0], achieved: true }, grid[1], grid[2]]} />,
  },
  { name: "KinetraTeeShotsGraph", element: <TeeShots points={shots} /> },
  { name: "KinetraTeeShotsGraph of one shot", element: <TeeShots points={shots.slice(0, 1)} /> },
];
