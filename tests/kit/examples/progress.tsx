/*
 * Shows spinners, loaders, an animated tick, waves and progress bars. Most of them need no more
 * than props; `Again` adds state, so that the tick can be replayed and the spinner stopped. The
 * list at the end puts the variants of a control side by side, which makes their sizes and limits
 * easy to compare.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraSpinner } from "@ui/Controls/Loaders/KinetraSpinner";
import { KinetraTickMarkAnimated } from "@ui/Controls/Loaders/KinetraTickMarkAnimated";
import { KinetraWavesAnimation } from "@ui/Controls/Loaders/KinetraWavesAnimation";
import { KinetraProgressBar } from "@ui/Controls/Metrics/KinetraProgressBar";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * Without `as const` the values would widen to plain strings, which the style type does not
 * accept. Wrapping lets the controls flow onto a second line on a narrow page.
 */
const row = { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 24 } as const;

function Again() {
  // Used as the key of the tick: a new number makes React discard the old tick and mount a new
  // one, so its animation starts from the beginning.
  const [count, setCount] = useState(0);
  // Unlike the tick, the spinner stays mounted and is told to stop or go on through its prop.
  const [isTurning, setTurning] = useState(true);
  return (
    <View style={row}>
      <KinetraButton onPress={() => setCount(count + 1)}>Tick again</KinetraButton>
      <KinetraTickMarkAnimated key={count} style={{ width: 24, height: 24 }} />
      <KinetraButton onPress={() => setTurning(!isTurning)}>Turn or stop</KinetraButton>
      <KinetraSpinner animating={isTurning} />
    </View>
  );
}

/**
 * The progress bars cover the edges of the range: 0, a barely visible 0.02, a half, and 1.7, which
 * lies beyond a full bar. The overlay gets a box of fixed height with a label in it, so that one
 * can see what shows through.
 */
export const examples: Example[] = [
  {
    name: "KinetraPulsatingSpinner",
    element: (
      <View style={row}>
        <KinetraPulsatingSpinner />
        <KinetraPulsatingSpinner size="mediumSmall" revsPerSec={3} />
        <KinetraPulsatingSpinner size="mediumLarge" color="#bdd731" />
        <KinetraPulsatingSpinner size="small" color="#444444" style={{ width: 16, height: 16 }} />
        <KinetraPulsatingSpinner size="large" />
      </View>
    ),
  },
  { name: "KinetraTickMarkAnimated, KinetraSpinner", element: <Again /> },
  { name: "KinetraLoader", element: <KinetraLoader /> },
  {
    name: "KinetraInProgressOverlay",
    element: (
      <View style={{ height: 200, backgroundColor: "#ffffff" }}>
        <KinetraLabel>What lies below stays visible</KinetraLabel>
        <KinetraInProgressOverlay inProgressText="Signing in…" />
      </View>
    ),
  },
  { name: "KinetraWavesAnimation", isDark: true, element: <KinetraWavesAnimation style={{ height: 200 }} /> },
  {
    name: "KinetraProgressBar",
    element: (
      <View style={{ gap: 24 }}>
        <KinetraProgressBar title="Updating" progress={0} />
        <KinetraProgressBar title="Updating" progress={0.02} />
        <KinetraProgressBar title="Updating" progress={0.5} />
        <KinetraProgressBar progress={1.7} />
        <KinetraProgressBar title="Updating" description="Your watch restarts" progress={0.5} />
      </View>
    ),
  },
];
