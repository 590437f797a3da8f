/**
 * On iPhones the browser zooms in when a field with small letters gets the focus. This prevents it; the user
 * can still zoom with two fingers.
 */
export function stayUnzoomed() {
  const isAppleTouchScreen = navigator.vendor.startsWith("Apple") && navigator.maxTouchPoints > 0;
  const viewport = document.querySelector<HTMLMetaElement>("meta[name=viewport]");
  if (isAppleTouchScreen && viewport) viewport.content += ", maximum-scale=1";
}
