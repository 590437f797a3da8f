/*
 * Feeds the developer options screen from two sources: the state of each connector and the server
 * configuration of the web connector. Both are followed once the presenter is bound, and each
 * change is copied into fields and presented. The handlers pass choices on to the connectors, and
 * the screen shows the outcome when the new state comes back. Only the choice of "custom" and the
 * typed address live here until they are applied.
 */
import type { AppImpl, ServerMode, WebConnectorState } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import type { KinetraDevOptionsProps } from "./KinetraDevOptionsView";

type ConnectorRow = KinetraDevOptionsProps["connectorsConfig"][number];

/**
 * Chooses the server and real or simulated devices. The choices are stored by the web connector and the
 * device connectors.
 */
export class KinetraDevOptionsPresenter extends BasePresenter<KinetraDevOptionsProps> {
  /**
   * The view reports a mode by its index, so this must be the same list, in the same order, that
   * is presented.
   */
  private readonly serverModes: ServerMode[];
  /**
   * Setting an existing key in a Map keeps its place, so a row does not move when its device is
   * switched.
   */
  private readonly rows = new Map<string, ConnectorRow>();
  private serverConfig: WebConnectorState["serverConfig"] | null = null;
  /**
   * Can be true while another server is still in force, between the choice of "custom" and Apply.
   */
  private isCustomShown = false;
  /**
   * Null until an address is typed or published; an empty text counts as typed.
   */
  private customUrl: string | null = null;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.serverModes = app.getWebConnector().getServerModes();
  }

  presentedData(): KinetraDevOptionsProps {
    const { serverModes, serverConfig, isCustomShown } = this;
    // Before the first configuration arrives, "test" is selected and the current address is empty.
    return {
      serverModes,
      selectedServerModeIndex: serverModes.indexOf(isCustomShown ? "custom" : (serverConfig?.mode ?? "test")),
      currentServerUrl: serverConfig?.url ?? "",
      showCustomServerText: isCustomShown,
      customServerUrl: this.customUrl ?? "",
      connectorsConfig: [...this.rows.values()],
      ...this.handlers,
    };
  }

  protected override onBound() {
    for (const connector of this.app.getConnectors()) {
      const identifier = connector.getIdentifier();
      const { description: type } = connector.supportedType();
      this.queries.follow(connector.query(), ({ mockDaemonActive: mocked }) => {
        this.rows.set(identifier, { identifier, type, mocked });
        this.present();
      });
    }
    // Each published configuration overrides an unapplied choice and the address typed for it.
    this.queries.follow(this.app.getWebConnector().query(), ({ serverConfig }) => {
      this.serverConfig = serverConfig;
      this.isCustomShown = serverConfig.mode === "custom";
      this.customUrl = this.isCustomShown ? serverConfig.url : null;
      this.present();
    });
  }

  private async applyCustomServer(url: string) {
    try {
      await this.app.getWebConnector().setCustomServerURL(url);
    } catch (error) {
      Alert.alert("Error", String(error));
    }
    // Reached after a failed address too, since the error is caught above: the devices become
    // simulated in both cases.
    for (const identifier of this.rows.keys()) this.switchDaemon(identifier, true);
  }

  private switchDaemon(identifier: string, mocked: boolean) {
    // Not awaited; the row changes when the connector's query reports the new state.
    void this.app.getConnector(identifier)?.switchMockDaemon(mocked);
  }

  /**
   * One object for the presenter's lifetime, so the view gets the same functions at every
   * presentation.
   */
  private readonly handlers = {
    onBack: () => getUi(this.app).exitScreen(),

    /** The user's own server is used only when its address has been entered. */
    onServerModeChanged: (index: number) => {
      const mode = this.serverModes[index];
      this.isCustomShown = mode === "custom";
      // Other modes take effect at once, while "custom" waits for Apply.
      if (mode !== "custom") this.app.getWebConnector().useServerMode(mode);
      this.present();
    },

    onCustomServerTextChanged: (text: string) => {
      this.customUrl = text;
      this.present();
    },

    onApplyButtonPressed: () => {
      if (this.customUrl !== null) void this.applyCustomServer(this.customUrl);
    },

    onToggleConnectorConfig: (identifier: string) => {
      const row = this.rows.get(identifier);
      // With a custom server in force this asks for simulated whatever the row shows; otherwise it
      // asks for the opposite of the current state.
      if (row) this.switchDaemon(identifier, this.serverConfig?.mode === "custom" || !row.mocked);
      this.present();
    },
  };
}
