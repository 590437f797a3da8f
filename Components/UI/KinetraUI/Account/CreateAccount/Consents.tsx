import type { TextWithLinksPart } from "@framework";
import { KinetraTextWithLinks } from "@ui/Controls/Labels/KinetraTextWithLinks";
import { KinetraCheckBox } from "@ui/Controls/Toggles/KinetraCheckBox";
import { textLooks } from "@ui/Theme/textLooks";
import { StyleSheet } from "react-native";
import type { CreateAccountProps } from "./CreateAccountProps";

const Text = ({ parts }: { parts: TextWithLinksPart[] }) => (
  <KinetraTextWithLinks textWithLinks={parts} textStyle={textLooks.body} linkStyle={textLooks.body} />
);

export const Consents = (props: CreateAccountProps) => (
  <>
    <KinetraCheckBox
      initialChecked={props.isReceiveNewsLetters}
      onChange={props.onNewsLetterChanged}
      testID="Newsletter"
      style={styles.box}
    >
      <Text parts={[{ text: props.newsLetterLabel }]} />
    </KinetraCheckBox>
    <KinetraCheckBox
      initialChecked={props.isHelpUsImprove}
      onChange={props.onHelpUsImproveChanged}
      testID="Help Us Improve"
      style={styles.box}
    >
      <Text parts={props.privacyPolicyText} />
    </KinetraCheckBox>
    <KinetraCheckBox
      initialChecked={props.isAcceptTermsConditions}
      onChange={props.onTermsConditionsChanged}
      testID="Terms and Conditions"
      style={styles.box}
    >
      <Text parts={props.termsAndConditionsText} />
    </KinetraCheckBox>
  </>
);

const styles = StyleSheet.create({
  box: { marginTop: 24 },
});
