/*
 * Lets the user look up a home city and passes the chosen one to the listener. Typing starts a
 * delayed search, choosing a suggestion fills the text, and saving fetches the details of the
 * place before reporting them. Each request compares its starting point with the current fields
 * when it returns, so outdated answers are dropped. A failed step is kept and run again when the
 * network returns.
 */
import { type AppImpl, LinkProvider, type LocationListener, type PlaceSuggestion, Places } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import type { KinetraLocationAutocompleteProps } from "./KinetraLocationAutocompleteView";
import { toLocationRecord } from "./toLocationRecord";

type Parts = { app: AppImpl; locationChangedCallback: LocationListener };

/**
 * A shorter text empties the list instead of searching.
 */
const FEWEST_LETTERS = 2;
/**
 * In milliseconds; each new letter starts the wait afresh.
 */
const PAUSE_IN_TYPING = 200;

export class KinetraLocationAutocompletePresenter extends BasePresenter<KinetraLocationAutocompleteProps> {
  static override readonly missingApp = "KinetraLocationAutocompletePresenterApp parameter is required";
  private readonly callback: LocationListener;
  private readonly language: string;
  private text = "";
  private suggestions: PlaceSuggestion[] = [];
  /**
   * Set by picking a suggestion and cleared by typing, so free text is not saved.
   */
  private chosen: PlaceSuggestion | null = null;
  private isSearching = false;
  /**
   * The place whose details are awaited. It also tells a returning request whether it still
   * counts.
   */
  private saving: PlaceSuggestion | null = null;
  /** To be tried again when the network returns. */
  private failed: (() => void) | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor({ app, locationChangedCallback }: Parts) {
    super({ app });
    this.callback = locationChangedCallback;
    this.language = LinkProvider.getValidLanguageCode(app.getLocalizer().getLocales().loaded);
  }

  presentedData(): KinetraLocationAutocompleteProps {
    const strings = this.app.strings();
    return {
      title: strings.manage_page__edit_profile_title,
      saveText: strings.save_button.toUpperCase(),
      placeholder: strings.location_label,
      text: this.text,
      suggestions: this.suggestions,
      isSearching: this.isSearching || this.saving !== null,
      failureText: this.failed ? strings.device_status__sync_failed_description : "",
      onChangeText: this.take,
      onChoose: this.choose,
      onConfirmSave: this.save,
      onBack: this.leave,
    };
  }

  protected override onBound() {
    this.queries.followNetwork(() => this.failed?.());
  }

  protected override onReleased() {
    // Stops only a search that has not begun; a running save still finishes and reports.
    clearTimeout(this.timer);
  }

  private readonly leave = () => getUi(this.app).exitScreen();

  private readonly take = (text: string) => {
    clearTimeout(this.timer);
    this.text = text;
    this.chosen = null;
    // Makes a running save ignore its answer, as the text no longer stands for that place.
    this.saving = null;
    this.failed = null;
    // Already true during the pause, so the progress sign appears at once.
    this.isSearching = text.length >= FEWEST_LETTERS;
    if (this.isSearching) this.timer = setTimeout(this.search, PAUSE_IN_TYPING);
    else this.suggestions = [];
    this.present();
  };

  private readonly search = async () => {
    const { text } = this;
    this.isSearching = true;
    this.failed = null;
    this.present();
    // Null marks a failure, while an empty list is a valid answer.
    const found = await Places.suggest(text, this.language).catch(() => null);
    // Other text or a choice made meanwhile has overtaken this answer.
    if (text !== this.text || this.chosen) return;
    this.suggestions = found ?? [];
    this.failed = found ? null : this.search;
    this.isSearching = false;
    this.present();
  };

  private readonly choose = (suggestion: PlaceSuggestion) => {
    clearTimeout(this.timer);
    this.chosen = suggestion;
    this.text = suggestion.description;
    this.suggestions = [];
    this.isSearching = false;
    this.present();
  };

  private readonly save = async () => {
    const { chosen } = this;
    if (!chosen) return this.leave();
    // Tapping save twice sends one request.
    if (this.saving === chosen) return;
    this.saving = chosen;
    this.failed = null;
    this.present();
    const details = await Places.getDetails(chosen, this.language).catch(() => null);
    if (this.saving !== chosen) return;
    this.saving = null;
    this.failed = details ? null : this.save;
    this.present();
    // If the view is gone by then, the failure text has nowhere to appear, so the failure is told
    // separately.
    if (details) {
      this.callback.onLocationChanged(toLocationRecord(details));
      getUi(this.app).exitScreenOf(this);
    } else if (!this.view) tellFailure(this.app, "internet_connection_error");
  };
}
