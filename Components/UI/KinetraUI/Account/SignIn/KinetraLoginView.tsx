/*
 * Draws a sign-in form over a short film. The form fades in when the film ends, when the user
 * taps, or at once if motion is reduced. The fade stage in the state only moves forward, and it
 * decides whether the form is mounted, whether a tap layer covers the screen and when the film
 * pauses. Texts, error marks and actions come in as props, while focus and scroll offset are kept
 * here. Layout callbacks record where the inputs are, and the focus handler uses these positions
 * to keep an input above the keyboard.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import { KinetraWavesAnimation } from "@ui/Controls/Loaders/KinetraWavesAnimation";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  StyleSheet,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { inHighContrast, isMotionReduced } from "#phone/platform";
import { splashScreen } from "#phone/splash";
import { Video, type VideoHandle } from "#phone/video";
import { FieldLabel } from "../FieldLabel";
import { type ForcedOffset, FormScrollView } from "../FormScrollView";
import { KinetraLogo } from "./KinetraLogo";
import { SignInError } from "./SignInError";
import { splash } from "./splash";

export type KinetraLoginProps = {
  email: string;
  password: string;
  /**
   * Null while there is no error to show above the inputs.
   */
  errorMessage: string | null;
  isLoggingIn: boolean;
  isEmailError: boolean;
  isPasswordError: boolean;
  passwordErrorInfo: string | null;
  emailLabelString: string;
  passwordLabelString: string;
  emailHintString: string;
  passwordHintString: string;
  signInString: string;
  createAccountString: string;
  forgotPasswordString: string;
  onEmailChanged(text: string): void;
  onChangePassword(text: string): void;
  onSignIn(): void;
  onCreateAccount(): void;
  onForgotPassword(): void;
  onDevOptionsTapped(): void;
};

type Field = "email" | "password";

type State = {
  /**
   * The stage is kept apart from the animated value, which changes without a render. The form is
   * mounted from "fading" on, and the tap layer goes away at "fadedIn".
   */
  fade: "fadedOut" | "fading" | "fadedIn";
  focusedInput: Field | "none";
  /**
   * Null if the focused input is clear of the keyboard, and again after a submit.
   */
  forcedOffset: ForcedOffset;
};

const FADE_TIME = 500;
/**
 * A fixed assumption; the real keyboard is not measured.
 */
const KEYBOARD_HEIGHT = 253;

export class KinetraLoginView extends PureComponent<KinetraLoginProps, State> {
  override state: State = { fade: "fadedOut", focusedInput: "none", forcedOffset: null };
  private readonly film = createRef<VideoHandle>();
  /**
   * Drives the opacity of the form and the waves and the colour of the card, so that all three
   * appear together.
   */
  private readonly fade = new Animated.Value(0);
  private readonly cardColor = this.fade.interpolate({
    inputRange: [0, 1],
    outputRange: ["rgba(255, 255, 255, 0)", "rgba(255, 255, 255, 1)"],
  });
  /**
   * Bottom edges as last reported by onLayout, 0 before that. They are plain fields because a new
   * measurement needs no render.
   */
  private readonly inputBottoms: Record<Field, number> = { email: 0, password: 0 };
  private formTop = 0;

  override componentWillUnmount() {
    // Ends a running fade with finished = false, so that its callback does not set the state of an
    // unmounted view.
    this.fade.stopAnimation();
  }

  private start = ({ duration }: { duration: number }) => {
    // Runs only once the film has loaded, so the splash screen stays up until there is something
    // to show beneath it.
    splashScreen.hide();
    if (!isMotionReduced()) return;
    // With reduced motion the film jumps to its last picture and the form appears without waiting
    // for the end.
    this.film.current?.seek(duration);
    this.fadeIn();
  };

  private fadeIn = () => {
    // The end of the film, a tap and reduced motion can all lead here; only the first one starts
    // the fade.
    if (this.state.fade !== "fadedOut") return;
    this.setState({ fade: "fading" });
    Animated.timing(this.fade, { toValue: 1, duration: FADE_TIME, useNativeDriver: false }).start(
      ({ finished }) => finished && this.setState({ fade: "fadedIn" }),
    );
  };

