/*
 * Draws a RoundIconButton with the close picture, white for the dark theme; name and icon follow
 * the spread props, so a caller cannot replace them.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { spoken } from "../spoken";
import { RoundIconButton, type RoundIconButtonProps } from "./RoundIconButton";

export class KinetraCloseButton extends PureComponent<RoundIconButtonProps> {
  override render() {
    const icon = this.props.useDarkTheme ? pictures.ic_close_white : pictures.ic_close;
    return <RoundIconButton {...this.props} name={spoken.close} icon={icon} />;
  }
}
