/*
 * Keeps the state of a screen where the user combines a photo, the figures of an activity and a
 * text, and hands the resulting view to the native share module. Handlers change the state through
 * `set`, which presents again, and `presentedData` merges that state with texts, pictures and
 * handlers for the view. The typed text and the view handle live outside the state and change
 * without presenting. Choosing a photo is a small cycle: `openPhotoMenu` remembers panel and text,
 * `openCamera` hides them, and `takePhoto` or `goBack` puts them back.
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  type AppImpl,
  LinkProvider,
  Log,
  SocialShareModule,
  taggedLog,
} from "@framework";
import { type ActivityAssets, findActivityFeature } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { presenterAndView } from "@ui/Binding/Presenter";
import { KinetraMultipleChoiceOverlayPresenter } from "@ui/Controls/MultipleChoice/KinetraMultipleChoiceOverlayPresenter";
import { KinetraMultipleChoiceOverlayView } from "@ui/Controls/MultipleChoice/KinetraMultipleChoiceOverlayView";
import { getUi } from "@ui/getUi";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { tellFailure } from "@ui/tellFailedChange";
import { requestGallery } from "../galleryAccess";
import { shareTexts } from "../shareTexts";
import { OVERLAY_SIDE, type OverlaySide, POSITION, STEPS, TEXT_COLORS, type TextPosition } from "./choices";
import type { ShareViewProps } from "./ShareView";
import { getShareMetrics, hasTrace, numOfMetricsToShow } from "./sharePanel";
import { sharePictures } from "./sharePictures";

type Parts = {
  app: AppImpl;
  activityRecord: ActivityRecord;
  /** The place of the activity among the personal bests, counted from 0. */
  rankingCTA?: number;
};

type State = Pick<
  ShareViewProps,
  | "shareStep"
  | "overlayTemplateSide"
  | "backgroundOpacity"
  | "textOpacity"
  | "textColor"
  | "visibleTextInput"
  | "editableTextInput"
  | "imageUri"
  | "lastImageFromCameraRoll"
  | "isCameraAuthorized"
  | "isAccessToStorageAuthorized"
  | "arrayOverlays"
  | "traceIcon"
> & { position: TextPosition };

const PHOTO_SIZE = 640;
const TRACE_SIZE = 160;
const { debug, log } = taggedLog("SharePresenter");

/** Makes a picture of an activity for sharing. */
export class SharePresenter extends BasePresenter<ShareViewProps> {
  static override readonly missingApp = "SharePresenter: app parameter is required";
  private readonly activity: ActivityRecord;
  private readonly assets: Partial<ActivityAssets>;
  private readonly medalPicture: ShareViewProps["defaultShareCTAImage"];
  private readonly photoMenu: KinetraMultipleChoiceOverlayPresenter;
  private readonly rootOverlay;
  /**
   * Separate from `queries`, so that the details can be followed under a new key without closing
   * the other queries.
   */
  private readonly detailsQuery = new OpenQueries();
  /**
   * Labels already tracked by this presenter. `report` uses them to send each "Use" label once.
   */
  private readonly reported = new Set<string>();
  /**
   * After the constructor it is replaced only in `set`, so no change misses the view.
   */
  private state: State;
  /** Panel and text are hidden while the user takes a photo. This is how they were before. */
  private dressed: Partial<Pick<State, "overlayTemplateSide" | "visibleTextInput">> = {};
  private details: ActivityDetails | null = null;
  /** Not in `state`, because the text field keeps what is typed itself. */
  private description: string;
  private viewHandle: unknown = null;

  constructor({ app, activityRecord, rankingCTA }: Parts) {
    super({ app });
    if (!activityRecord) throw new Error("SharePresenter: activityRecord parameter is required");
    this.activity = activityRecord;
    // An activity type without a feature gives an empty object, so the default pictures below are
    // undefined instead of failing.
    this.assets = findActivityFeature(app, activityRecord.activity_type_id_hx)?.getAssets() ?? {};
    // Index -1 finds nothing, so there is no medal picture without a ranking. The `??` matters
    // because 0 is a valid place: a `rankingCTA` of 0 must take the first picture.
    this.medalPicture = this.assets.defaultShareCTAImage?.[rankingCTA ?? -1];
    this.description = activityRecord.course_name ?? "";
    // With a medal picture the panel starts at the top with a background opacity of 0, otherwise
    // at the left with 0.5. The figures are first computed without details, so that the panel has
    // content before `followDetails` delivers.
    this.state = {
      shareStep: STEPS.SET_OVERLAY_POSITION,
      overlayTemplateSide: this.medalPicture ? OVERLAY_SIDE.TOP : OVERLAY_SIDE.LEFT,
      backgroundOpacity: this.medalPicture ? 0 : 0.5,
      textOpacity: 1,
      textColor: TEXT_COLORS[3],
      position: POSITION.LEFT,
      visibleTextInput: this.description !== "",
      editableTextInput: true,
      imageUri: "",
      lastImageFromCameraRoll: null,
      isCameraAuthorized: false,
      isAccessToStorageAuthorized: false,
      arrayOverlays: getShareMetrics(app, activityRecord, null),
      traceIcon: undefined,
    };
    this.photoMenu = new KinetraMultipleChoiceOverlayPresenter({ app });
    this.rootOverlay = presenterAndView(this.photoMenu, KinetraMultipleChoiceOverlayView);
    // Not awaited, as a constructor cannot wait. The icon arrives through `set` later, and until
    // then `traceIcon` is undefined.
    if (hasTrace(activityRecord)) void this.fetchTrace();
  }

