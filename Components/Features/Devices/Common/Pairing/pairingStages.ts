/*
 * Defines the stages that the pairing of one watch can be in and turns a stage into its title and
 * subtitle. stageTexts chooses by the name of the stage and leaves the pin stage to pinTexts,
 * which chooses by the trouble. Titles are put in upper case, subtitles stay as the string table
 * has them.
 */
import type { ConnectorFailureCode, StringTable } from "@framework";

export type PairingStage =
  | { name: "waiting" | "connecting" | "paired" }
  | { name: "pin"; trouble?: "wrong" | "connection" }
  | { name: "failed"; code?: ConnectorFailureCode; screenNumber: number };

type Texts = { title?: string; subtitle?: string };

function pinTexts(strings: StringTable, trouble?: "wrong" | "connection"): Texts {
  switch (trouble) {
    case "wrong":
      return {
        title: strings.pair_device_page__wrong_pin_title.toUpperCase(),
        subtitle: strings.pair_device_page__wrong_pin_instructions,
      };
    // A lost connection has a title of its own but shares its instructions with the wrong PIN.
    case "connection":
      return {
        title: strings.pair_device_page__connection_error.toUpperCase(),
        subtitle: strings.pair_device_page__wrong_pin_instructions,
      };
    default:
      return {
        title: strings.pair_device_page__enter_pin_title.toUpperCase(),
        subtitle: strings.pair_device_page__enter_pin_instructions,
      };
  }
}

/** The texts above the device or the PIN field. Failures have pages of their own. */
export function stageTexts(strings: StringTable, stage: PairingStage): Texts {
  switch (stage.name) {
    case "paired":
      return { title: strings.pairing_successful_page__title.toUpperCase() };
    case "connecting":
      return {
        title: strings.pair_device_page__connecting_title.toUpperCase(),
        subtitle: strings.pair_device_page__connecting_description,
      };
    case "pin":
      return pinTexts(strings, stage.trouble);
    // The stages waiting and failed end up here, so both title and subtitle are undefined for
    // them.
    default:
      return {};
  }
}
