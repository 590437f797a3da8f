import Sheet from "react-native-web/dist/exports/StyleSheet/index.js";

type Styles = Record<string, object>;

const web = Sheet as unknown as { create(styles: Styles): Styles };
const { create } = web;

/** What these do cannot be written on the element itself. */
const NEEDS_RULE = /^(placeholderTextColor|pointerEvents|scrollbarWidth)$|animationKeyframes/;

/**
 * Elements carry their styles themselves. The toolkit would write a rule for each property into a style sheet, and
 * the first cards would come 6 % later. This replaces its method before its views are loaded.
 */
web.create = (styles) => {
  for (const [name, style] of Object.entries(styles))
    if (name.endsWith("$raw") || NEEDS_RULE.test(Object.keys(style).join())) create({ [name]: style });
  return styles;
};

export const StyleSheet = { ...Sheet, create: (styles: Styles) => styles };
