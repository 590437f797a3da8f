/** Phones of this maker zoom into a field with small letters. They heed the limit only there: two fingers still zoom. */
export function stayUnzoomed() {
  const isAppleTouchScreen = navigator.vendor.startsWith("Apple") && navigator.maxTouchPoints > 0;
  const viewport = document.querySelector<HTMLMetaElement>("meta[name=viewport]");
  if (isAppleTouchScreen && viewport) viewport.content += ", maximum-scale=1";
}
