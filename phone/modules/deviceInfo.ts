import { phone } from "../controls";
import { inBrowser } from "../inBrowser";
import { getScreen } from "../toolkit/places/screen";

const systems = {
  android: { name: "Android", version: "13", model: "Web phone", brand: "Generic" },
  ios: { name: "iOS", version: "16.0", model: "iPhone", brand: "Apple" },
};

function system() {
  const { platform, maker, model } = phone.state;
  const usual = systems[platform];
  return { ...usual, brand: maker || usual.brand, model: model || usual.model };
}

const APP_ID = "com.halvex.kinetraapp";
const TABLET_WIDTH = 600;

/** Depends on the size of the phone on the page, not on that of the computer's screen. */
function isTablet() {
  if (!inBrowser) return false;
  const { clientWidth, clientHeight } = getScreen();
  return Math.min(clientWidth, clientHeight) >= TABLET_WIDTH;
}

export const NativeAppInfoModule = {
  get APP_ID() {
    const { flavor } = phone.state;
    return flavor === "production" ? APP_ID : `${APP_ID}.${flavor}`;
  },
  APP_NAME: "Kinetra",
  VERSION_NAME: "1.0.0",
  VERSION_CODE: 1,
  get USE_TEST_IDS() {
    return phone.state.testBuild;
  },
  get DEVICE_INFO_MODEL() {
    return system().model;
  },
  get DEVICE_INFO_SYSTEM_NAME() {
    return system().name;
  },
  get DEVICE_INFO_SYSTEM_VERSION() {
    return system().version;
  },
  get DEVICE_INFO_BRAND() {
    return system().brand;
  },
  get DEVICE_INFO_MANUFACTURER() {
    return system().brand;
  },
  DEVICE_INFO_IS_TABLET: isTablet(),
};

export const HostDeviceInfo = {
  get PLAY_SERVICES_AVAILABLE() {
    return phone.state.platform === "android";
  },
  get PLAY_STORE_INSTALLED() {
    return phone.state.platform === "android";
  },
  checkGooglePlayServices() {},
};
