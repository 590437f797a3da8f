import { type AppImpl, LinkProvider, type MigrationState } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import type { ActionOverlayProps } from "../Overlays/ActionOverlayProps";
import { findMigrationPage, isMigrationOver } from "./migrationPages";

const READING_TIME = 2000;

/** Offers to bring account and watch over from the earlier companion app, and shows how that goes. */
export class KinetraMigrationPresenter implements Presenter<ActionOverlayProps> {
  private readonly app: AppImpl;
  private readonly helpUrl: string;
  private readonly queries = new OpenQueries();
  private view: ViewBinding<ActionOverlayProps> | null = null;
  private page: ActionOverlayProps = {};

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("app parameter is required");
    this.app = app;
    this.helpUrl = LinkProvider.getMigrationHelpUrl(app.getLocalizer().getLocales());
  }

  presentedData() {
    return this.page;
  }

  viewWillUpdate(view: ViewBinding<ActionOverlayProps>) {
    this.view = view;
    this.queries.follow(this.app.getMigrationManager().query(), (state) => this.follow(state));
  }

  viewWillNotUpdate() {
    this.view = null;
    this.queries.closeAll();
  }

  private follow(state: MigrationState) {
    const page = findMigrationPage(state)?.(this.app);
    if (!page) return;
    const isOver = isMigrationOver(state);
    const help = { linkText: this.app.strings().migration__help_link, linkUrl: this.helpUrl };
    this.page = isOver ? page : { ...page, ...help };
    this.view?.updatePresentedData(this.page);
    if (isOver) setTimeout(() => this.app.getMigrationManager().startMigratedApp(), READING_TIME);
  }
}
