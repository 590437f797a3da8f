/*
 * Answers which value a feature switch has: the developer's override if there is one, else the
 * default of the build. `start` begins to read the stored overrides, and until they arrive the
 * defaults hold. A change waits for that reading, replaces the override, stores the whole list and
 * then tells the observers.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { taggedLog } from "../Native/Log";
import type { Query } from "../Queries/Query";
import { newQueryable, type Queryable } from "../Queries/Queryable";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type {
  ConfigurationValue,
  ConfiguredFeature,
  DefaultConfiguration,
  FeatureName,
} from "./defaultConfigurations";

export type FeatureSwitchState = { value: ConfigurationValue; edited: boolean };
export type FeatureOverride = { feature: string; value: ConfigurationValue };
type Parts = ComponentParts & { defaultConfiguration: DefaultConfiguration };

const TAG = "ConfigurationManagerImpl";
const { log } = taggedLog(TAG);

/** Holds the feature switches: the defaults of the build, and what developers set in their place. */
export class ConfigurationManagerImpl extends BaseComponent {
  private readonly features: readonly ConfiguredFeature[];
  /**
   * Filled on demand by `queryConfiguration`, one for each feature, so that observers of the same
   * feature share it.
   */
  private readonly queryables = new Map<string, Queryable<FeatureSwitchState>>();
  private overrides: FeatureOverride[] = [];
  /**
   * Set while the stored overrides are being read, null before and after.
   */
  private loading: Promise<void> | null = null;

  constructor({ defaultConfiguration, ...component }: Parts) {
    super(component);
    if (!component.app) throw new Error(`${TAG}(): app parameter is required`);
    if (!defaultConfiguration) throw new Error(`${TAG}(): defaultConfiguration parameter is required`);
    if (!defaultConfiguration.features)
      throw new Error(`${TAG}(): defaultConfiguration must contain features`);
    this.features = defaultConfiguration.features;
  }

  override start() {
    // `loadOverrides` awaits the store before it clears `loading`, so the clearing cannot come
    // ahead of this assignment.
    this.loading = this.loadOverrides();
  }

  getConfiguration(id: FeatureName): ConfigurationValue {
    // `??` lets an override of `false` win over a default of `true`. A feature whose default is
    // null has no value without an override and counts as unknown.
    const value = this.findOverride(id)?.value ?? this.findFeature(id)?.default;
    if (value === undefined || value === null) throw unknownFeature(id);
    return value;
  }

  queryConfiguration(id: FeatureName): Query<FeatureSwitchState> {
    const queryable =
      this.queryables.get(id) ??
      newQueryable<FeatureSwitchState>(
        { value: this.getConfiguration(id), edited: this.findOverride(id) !== undefined },
        `ConfigFeature ${id}`,
      );
    this.queryables.set(id, queryable);
    return queryable.query();
  }

  setConfiguration(id: FeatureName, value: ConfigurationValue) {
    void this.setConfigurationAsync(id, value);
  }

  async setConfigurationAsync(id: FeatureName, value: ConfigurationValue) {
    log(`setConfiguration ${id}, ${value}`);
    // "On" for a switch that holds `false` is refused, string against boolean. An unknown feature
    // already throws inside `getConfiguration`.
    if (typeof value !== typeof this.getConfiguration(id)) throw new Error("bad config value type");
    // `loadOverrides` replaces the whole list; without this wait it could wipe out the new value.
    if (this.loading) await this.loading;
    // Dropping the old entry first keeps one override per feature; the changed one moves to the
    // end.
    this.overrides = [...this.overrides.filter(({ feature }) => feature !== id), { feature: id, value }];
    await this.getApp().getStoreManager().setItem(StoreManagerKeys.UserConfiguredFeatures, this.overrides);
    this.publishOverrides();
  }

  getFeatures() {
    return this.features.map(({ id }) => id);
  }

  getOptions(id: FeatureName) {
    const feature = this.findFeature(id);
    if (!feature) throw unknownFeature(id);
    return feature.values;
  }

  private findFeature(id: string) {
    return this.features.find((feature) => feature.id === id);
  }

  private findOverride(id: string) {
    return this.overrides.find(({ feature }) => feature === id);
  }

  private async loadOverrides() {
    const stored = await readItem(this.getApp(), StoreManagerKeys.UserConfiguredFeatures);
    this.loading = null;
    // Nothing stored, or something other than a list, leaves the defaults in force.
    if (!Array.isArray(stored)) return;
    this.overrides = stored;
    this.publishOverrides();
  }

  private publishOverrides() {
    for (const { feature, value } of this.overrides) {
      log(`_onUserConfigChanged ${feature}, ${value}`);
      // A feature that nobody has queried yet has no queryable. It picks up its override when
      // `queryConfiguration` creates one.
      this.queryables.get(feature)?.setState({ value, edited: true });
    }
  }
}

const unknownFeature = (id: string) => new Error(`Configured Feature does not exist: ${id}`);

export const newConfigurationManager = (parts: Pick<Parts, "app" | "defaultConfiguration">) =>
  new ConfigurationManagerImpl({ ...parts, identifier: TAG });