  private focus(field: Field) {
    // The next key on the email field calls this first, and the password input then reports its
    // own focus; that second call changes nothing.
    if (this.state.focusedInput === field) return;
    // The part of the input that would lie behind the keyboard. On a screen 800 high, 547 remain
    // visible: an input ending at 300 in a form starting at 350 gives 650 - 547 = 103 and scrolls
    // by that much, while one ending at 150 gives -47 and needs no offset.
    const offset = this.inputBottoms[field] + this.formTop - (Theme.screenHeight() - KEYBOARD_HEIGHT);
    this.setState({ focusedInput: field, forcedOffset: offset > 0 ? { y: offset } : null });
  }

  private submit = () => {
    this.props.onSignIn();
    // The offset is dropped even if the handler ignores the request, for example during a running
    // login.
    this.setState({ forcedOffset: null });
  };

  private inputProps(field: Field) {
    return {
      type: field,
      focus: this.state.focusedInput === field,
      onFocus: () => this.focus(field),
      // When focus moves from email to password, the blur of email can arrive after the state
      // already names password. Comparing with the current state keeps that late blur from
      // clearing the new focus; null means no update.
      onBlur: () =>
        this.setState(({ focusedInput }) => (focusedInput === field ? { focusedInput: "none" } : null)),
      // Runs again when the layout changes, for example when an error message above the inputs
      // pushes them down.
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        this.inputBottoms[field] = layout.y + layout.height;
      },
      style: styles.input,
    };
  }

  private renderInputs() {
    const { emailLabelString, passwordLabelString, ...props } = this.props;
    return (
      <>
        <FieldLabel>{emailLabelString}</FieldLabel>
        <KinetraValidatingInput
          {...this.inputProps("email")}
          testID="Email"
          autoComplete="username"
          aria-label={emailLabelString}
          placeholder={props.emailHintString}
          isErrorState={props.isEmailError}
          returnKeyType="next"
          onChangeText={props.onEmailChanged}
          onSubmitEditing={() => this.focus("password")}
        />
        <FieldLabel>{passwordLabelString}</FieldLabel>
        <KinetraValidatingInput
          {...this.inputProps("password")}
          testID="Password"
          autoComplete="current-password"
          aria-label={passwordLabelString}
          placeholder={props.passwordHintString}
          isErrorState={props.isPasswordError}
          errorInfo={props.passwordErrorInfo}
          returnKeyType="go"
          onChangeText={props.onChangePassword}
          onSubmitEditing={this.submit}
        />
      </>
    );
  }

  /**
   * During a login a loader takes the place of the sign-in button, in a slot that is at least as
   * high as the loader, 55. The two other actions stay in place, dimmed and without effect, so the
   * form does not jump.
   */
  private renderActions() {
    const { isLoggingIn, signInString, createAccountString, forgotPasswordString, ...props } = this.props;
    // False when no login is running, which a style array ignores.
    const quiet = isLoggingIn && styles.off;
    return (
      <>
        <View aria-live="polite" style={styles.signInSlot}>
          {isLoggingIn ? (
            <KinetraLoader aria-label={signInString} style={styles.loader} />
          ) : (
            <KinetraButton testID="Sign in" onPress={props.onSignIn} style={styles.signIn}>
              {signInString}
            </KinetraButton>
          )}
        </View>
        <KinetraButton
          testID="Create Account"
          disabled={isLoggingIn}
          underlayColor="#f1f1f2"
          onPress={props.onCreateAccount}
          style={[styles.createAccount, quiet]}
        >
          {createAccountString}
        </KinetraButton>
        <KinetraWebLink
          onPress={isLoggingIn ? undefined : props.onForgotPassword}
          style={[styles.forgotPassword, quiet]}
        >
          {forgotPasswordString}
        </KinetraWebLink>
      </>
    );
  }

  /**
   * Called only after the fade has begun, so the inputs are not mounted during the film and cannot
   * take focus then.
   */
  private renderForm() {
    const { errorMessage } = this.props;
    return (
      <Animated.View
        onLayout={({ nativeEvent }) => {
          // Added to the input positions in focus(), which are measured inside the form. The error
          // message belongs to the form, so it moves the inputs but not this value.
          this.formTop = nativeEvent.layout.y;
        }}
        style={{ opacity: this.fade }}
      >
        {errorMessage && <SignInError message={errorMessage} />}
        {this.renderInputs()}
        {this.renderActions()}
      </Animated.View>
    );
  }

  /**
   * The order of the layers matters: film at the back, then card and waves, then logo and form.
   * The tap layer comes last and covers everything until the fade is complete, so a tap before
   * that reaches fadeIn and not a control.
   */
  override render() {
    const { fade, forcedOffset } = this.state;
    this.componentWillRender();
    // Distance of the card from the edges of the content. On a screen of 400 by 800 it is 32,
    // which gives a side padding of 32 + 24 = 56 and a top padding of 32 + 56 = 88.
    const inset = 0.08 * Theme.screenWidth();
    const minHeight = Theme.screenHeight();
    const content = { minHeight, paddingHorizontal: inset + 24, paddingTop: inset + 0.07 * minHeight };
    return (
      <View style={styles.screen}>
        <Video
          ref={this.film}
          source={splash}
          muted
          paused={fade === "fadedIn"}
          resizeMode="cover"
          onLoad={this.start}
          onEnd={this.fadeIn}
          style={styles.film}
        />
        <FormScrollView forcedOffset={forcedOffset} contentContainerStyle={[styles.content, content]}>
          <Animated.View style={[styles.card, { inset, backgroundColor: this.cardColor }]} />
          <Animated.View style={[styles.waves, { opacity: this.fade }]}>
            <KinetraWavesAnimation style={StyleSheet.absoluteFill} />
          </Animated.View>
          <View style={styles.logo}>
            <KinetraLogo />
            <TouchableOpacity
              {...testProps("Developer options")}
              aria-hidden
              focusable={false}
              activeOpacity={1}
              onPress={this.props.onDevOptionsTapped}
              style={StyleSheet.absoluteFill}
            />
          </View>
          {fade !== "fadedOut" && this.renderForm()}
        </FormScrollView>
        {fade !== "fadedIn" && (
          <TouchableWithoutFeedback
            {...testProps("Dismiss movie")}
            accessible={false}
            focusable={false}
            onPress={this.fadeIn}
          >
            <View style={StyleSheet.absoluteFill} />
          </TouchableWithoutFeedback>
        )}
      </View>
    );
  }
}

