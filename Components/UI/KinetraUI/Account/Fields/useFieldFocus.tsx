/*
 * Coordinates the focus of a form whose fields are typed or chosen. Fields report their layout,
 * and focusing one uses it to scroll the field clear of the keyboard or wheel. A choice then opens
 * as a dialog or, on iOS, as the returned panel; its answer moves the focus on or clears it.
 */
import { Theme } from "@ui/Theme/Theme";
import { useRef, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { getPlatform } from "#phone/platform";
import type { ForcedOffset } from "../FormScrollView";
import type { ChoiceState } from "./ChoiceField";
import { type Choice, ChooserPanel, type ChooserTexts, chooseInDialog } from "./chooser";

const HEADER_HEIGHT = 56;
/** Height that is kept free below the form for the keyboard or a wheel. */
export const CHOOSER_HEIGHT = 280;

/**
 * A field without an entry only gets focus and scrolling.
 */
type Choices<Field extends string> = { [Name in Field]?: Choice<Field> };

/** Remembers which field has the focus, scrolls to it and opens its choice. */
export function useFieldFocus<Field extends string>(choices: Choices<Field>, texts: ChooserTexts) {
  const [focused, setFocused] = useState<Field | null>(null);
  const [forcedOffset, setForcedOffset] = useState<ForcedOffset>(null);
  // A ref, since new measurements need no render.
  const bottoms = useRef<{ [Name in Field]?: number }>({});
  const isIos = getPlatform() === "ios";

  function focus(field: Field | null) {
    setFocused(field);
    if (!field) return;
    // On a screen 800 high, 800 - 56 - 280 leaves 464 visible: a bottom at 600 scrolls to 136, one
    // at 400 stays put.
    const offset = (bottoms.current[field] ?? 0) - (Theme.screenHeight() - HEADER_HEIGHT - CHOOSER_HEIGHT);
    if (offset > 0) setForcedOffset({ y: offset });
    const choice = choices[field];
    if (choice && !isIos) void chooseInDialog(choice, texts).then((isChosen) => leave(choice, isChosen));
  }

  const leave = (choice: Choice<Field>, isChosen: boolean) => focus((isChosen && choice.next) || null);

  const keepBottom =
    (...fields: Field[]) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // Several fields can share one measured row.
      for (const field of fields) bottoms.current[field] = layout.y + layout.height;
    };

  const open = focused && choices[focused];
  return {
    focused,
    focus,
    // Clears only its own focus, so a late blur cannot undo the focus of the next field.
    blur: (field: Field) => setFocused((current) => (current === field ? null : current)),
    forcedOffset,
    scrollToTop: () => setForcedOffset({ y: 0 }),
    keepBottom,
    choice: (field: Field): ChoiceState => ({
      focus: focused === field,
      onPress: () => focus(field),
      onLayout: keepBottom(field),
    }),
    panel: open && isIos && (
      <ChooserPanel key={focused} {...texts} choice={open} onClose={(isChosen) => leave(open, isChosen)} />
    ),
  };
}