  /**
   * `position` is taken out of the state because the view wants its two parts under other names:
   * `POSITION.RIGHT` becomes `alignmentPosition` "right" and `justifyContentForTypingArea`
   * "flex-end". The handlers are fields created once per presenter, so their identity stays the
   * same from one call to the next.
   */
  presentedData(): ShareViewProps {
    const { position, ...state } = this.state;
    const strings = this.app.strings();
    const title =
      state.shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE
        ? strings.social_sharing_page__choose_image_title
        : strings.social_sharing_page__title;
    return {
      ...state,
      strings,
      title: title.toUpperCase(),
      defaultShareImage: this.assets.defaultShareImage,
      defaultShareCTAImage: this.medalPicture,
      numOfMetricsToShow: numOfMetricsToShow(this.activity),
      fontFamily: KinetraFonts.getMontserrat().bold,
      alignmentPosition: position.position,
      justifyContentForTypingArea: position.justifyContent,
      arrayColor: TEXT_COLORS,
      description: this.description,
      rootOverlay: this.rootOverlay,
      placeholderText: strings.social_sharing_placeholder,
      privacyPolicyText: strings.social_sharing_page_legal_text,
      privacyPolicyLinkText: strings.social_sharing_page_legal_link_text,
      privacyPolicyLinkUrl: LinkProvider.getPrivacyPolicyWebsite(this.app.getLocalizer().getLocales()),
      onBack: this.goBack,
      onShare: this.share,
      onChooseImage: this.openPhotoMenu,
      openPicker: this.openPicker,
      onUseImageFromCamera: this.takeShot,
      onEnterMessage: this.enterMessage,
      onOverlaySideChanged: this.setSide,
      onBackgroundOpacityChanged: this.setBackgroundOpacity,
      onTextOpacityChanged: this.setTextOpacity,
      onTextAlignmentChanged: this.setPosition,
      onTextColorChanged: this.setTextColor,
      onTextChanged: this.keepText,
      onViewHandleSet: this.keepView,
    };
  }

  /**
   * Follows the details under the link the record has now, and the stored activities to notice
   * when that link changes. Permissions are checked again when the app becomes active, because the
   * user can change them in the system settings meanwhile.
   */
  protected override onBound() {
    this.followDetails(this.activity.links.self);
    this.queries.followApp("active", this.checkPermissions);
    this.queries.follow(this.app.getActivityManager().queryActivities(), (stored) => {
      const self = stored.find(({ id }) => id === this.activity.id)?.links.self;
      // Until details have arrived there is no link to compare, and the first query stays open.
      // Once they are there, a stored link that differs from theirs reopens the query under the
      // new key.
      if (this.details && self && self !== this.details.links.self) this.followDetails(self);
    });
  }

  protected override onReleased() {
    this.detailsQuery.closeAll();
  }

  /**
   * Takes the same way as the back button in the header, so during the camera step it leaves the
   * camera and not the screen.
   */
  onHardwareBack() {
    this.goBack();
    return true;
  }

  /**
   * Merges into the state of this moment. Handlers that waited for something therefore overwrite
   * only the fields they name, not what changed in between.
   */
  private set(change: Partial<State>) {
    this.state = { ...this.state, ...change };
    this.present();
  }

  private followDetails(key: string) {
    const { app, activity, detailsQuery } = this;
    // Closing first keeps a single details query open. Otherwise a late result for the old key
    // could replace the figures of the new one.
    detailsQuery.closeAll();
    // An empty result counts as null details, and the figures are then computed from the activity
    // alone.
    detailsQuery.follow(app.getActivityManager().queryActivityDetails({ key }, {}), ([details = null]) => {
      this.details = details;
      this.set({ arrayOverlays: getShareMetrics(app, activity, details) });
    });
  }

