/*
 * Shows the form's three consents as check boxes beside texts that may hold links. A box gets its
 * first state from the form and reports changes through its own handler.
 */
import type { TextWithLinksPart } from "@framework";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraCheckBox, type KinetraCheckBoxProps } from "@ui/Controls/Toggles/KinetraCheckBox";
import { textLooks } from "@ui/Theme/textLooks";
import { StyleSheet } from "react-native";
import type { CreateAccountProps } from "./CreateAccountProps";

type ConsentProps = Pick<KinetraCheckBoxProps, "initialChecked" | "onChange" | "testID"> & {
  text: TextWithLinksPart[];
};

/**
 * Links get the same look as the text around them.
 */
const Consent = ({ text, ...box }: ConsentProps) => (
  <KinetraCheckBox {...box} style={styles.box}>
    <KinetraTextWithLinks textWithLinks={text} textStyle={textLooks.body} linkStyle={textLooks.body} />
  </KinetraCheckBox>
);

/**
 * The box for `isHelpUsImprove` carries the privacy policy text. It and the terms must be checked
 * before the create button works; the newsletter is optional. Its label is a plain string, hence
 * the wrapping into one part.
 */
export const Consents = (props: CreateAccountProps) => (
  <>
    <Consent
      initialChecked={props.isReceiveNewsLetters}
      onChange={props.onNewsLetterChanged}
      testID="Newsletter"
      text={[{ text: props.newsLetterLabel }]}
    />
    <Consent
      initialChecked={props.isHelpUsImprove}
      onChange={props.onHelpUsImproveChanged}
      testID="Help Us Improve"
      text={props.privacyPolicyText}
    />
    <Consent
      initialChecked={props.isAcceptTermsConditions}
      onChange={props.onTermsConditionsChanged}
      testID="Terms and Conditions"
      text={props.termsAndConditionsText}
    />
  </>
);

const styles = StyleSheet.create({
  box: { marginTop: 24 },
});
