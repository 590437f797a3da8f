export const colors = {
  highlight: "#bdd731",
  error: "#ff1400",
  splitProgress: { start: "#75c849", end: "#08b26b", gradientFallback: "#63c44d" },
  splitHeat: { start: "#2900ff", end: "#ff1400", gradientFallback: "#d850a2" },
  splitPersonalBest: { start: "#ffb619", end: "#ff8a19" },
  splitDefault: "#ffffff",
  snowsportLift: "#ffffff",
  gradientFallbackImproving: "#ff00a5",
  gradientFallbackOverdrive: "#08b26b",
  medalColors: { gold: "#ffb619", silver: "#b0b6C1", bronze: "#d58f3C" },
  mapPathOutline: "rgba(255, 255, 255, 0.5)",
  mapLoadingBackground: "#444444",
  graphs: { lensLine: "#ffffff", axisLines: "#ffffff1a", axisText: "#aaaaaa" },
  /** As the properties of a goal's ring. */
  goalRing: {
    goalStartColor: "#BDD731",
    goalEndColor: "#08B26B",
    exceedsStartColor: "#BD0084",
    exceedsEndColor: "#760384",
    backgroundStartColor: "#F2F7D6",
    backgroundEndColor: "#CEF0E1",
  },
  /** On light grounds, which most screens have. */
  common: {
    surface: "#ffffff",
    overPicture: "rgba(255, 255, 255, 0.85)",
    cardFooter: "#f8f8f8",
    /** Separators, and bars over sections. */
    gray: "#F1F1F2",
    /** The rim of round controls, and the ground of those that are off. */
    control: "#e3e3e3",
    border: "#d3d3d3",
    text: "#444444",
    quietText: "#757575",
    disabledText: "#aaaaaa",
  },
  /** On dark grounds, such as a chart's page. */
  dark: { surface: "#444444", border: "#ffffff33", text: "#ffffff", quietText: "#c8c8c8" },
};

export const deviceColors = ["#00ebbd", "#08aaff", "#ffdc51", "#b500ff", "#08b26b"];

const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/** Whether a colour is nearer to white than to black, as the eye sees it. */
export function isLight(color: string) {
  const [red, green, blue] = channels(color);
  return 0.299 * red + 0.587 * green + 0.114 * blue > 127;
}

export function mix({ start, end }: { start: string; end: string }, weight: number) {
  const target = channels(end);
  const mixed = channels(start).map((from, i) => Math.round(from + (target[i] - from) * weight));
  return `#${mixed.map((value) => value.toString(16).padStart(2, "0")).join("")}`;
}

/** The colour of a split, a lap or a bar. */
export function getTableMetricColor(colorType?: string | null, percentage?: number | null) {
  const weight = (percentage ?? 0) / 100;
  switch (colorType) {
    case "personal_best":
      return colors.splitPersonalBest.start;
    case "heartrate":
    case "heat":
      return mix(colors.splitHeat, weight);
    case "finish":
    case "progress":
      return mix(colors.splitProgress, weight);
    case "snowsport_lift":
      return colors.snowsportLift;
    default:
      return colors.splitDefault;
  }
}
