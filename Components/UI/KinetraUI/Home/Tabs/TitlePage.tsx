/*
 * A presenter and a view for a page with nothing but a title. The title is set in the constructor
 * and stays the same, so nothing here asks for an update.
 */
import type { Presenter } from "@ui/Binding/Presenter";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { StyleSheet, View } from "react-native";

type TitlePageProps = { title: string };

/** Of a page that is still to be built. */
export class TitlePagePresenter implements Presenter<TitlePageProps> {
  constructor(private readonly title: string) {}

  presentedData() {
    return { title: this.title };
  }

  viewWillUpdate() {}

  viewWillNotUpdate() {}
}

export const TitlePageView = ({ title }: TitlePageProps) => (
  <View style={styles.page}>
    <KinetraHeader title={title} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "#ffffff" } });
