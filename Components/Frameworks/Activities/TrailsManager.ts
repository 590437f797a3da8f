import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { Query } from "../Queries/Query";
import type { ItemState } from "../Store/StoreManager";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { Trails } from "../Web/Requests/answers";

export class TrailsManager extends BaseComponent {
  private trailsQuery: Query<ItemState<Trails>> | null = null;

  constructor(parts: ComponentParts) {
    if (!parts.app) throw new Error("TrailsManagerApp parameter is required");
    super(parts);
  }

  override async start() {
    this.trailsQuery = await this.getApp().getStoreManager().queryItem(StoreManagerKeys.Trails);
  }

  /** Fetches them; they arrive through the query. Completes with false when there is nothing new. */
  trails() {
    return this.getApp().getWebConnector().trails();
  }

  /** Puts a trail on the watch, or takes it off. Completes with false when that could not be done. */
  syncTrails(trailActivityId: number, selected: boolean) {
    return this.getApp().getWebConnector().syncTrails(trailActivityId, selected);
  }

  /** Null until the store has answered after the start. */
  queryTrails() {
    return this.trailsQuery;
  }
}

export const newTrailsManager = ({ app }: Pick<ComponentParts, "app">) =>
  new TrailsManager({ app, identifier: "trailsmanager" });
