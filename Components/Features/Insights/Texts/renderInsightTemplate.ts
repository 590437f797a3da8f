/*
 * Fills a template with the values of one insight, using one of two macro tables: that for infos
 * if an info is given, else that for comparisons. Both ways pass the same formatter and language
 * to `fillTemplate`, which calls back for each macro by name.
 */
import { type AppImpl, getInsightComparisonForUsage, type Insight, type InsightInfo } from "@framework";
import { comparisonMacros } from "./comparisonMacros";
import type { InsightTextOptions } from "./InsightTextOptions";
import { infoMacros } from "./infoMacros";
import { fillTemplate, formatAmount } from "./template";

/** If `info` is null, the values come from the insight's comparison of two periods. */
export function renderInsightTemplate(
  app: AppImpl,
  insight: Insight,
  template: string,
  info: InsightInfo | null,
  options: InsightTextOptions,
): string {
  const language = app.getLocalizer().getTextLanguage();
  const format = (amount: number) => formatAmount(app, insight, amount);
  if (info)
    return fillTemplate(
      template,
      format,
      (name, args) =>
        Object.hasOwn(infoMacros, name) ? infoMacros[name]({ app, insight, info, options }, args) : null,
      info.newValue,
      language,
    );
  return fillTemplate(
    template,
    format,
    (name, args) => {
      // Null marks an unknown name. `Object.hasOwn` keeps inherited names such as "toString" from
      // passing as macros.
      if (!Object.hasOwn(comparisonMacros, name)) return null;
      // Only the first argument "default" selects that comparison; another argument, or none,
      // means the headline's.
      const comparison = getInsightComparisonForUsage(
        insight,
        args[0] === "default" ? "default" : "headline",
      );
      // The message lands in the text itself, where the test of all sentences searches for it.
      if (!comparison) return `Error in macro with args ${args.join(",")}`;
      return comparisonMacros[name]({ app, insight, comparison, options });
    },
    getInsightComparisonForUsage(insight, "headline")?.newValue,
    language,
  );
}