  private async fetchTrace() {
    const { image } = this.activity.links;
    if (!image) return;
    const trace = await this.app
      .getActivityManager()
      .getDensityUnawareActivityThumbnail(image, "position", TRACE_SIZE, TRACE_SIZE, "FFFFFF", 2);
    if (trace) this.set({ traceIcon: trace.data });
  }

  private report(action: "Use" | "Completed", label: string) {
    // "Use" is tracked once for each label, "Completed" each time. Three taps on different sides
    // give one "SideOverlay" event.
    if (action === "Use" && this.reported.has(label)) return;
    this.reported.add(label);
    this.track("SocialSharing", action, label);
  }

  /**
   * Also returns to the overlay step, so that the view replaces the text controls with the slider
   * for the background.
   */
  private readonly setSide = (overlayTemplateSide: OverlaySide) => {
    this.report("Use", "SideOverlay");
    this.set({ shareStep: STEPS.SET_OVERLAY_POSITION, overlayTemplateSide });
  };

  /** Takes off a text that is still empty: its invitation would be shared. */
  private readonly enterMessage = () => {
    this.report("Use", "Text");
    // `trim` makes a text of nothing but spaces count as empty. With "Morning run" typed, another
    // tap keeps the text and just opens its colour and opacity controls.
    if (this.state.visibleTextInput && !this.description.trim())
      this.set({ shareStep: STEPS.SET_OVERLAY_POSITION, visibleTextInput: false });
    else this.set({ shareStep: STEPS.SET_TEXT_OPACITY, visibleTextInput: true });
  };

  private readonly setBackgroundOpacity = (backgroundOpacity: number) => {
    this.report("Use", "BackgroundOpacity");
    this.set({ backgroundOpacity });
  };

  private readonly setTextOpacity = (textOpacity: number) => this.set({ textOpacity });
  private readonly setPosition = (position: TextPosition) => this.set({ position });
  private readonly setTextColor = (textColor: string) => this.set({ textColor });

  /**
   * Does not present, since the field already shows the text. The next `presentedData` passes it
   * on, and `enterMessage` reads it to decide whether the field may go.
   */
  private readonly keepText = (text: string) => {
    this.description = text;
  };

  /**
   * Used as a React ref, so it receives the view on mounting and null on unmounting.
   */
  private readonly keepView = (view: unknown) => {
    this.viewHandle = view;
  };

  private readonly goBack = () => {
    // Leaving the camera without a photo restores the panel and text that `openCamera` hid.
    // `imageUri` is untouched, so an earlier photo stays.
    if (this.state.shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE)
      this.set({ ...this.dressed, shareStep: STEPS.SET_OVERLAY_POSITION });
    else getUi(this.app).exitScreen();
  };

  private readonly checkPermissions = async () => {
    const permissions = this.app.getPermissionManager();
    // Both answers are awaited before `set` runs, so the two flags reach the view in one change.
    this.set({
      isCameraAuthorized: await permissions.checkCameraPermission(),
      isAccessToStorageAuthorized: await permissions.checkGalleryPermission(),
    });
  };

  private readonly openPhotoMenu = async () => {
    const { overlayTemplateSide, visibleTextInput } = this.state;
    // Has to happen before an option is chosen, because `openCamera` overwrites both values.
    this.dressed = { overlayTemplateSide, visibleTextInput };
    // `openCamera` and `openPicker` decide by these flags whether to request access, so they are
    // refreshed before the menu appears.
    await this.checkPermissions();
    const strings = this.app.strings();
    const hide = () => this.photoMenu.resetAndHideOverlay();
    const option = (optionIcon: object, optionText: string, choose: () => unknown) => ({
      optionIcon,
      optionText,
      onOptionPressed() {
        // The choice is started but not awaited, so the menu closes at once and does not stay open
        // behind a permission request or the picker.
        void choose();
        hide();
      },
    });
    this.photoMenu.showMultipleChoiceOverlay(
      [
        option(sharePictures.ic_camera_darkgray, strings.social_sharing_popup_take_a_photo, this.openCamera),
        option(sharePictures.ic_images, strings.social_sharing_popup_choose_from_gallery, this.openPicker),
      ],
      strings.cancel_button,
      hide,
    );
  };

