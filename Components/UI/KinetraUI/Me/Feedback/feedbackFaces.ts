/*
 * Draws the two faces of the feedback screens once, at import, by placing a bear's head on a grey
 * disc.
 */
import { bearHead, moods } from "@ui/Pictures/bear";
import { drawing } from "@ui/Pictures/drawing";
import { at } from "@ui/Pictures/pieces";

const face = (mood: string) =>
  drawing(`<circle r="47" fill="#f1f1f2" stroke="none"/>${at(0, 3, bearHead(mood))}`, {
    width: 96,
    height: 96,
  });

export const ic_feedbackguy_smile = face(moods.glad);
export const ic_feedbackguy_error = face(moods.worried);
