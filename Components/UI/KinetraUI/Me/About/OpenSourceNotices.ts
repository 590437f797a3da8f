export type OpenSourceNotice = { heading: string; text: string };

/** Set by the build, see `scripts/openSourceNotices.ts`. */
declare const __OPEN_SOURCE_NOTICES__: OpenSourceNotice[];

/** The licences of all packages in the app. */
export const OpenSourceNotices = __OPEN_SOURCE_NOTICES__;
