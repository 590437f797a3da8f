/*
 * Draws the share composer from the presenter's props: a header, the square canvas, the controls
 * below it and a bar for aligning text. `shareStep` selects the mode: in the image step the canvas
 * holds the live camera with a capture panel below, in the others a still picture with the
 * toolbar. Local state covers just what the presenter need not know, such as the camera side, the
 * flash and the keyboard. The view around the canvas goes to the presenter through
 * `onViewHandleSet`, and the controls lie outside it, so they are not part of what is shared.
 */
import type { Picture, StringTable } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { createRef } from "react";
import {
  type EmitterSubscription,
  Image,
  Keyboard,
  LayoutAnimation,
  ScrollView,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { Camera, type CameraHandle, type CameraType, type FlashMode } from "#phone/camera";
import { getPlatform } from "#phone/platform";
import { getCanvasWidth } from "../Canvas/canvasLayout";
import { KinetraSocialShareView, type KinetraSocialShareViewProps } from "../Canvas/KinetraSocialShareView";
import { AlignmentBar } from "./AlignmentBar";
import { CapturePanel } from "./CapturePanel";
import { type OverlaySide, type ShareStep, STEPS, type TEXT_COLORS, type TextPosition } from "./choices";
import { OpacitySlider } from "./OpacitySlider";
import { TextColors } from "./TextColors";
import { Toolbar } from "./Toolbar";

/**
 * Extends the props of the canvas, so that `render` can spread its own props into it. The two
 * omitted ones are supplied by `ShareView` itself.
 */
export type ShareViewProps = Omit<KinetraSocialShareViewProps, "cameraView" | "onTextFocused"> & {
  strings: StringTable;
  title: string;
  shareStep: ShareStep;
  /** The user's photo, empty without one. */
  imageUri: string;
  defaultShareImage?: Picture;
  defaultShareCTAImage?: Picture;
  lastImageFromCameraRoll: string | null;
  arrayColor: typeof TEXT_COLORS;
  isCameraAuthorized: boolean;
  isAccessToStorageAuthorized: boolean;
  rootOverlay: PresenterAndView;
  privacyPolicyText: string;
  privacyPolicyLinkText: string;
  privacyPolicyLinkUrl: string;
  onBack(): void;
  onShare(): void;
  onChooseImage(): void;
  openPicker(): void;
  /**
   * Called without a picture too, when access is missing or the capture failed. The presenter then
   * requests the missing permission.
   */
  onUseImageFromCamera(picture?: { path: string }): void;
  onEnterMessage(): void;
  onOverlaySideChanged(side: OverlaySide): void;
  onBackgroundOpacityChanged(opacity: number): void;
  onTextOpacityChanged(opacity: number): void;
  onTextAlignmentChanged(position: TextPosition): void;
  onTextColorChanged(color: string): void;
  onViewHandleSet(view: unknown): void;
};

/**
 * Spread as a whole into `CapturePanel` after the props, so a field added here reaches the panel
 * and would override a prop of the same name.
 */
type State = {
  isCapturing: boolean;
  cameraType: CameraType;
  flash: FlashMode;
  /** Height of the keyboard, null if it is closed. */
  keyboard: number | null;
  isTyping: boolean;
};

export class ShareView extends PureComponent<ShareViewProps, State> {
  override state: State = {
    isCapturing: false,
    cameraType: "back",
    flash: "off",
    keyboard: null,
    isTyping: false,
  };
  /**
   * Null while no camera is drawn, which is why `capture` reads it with `?.`.
   */
  private readonly camera = createRef<CameraHandle>();
  private subscriptions: EmitterSubscription[] = [];

  override componentDidMount() {
    const move = (keyboard: number | null) => {
      // Animates the next layout change, so it has to come before `setState`.
      LayoutAnimation.spring();
      this.setState({ keyboard });
    };
    const moment = getPlatform() === "ios" ? "Will" : "Did"; // Android tells only afterwards
    this.subscriptions = [
      Keyboard.addListener(`keyboard${moment}Show`, ({ endCoordinates }) => move(endCoordinates.height)),
      Keyboard.addListener(`keyboard${moment}Hide`, () => move(null)),
    ];
  }

  override componentWillUnmount() {
    // Without this, keyboard events would go on calling `setState` on a component that is gone.
    for (const subscription of this.subscriptions) subscription.remove();
  }

  /**
   * Computes from the previous state, so two quick presses go from back to front and to back
   * again, even if React handles them together.
   */
  private readonly switchCamera = () =>
    this.setState(({ cameraType }) => ({ cameraType: cameraType === "back" ? "front" : "back" }));

  private readonly switchFlash = () =>
    this.setState(({ flash }) => ({ flash: flash === "off" ? "on" : "off" }));

  private readonly followText = (isTyping: boolean) => this.setState({ isTyping });

  private readonly capture = async () => {
    const { isCameraAuthorized, isAccessToStorageAuthorized, onUseImageFromCamera } = this.props;
    // Ignores further presses while the camera is still working on a picture.
    if (this.state.isCapturing) return;
    this.setState({ isCapturing: true });
    // The presenter accepts a picture only with both permissions, so without them none is taken.
    const isAllowed = isCameraAuthorized && isAccessToStorageAuthorized;
    // A failed capture or a camera that is not there gives undefined instead of an error, so the
    // lines below still run and the button is released.
    const picture = isAllowed ? await this.camera.current?.capture().catch(() => undefined) : undefined;
    this.setState({ isCapturing: false });
    // Also runs without a picture. If storage access is missing, `isAllowed` is false, `picture`
    // is undefined, and the presenter takes the call as the moment to request access.
    onUseImageFromCamera(picture);
  };

  /**
   * Gives the layer behind figures and text, as high as the canvas is wide. In the image step it
   * is null until the camera is authorized.
   */
  private renderBackground() {
    const { shareStep, isCameraAuthorized, imageUri, defaultShareCTAImage, defaultShareImage } = this.props;
    const width = getCanvasWidth();
    const square = [styles.background, { width, height: width }];
    if (shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE) {
      const { cameraType, flash } = this.state;
      return isCameraAuthorized ? (
        <Camera ref={this.camera} type={cameraType} flash={flash} style={square} />
      ) : null;
    }
    // The user's photo wins over the medal picture, and that over the default of the activity
    // type. With none of them the canvas has no background.
    const picture = imageUri ? { uri: imageUri } : (defaultShareCTAImage ?? defaultShareImage);
    return picture ? <Image source={picture} resizeMode="cover" style={square} /> : null;
  }

  /**
   * The image step has the capture panel alone. The other two share the toolbar and differ below
   * it: the overlay step has the opacity of the background, the text step the colour and opacity
   * of the text.
   */
  private renderControls() {
    const { strings, shareStep, ...props } = this.props;
    if (shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE)
      return (
        <CapturePanel
          {...props}
          {...this.state}
          onSwitchFlash={this.switchFlash}
          onSwitchCamera={this.switchCamera}
          onCapture={this.capture}
        />
      );
    return (
      <>
        <Toolbar {...props} strings={strings} hasPhoto={props.imageUri !== ""} />
        {shareStep === STEPS.SET_OVERLAY_POSITION ? (
          <OpacitySlider
            title={strings.background_opacity}
            value={props.backgroundOpacity}
            onChange={props.onBackgroundOpacityChanged}
          />
        ) : (
          <>
            <TextColors {...props} title={strings.text_colour} />
            <OpacitySlider
              title={strings.text_opacity}
              value={props.textOpacity}
              onChange={props.onTextOpacityChanged}
            />
          </>
        )}
      </>
    );
  }

  /**
   * The canvas view is marked `collapsable={false}` because React Native on Android may leave a
   * pure layout view out of the native tree, and the handle needs a real one. A tap on the canvas
   * closes the keyboard, while `keyboardShouldPersistTaps` lets buttons react to the first tap
   * with the keyboard still open.
   */
  override render() {
    const { strings, title, shareStep, onBack, onShare, onViewHandleSet, rootOverlay } = this.props;
    // False while a share is running. The header then keeps its text but has no handler, so it
    // cannot start a second one.
    const { editableTextInput: mayShare } = this.props;
    // Either one brings up the alignment bar. If the text has focus but no keyboard is shown, as
    // with a hardware keyboard, the bar gets a height of 0.
    const { keyboard, isTyping } = this.state;
    // In the image step there is no finished picture yet, so the header offers no sharing.
    const isChoosing = shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader
          title={title}
          onBack={onBack}
          rightText={isChoosing ? undefined : strings.activity__context_menu__share}
          onRightButtonPressed={isChoosing || !mayShare ? undefined : onShare}
        />
        <ScrollView keyboardShouldPersistTaps="handled">
          <TouchableWithoutFeedback
            {...testProps("SocialShareView")}
            accessible={false}
            focusable={false}
            onPress={() => Keyboard.dismiss()}
          >
            <View ref={onViewHandleSet} collapsable={false} style={styles.canvas}>
              <KinetraSocialShareView
                {...this.props}
                cameraView={this.renderBackground()}
                onTextFocused={this.followText}
              />
            </View>
          </TouchableWithoutFeedback>
          {this.renderControls()}
          <View style={styles.privacy}>
            <Image source={pictures.ic_help} style={styles.icon} />
            <KinetraLabel look="caption" style={styles.privacyText}>
              {this.props.privacyPolicyText}{" "}
              <KinetraWebLink
                url={this.props.privacyPolicyLinkUrl}
                style={[textLooks.caption, styles.privacyText]}
              >
                {this.props.privacyPolicyLinkText}
              </KinetraWebLink>
            </KinetraLabel>
          </View>
        </ScrollView>
        {(isTyping || keyboard !== null) && (
          <AlignmentBar
            keyboard={keyboard ?? 0}
            doneText={strings.done_button}
            alignment={this.props.alignmentPosition}
            onAligned={this.props.onTextAlignmentChanged}
          />
        )}
        <Presented presenter={rootOverlay.presenter} presentedComponent={rootOverlay.presentedViewClass} />
      </View>
    );
  }
}

/**
 * The absolute position of `background` takes it out of the layout, so it does not push the
 * figures and the text aside.
 */
const styles = StyleSheet.create({
  canvas: { alignSelf: "center" },
  background: { position: "absolute" },
  privacy: { flexDirection: "row", gap: 12, margin: 16 },
  icon: { width: 24, height: 24 },
  privacyText: { flex: 1, lineHeight: 16 },
});
