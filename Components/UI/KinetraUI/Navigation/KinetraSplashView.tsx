import { StyleSheet, View } from "react-native";
import { PureComponent } from "../Binding/PureComponent";

/** Lies under the phone's own splash screen until it is known which screen comes first. */
export class KinetraSplashView extends PureComponent {
  override render() {
    this.componentWillRender();
    return <View style={styles.page} />;
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "#ffffff" } });
