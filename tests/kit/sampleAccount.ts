import { createAccounts, isTracking } from "@service/account";

/** The services' main account, as it would be today. */
export const [sampleAccount] = createAccounts({ now: new Date(), seed: 1 });

/** The oldest first. */
export const sampleDays = sampleAccount.activities
  .filter(isTracking)
  .map((day) => ({ time: Date.parse(day.start_datetime_user.slice(0, 19)) / 1000, ...day.aggregates }))
  .reverse();
