/*
 * Draws a RoundIconButton with the back picture, white for the dark theme; name and icon follow
 * the spread props, so a caller cannot replace them.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { spoken } from "../spoken";
import { RoundIconButton, type RoundIconButtonProps } from "./RoundIconButton";

export class KinetraBackButton extends PureComponent<RoundIconButtonProps> {
  override render() {
    const icon = this.props.useDarkTheme ? pictures.ic_back_white : pictures.ic_back;
    return <RoundIconButton {...this.props} name={spoken.back} icon={icon} />;
  }
}