/**
 * Used both to place the waves and to reserve room for them: the content gets a bottom padding of
 * 160, so the form ends above them.
 */
const WAVES = { height: 150, bottom: 10 };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#2a2a2a" },
  content: {
    flexGrow: 1,
    paddingBottom: WAVES.bottom + WAVES.height,
  },
  film: { ...StyleSheet.absoluteFill, ...inHighContrast.withoutOutline },
  card: {
    ...inHighContrast.likePage,
    ...inHighContrast.withoutOutline,
    position: "absolute",
    borderRadius: 12,
  },
  waves: { position: "absolute", left: 0, right: 0, ...WAVES, pointerEvents: "none" },
  logo: { alignSelf: "center", marginBottom: 32 },
  input: { marginBottom: 20 },
  signInSlot: { minHeight: 55, marginTop: 4, justifyContent: "center" },
  signIn: { ...StyleSheet.flatten(Theme.styles.buttonTextPrimary), alignSelf: "stretch" },
  loader: { height: 55 },
  createAccount: {
    marginTop: 8,
    paddingHorizontal: 24,
    paddingVertical: 11,
    alignItems: "center",
    borderWidth: 1,
    borderRadius: 22,
    borderColor: Theme.colors.common.border,
    backgroundColor: Theme.colors.common.surface,
  },
  forgotPassword: {
    marginTop: 9,
    marginBottom: 1,
    paddingVertical: 15, // also while it cannot be pressed
    paddingHorizontal: 16,
    alignSelf: "center",
    textAlign: "center",
  },
  off: { opacity: 0.5 },
});
