export * from "./Documents/activityDocuments";
export * from "./Documents/cardDocuments";
export * from "./Documents/dayDocuments";
export * from "./Documents/goalDocuments";
export * from "./Documents/insightDocuments";
export type * from "./FeedDocument";
export * from "./ordering";
export { getImportanceModifierForType } from "./relevancy";
