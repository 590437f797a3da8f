import { useMoving } from "../Drawing/useMoving";
import { KinetraGoalRing, type KinetraGoalRingProps } from "./KinetraGoalRing";
import { cleanPercentage } from "./ringShape";

const DELAY = 750;
const TIME_PER_PERCENT = 12.5;

function MovingRing({ fillPercentage, ...ring }: KinetraGoalRingProps) {
  const target = cleanPercentage(fillPercentage);
  const shown = useMoving(target, { duration: TIME_PER_PERCENT * target, delay: DELAY }, 0);
  return <KinetraGoalRing {...ring} fillPercentage={shown} />;
}

/** A ring that fills with the progress towards a goal. Beyond the goal a second ring begins. */
export const KinetraGoal = ({ animated, ...ring }: KinetraGoalRingProps & { animated?: boolean }) =>
  animated ? <MovingRing {...ring} /> : <KinetraGoalRing {...ring} />;
