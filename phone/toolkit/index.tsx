/*
 * Puts the browser's toolkit together: all of react-native-web, with some of its parts replaced or
 * added to. A name exported explicitly below wins over the same name from the `export *`, so
 * whatever is not listed comes from the library unchanged. The imports without names are there for
 * their effects, and they are evaluated in the order in which they stand.
 */
import "./system/StyleSheet";
import { installModules } from "../modules";
import "./places/touchPlaces";
import "./toolkit.css";
import "./highContrast.css";
import "./touch/doubleTaps";
import "./touch/focusByPress";
import "./touch/keys";
import "./touch/lostTouches";
import "./touch/slips";

export * from "react-native-web";
export { Animated } from "./animation/Animated";
export { InteractionManager } from "./animation/InteractionManager";
export { LayoutAnimation } from "./animation/LayoutAnimation";
export { Keyboard } from "./keyboard/Keyboard";
export { KeyboardAvoidingView } from "./keyboard/KeyboardAvoidingView";
export { Alert } from "./layers/Alert";
export { BackHandler } from "./layers/BackHandler";
export { Modal } from "./layers/Modal";
export {
  AppState,
  DeviceEventEmitter,
  NativeAppEventEmitter,
  NativeModules,
  PermissionsAndroid,
} from "./native";
export { Dimensions } from "./places/Dimensions";
export { findNodeHandle } from "./places/findNodeHandle";
export { UIManager } from "./places/UIManager";
export { FlatList, SectionList, VirtualizedList } from "./scroll/lists";
export { RefreshControl } from "./scroll/RefreshControl";
export { ScrollView } from "./scroll/ScrollView";
export { AppRegistry } from "./system/AppRegistry";
export { Image } from "./system/Image";
export { Linking } from "./system/Linking";
export { Share } from "./system/Share";
export { StatusBar } from "./system/StatusBar";
export { StyleSheet } from "./system/StyleSheet";
export { TurboModuleRegistry } from "./system/TurboModuleRegistry";
export { View } from "./system/View";
export { Text } from "./text/Text";
export { TextInput } from "./text/TextInput";
export {
  Pressable,
  TouchableHighlight,
  TouchableOpacity,
  TouchableWithoutFeedback,
} from "./touch/touchables";

// Imports are evaluated before a module's own body, so this runs after the modules above have
// loaded. Their top-level code cannot count on this call.
installModules();