  private readonly openCamera = async () => {
    this.set({
      shareStep: STEPS.CHOOSE_IMAGE_TEMPLATE,
      overlayTemplateSide: OVERLAY_SIDE.NONE,
      visibleTextInput: false,
    });
    // The step has already changed by now, but the view draws no camera until this flag is true.
    if (!this.state.isCameraAuthorized) await this.requestCamera();
    await this.refreshLastImage();
  };

  private readonly openPicker = async () => {
    if (!this.state.isAccessToStorageAuthorized) await this.requestStorage();
    // Reads the flag again, because `requestStorage` has just updated it. A refusal ends here and
    // leaves the picture as it was.
    if (!this.state.isAccessToStorageAuthorized) return;
    try {
      const { path } = await SocialShareModule.openPicker(PHOTO_SIZE, PHOTO_SIZE, true);
      this.takePhoto(path);
    } catch (error) {
      debug(`openPicker() failed with error ${Log.inspect(error)}`);
    }
  };

  /**
   * The view calls this without a picture when access is lacking or the capture failed. One press
   * requests at most one permission, the camera before the storage, and uses no photo, so the user
   * presses again afterwards. The check of the step drops a picture that arrives after the user
   * has left the camera.
   */
  private readonly takeShot = async (picture?: { path: string }) => {
    if (!this.state.isCameraAuthorized) await this.requestCamera();
    else if (!this.state.isAccessToStorageAuthorized) await this.requestStorage();
    else if (picture && this.state.shareStep === STEPS.CHOOSE_IMAGE_TEMPLATE) {
      this.set({ lastImageFromCameraRoll: picture.path });
      this.takePhoto(picture.path);
    }
  };

  private takePhoto(imageUri: string) {
    // For example, a panel on the left with a visible text is stored in `dressed`, hidden by
    // `openCamera`, and returns here together with the photo. `dressed` comes first in the object,
    // so it cannot replace the new image or step.
    this.set({ ...this.dressed, imageUri, shareStep: STEPS.SET_OVERLAY_POSITION });
    this.report("Use", "Photo");
  }

  private async requestCamera() {
    const { app } = this;
    const strings = app.strings();
    const permissions = app.getPermissionManager();
    const title = app
      .getLocalizer()
      .substituteKey(
        strings.device_status_android_camera_permission_alert_title,
        "appName",
        app.getAppInfo().appName,
      );
    // The flag in the state may be out of date, so the permission is checked once more before the
    // user is asked.
    if (!(await permissions.checkCameraPermission()))
      await permissions.requestCameraPermission(
        title,
        strings.device_status_android_camera_permission_alert_message,
      );
    // The flag comes from a fresh check and not from the result of the request.
    this.set({ isCameraAuthorized: await permissions.checkCameraPermission() });
  }

  private async requestStorage() {
    // Must be set before `refreshLastImage`, which returns at once while this flag is false.
    this.set({ isAccessToStorageAuthorized: await requestGallery(this.app) });
    await this.refreshLastImage();
  }

  private async refreshLastImage() {
    if (!this.state.isAccessToStorageAuthorized) return;
    // A failure is logged and treated as no image, so the preview is cleared and the caller goes
    // on.
    const newest = await SocialShareModule.fetchLastSavedImage().catch((error: unknown) => {
      log(`fetchLastSavedImage() failed with error ${Log.inspect(error)}`);
      return null;
    });
    this.set({ lastImageFromCameraRoll: newest });
  }

  private readonly share = async () => {
    const { app, activity } = this;
    // `editableTextInput` doubles as a lock: it is false while a share is running, so a second
    // call returns here. The `finally` below releases it on each way out, including a refused
    // gallery access.
    if (!this.state.editableTextInput) return;
    this.set({ editableTextInput: false });
    try {
      if (app.getPlatform() === "android" && !(await requestGallery(app))) return;
      // Waits for a timer turn, so that the locked state can be drawn before the native module
      // receives the view.
      await new Promise((isDrawn) => setTimeout(isDrawn));
      const { title, body } = shareTexts(app, activity);
      const { userAgent } = app.getWebConnector().getWebConfig();
      const link = activity.links.share ?? "";
      // Only a truthy answer is tracked as completed. The screen is left after either answer, and
      // stays open if the call throws.
      if (await SocialShareModule.share(this.viewHandle, link, userAgent, body, title))
        this.report("Completed", "General");
      getUi(app).exitScreenOf(this);
    } catch (error) {
      debug(`share() failed with error ${Log.inspect(error)}`);
      // Once the view is gone the user has left the screen, and a message about the failure would
      // appear somewhere else.
      if (this.view) tellFailure(app, "request_unknown_error");
    } finally {
      this.set({ editableTextInput: true });
    }
  };
}
