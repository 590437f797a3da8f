/*
 * Lists, as plain data, the topics about the use of personal data and the strings each one shows.
 * The entries hold keys of the StringTable instead of text, so the wording is looked up only when
 * a presenter needs it, and the type checker rejects a key that the table lacks. The order of the
 * array is the order of the rows, and a click hands the whole entry to the code that opens its
 * page.
 */
import type { StringTable } from "@framework";

/**
 * A body without a heading reads on under the last heading above it. In the data collected topic
 * heading1 stands over body1_1 to body1_4 and heading2 over body2_1 to body2_4, which makes eight
 * sections with two headings.
 */
type Section = { heading?: keyof StringTable; body: keyof StringTable };

/**
 * One row and the page behind it. Without linksToTerms the bodies are shown as they stand, so a
 * text with a place for the link has to set the flag.
 */
type DataUsagePage = {
  /**
   * Kept apart from the strings, so that a row has the same identifier in every language.
   */
  testID: string;
  /** In the list, and on the page if that has no title of its own. */
  name: keyof StringTable;
  /**
   * Needed only where the page has another title than its row; the register topic leaves it out
   * and shows its name in both places.
   */
  title?: keyof StringTable;
  /**
   * Shown from first to last, each as a block of its own: the three bodies of the account topic
   * give three blocks.
   */
  sections: Section[];
  /** The text has a place for the address of the crash reporter's terms. */
  linksToTerms?: boolean;
};

/** What is told about the user's data. */
export const dataUsagePages: DataUsagePage[] = [
  {
    testID: "Info Intro and General",
    name: "how_we_use_your_info_page__intro_and_general_title",
    sections: [{ body: "intro_and_general_page_body" }],
  },
  {
    testID: "Info Halvex Account",
    name: "how_we_use_your_info_page__halvex_account_title",
    sections: [
      { body: "account_page_body1" },
      { body: "account_page_body2" },
      { body: "account_page_body3" },
    ],
  },
  {
    testID: "Info Data Collected",
    name: "how_we_use_your_info_page__data_collected_and_recorded_title",
    title: "data_collected_and_recorded_info_page_title",
    sections: [
      { heading: "data_collected_and_recorded_heading1", body: "data_collected_and_recorded_body1_1" },
      { body: "data_collected_and_recorded_body1_2" },
      { body: "data_collected_and_recorded_body1_3" },
      { body: "data_collected_and_recorded_body1_4" },
      { heading: "data_collected_and_recorded_heading2", body: "data_collected_and_recorded_body2_1" },
      { body: "data_collected_and_recorded_body2_2" },
      { body: "data_collected_and_recorded_body2_3" },
      { body: "data_collected_and_recorded_body2_4" },
    ],
  },
  {
    testID: "Info Register",
    name: "how_we_use_your_info_page__register_title",
    sections: [{ body: "register_info_page_body1" }, { body: "register_info_page_body2" }],
  },
  {
    testID: "Info Share",
    name: "how_we_use_your_info_page__share_title",
    title: "social_share_info_page_title",
    sections: [{ body: "share_info_page_body" }],
  },
  {
    testID: "Info Export",
    name: "how_we_use_your_info_page__export_title",
    title: "export_info_page_title",
    sections: [{ body: "export_info_page_body" }],
  },
  {
    testID: "Info Permissions",
    name: "how_we_use_your_info_page__permissions_title",
    sections: [{ body: "permissions_info_page_body1" }, { body: "permissions_info_page_body2" }],
  },
  {
    testID: "Info Statistics And Rankings",
    name: "how_we_use_your_info_page__statistics_and_rankings_title",
    title: "statistics_and_rankings_page_title",
    sections: [{ body: "statistics_and_rankings_page_body" }],
  },
  {
    testID: "Info Help Improve",
    name: "how_we_use_your_data_page__help_us_improve_title",
    sections: [{ body: "help_us_improve_page__body" }],
    linksToTerms: true,
  },
  {
    testID: "Info Tips And Suggestions",
    name: "how_we_use_your_data_page__tips_and_suggestions_title",
    title: "tips_and_suggestions_page_title",
    sections: [{ body: "tips_and_suggestions_page_body" }],
  },
  {
    testID: "Info Download Delete",
    name: "how_we_use_your_info_page__download_delete_title",
    sections: [{ body: "download_delete_info_page_body" }],
  },
  {
    testID: "Info Protecting Info",
    name: "how_we_use_your_info_page__protecting_your_information_title",
    title: "protecting_your_information_page_title",
    sections: [{ body: "protecting_your_info_page_body" }],
  },
  {
    testID: "Info Import Activities",
    name: "how_we_use_your_data_page__import_your_activities_title",
    title: "import_your_activities_page_title",
    sections: [{ body: "import_your_activities_page_body" }],
  },
];
