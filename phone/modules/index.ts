import { phone } from "../controls";
import { NativeModules } from "../toolkit/native";
import { KinetraDaemon, KinetraMockDaemon } from "../watches";
import { HostDeviceInfo, NativeAppInfoModule } from "./deviceInfo";
import { FontModule } from "./FontModule";
import { KinetraLocaleModule } from "./KinetraLocaleModule";
import { KinetraMigrationModule } from "./KinetraMigrationModule";
import { KinetraPerformanceLogger } from "./KinetraPerformanceLogger";
import { KinetraSecureStorage } from "./KinetraSecureStorage";
import { LoggerModule } from "./LoggerModule";
import { NativeActivityTrackingModule } from "./NativeActivityTrackingModule";
import { NativeFabricModule } from "./NativeFabricModule";
import { NativeRatingModule } from "./NativeRatingModule";
import { ImageCropPicker } from "./sharing/ImageCropPicker";
import { KinetraViewSnapshotter } from "./sharing/KinetraViewSnapshotter";
import { SocialShareModule } from "./sharing/SocialShareModule";

/** All native modules, by the names that the app uses. */
const modules: Record<string, object> = {
  FontModule,
  HostDeviceInfo,
  ImageCropPicker,
  KinetraDaemon,
  KinetraLocaleModule,
  KinetraMigrationModule,
  KinetraMockDaemon,
  KinetraPerformanceLogger,
  KinetraSecureStorage,
  KinetraViewSnapshotter,
  LoggerModule,
  NativeActivityTrackingModule,
  NativeAppInfoModule,
  NativeFabricModule,
  NativeRatingModule,
  SocialShareModule,
};

/** Makes an operation fail if `phone.state.failing` has its name. */
function failable(name: string, module: object) {
  const members = Object.getOwnPropertyDescriptors(module);
  for (const [key, member] of Object.entries(members)) {
    const operation = member.value;
    if (typeof operation !== "function") continue;
    const fullName = `${name}.${key}`;
    member.value = (...args: unknown[]) =>
      phone.state.failing.includes(fullName)
        ? Promise.reject(new Error(`${fullName} failed.`))
        : operation(...args);
  }
  return Object.defineProperties({}, members);
}

export function installModules() {
  for (const [name, module] of Object.entries(modules)) NativeModules[name] = failable(name, module);
}
