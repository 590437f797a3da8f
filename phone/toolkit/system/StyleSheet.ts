import { StyleSheet as Sheet } from "react-native-web";

type Styles = Record<string, object>;

/** Adds a style to the page when it is first used. Most views are not drawn while the app opens. */
function create(styles: Styles) {
  const sheet: Styles = {};
  for (const name of Object.keys(styles))
    Object.defineProperty(sheet, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = Sheet.create({ [name]: styles[name] })[name];
        Object.defineProperty(sheet, name, { value });
        return value;
      },
    });
  return sheet;
}

export const StyleSheet = { ...Sheet, create };
