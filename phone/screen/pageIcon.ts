import { splashScreen } from "./splash";

/** Names the page's icon and its manifest, which wait in a template. */
export async function showPageIcon() {
  const later = document.querySelector<HTMLTemplateElement>("template#later");
  await splashScreen.gone();
  if (later) document.querySelector("link[rel=icon]")?.replaceWith(later.content);
}
