/** For parts of the page that lie outside the app. */
export function addElement<Name extends keyof HTMLElementTagNameMap>(parent: Element, name: Name, text = "") {
  const element = document.createElement(name);
  element.textContent = text;
  parent.append(element);
  return element;
}
