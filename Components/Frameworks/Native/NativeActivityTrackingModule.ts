/*
 * Forwards calls to the native tracking of activities. The setters for token, user agent and
 * addresses return nothing, so a caller cannot wait for them, while the questions, the request for
 * authorization and the export answer with a promise of a boolean.
 */
import { NativeModules } from "react-native";

type NativeTracking = {
  isNativeActivityTrackingAvailable(): Promise<boolean>;
  requestAuthorizationFor(email: string): Promise<boolean>;
  setAuthToken(token: string, tokenType: string): void;
  setUserAgent(userAgent: string): void;
  setUrls(uploadActivityUrl: string, selfUrl: string): void;
  startNativeActivityExport(email: string): Promise<boolean>;
};

const native: NativeTracking = NativeModules.NativeActivityTrackingModule;

export const NativeActivityTrackingModule = {
  isNativeActivityTrackingAvailable: () => native.isNativeActivityTrackingAvailable(),
  // The only method here whose native counterpart has another name.
  requestAuthorization: (email: string) => native.requestAuthorizationFor(email),
  setAuthToken: (token: string, tokenType: string) => native.setAuthToken(token, tokenType),
  setUserAgent: (userAgent: string) => native.setUserAgent(userAgent),
  setUrls: (uploadActivityUrl: string, selfUrl: string) => native.setUrls(uploadActivityUrl, selfUrl),
  startNativeActivityExport: (email: string) => native.startNativeActivityExport(email),
};
