import { Theme } from "@ui/Theme/Theme";
import { View } from "react-native";
import { PureComponent } from "../Binding/PureComponent";

/** An empty screen below the phone's splash screen, until it is known what to show first. */
export class KinetraSplashView extends PureComponent {
  override render() {
    this.componentWillRender();
    return <View style={Theme.styles.page} />;
  }
}
