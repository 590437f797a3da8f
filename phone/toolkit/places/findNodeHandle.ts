type Fiber = { stateNode: unknown; child: Fiber | null };
type Mounted = { _reactInternals?: Fiber; getScrollableNode?(): Element };

/** The element of a view. For a component, it is the first element that it has drawn. */
export function findNodeHandle(view: Element | Mounted | null | undefined): Element | null {
  if (!view || view instanceof Element) return view ?? null;
  let fiber = view._reactInternals ?? null;
  while (fiber && !(fiber.stateNode instanceof Element)) fiber = fiber.child;
  return (fiber?.stateNode as Element) ?? view.getScrollableNode?.() ?? null;
}
