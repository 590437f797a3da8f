/*
 * Turns migration states into the page that the overlay view draws. A state without a page leaves
 * the last one standing. Unfinished pages get the help link added; a final page goes without it
 * and hands over to the migrated app after a pause.
 */
import { type AppImpl, LinkProvider, type MigrationState } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { ActionOverlayProps } from "../Overlays/ActionOverlayProps";
import { findMigrationPage, isMigrationOver } from "./migrationPages";

const READING_TIME = 2000;

/** Offers to import account and watch from the earlier app, and shows the progress. */
export class KinetraMigrationPresenter extends BasePresenter<ActionOverlayProps> {
  private readonly helpUrl: string;
  private page: ActionOverlayProps = {};

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.helpUrl = LinkProvider.getMigrationHelpUrl(app.getLocalizer().getLocales());
  }

  presentedData() {
    return this.page;
  }

  protected override onBound() {
    this.queries.follow(this.app.getMigrationManager().query(), (state) => this.follow(state));
  }

  private follow(state: MigrationState) {
    const page = findMigrationPage(state)?.(this.app);
    if (!page) return;
    const isOver = isMigrationOver(state);
    const help = { linkText: this.app.strings().migration__help_link, linkUrl: this.helpUrl };
    this.page = isOver ? page : { ...page, ...help };
    this.present();
    // Starts 2000 ms after the final page was presented, so that its text can be read first.
    if (isOver) setTimeout(() => this.app.getMigrationManager().startMigratedApp(), READING_TIME);
  }
}
