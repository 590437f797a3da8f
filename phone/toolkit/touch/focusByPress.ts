/**
 * A press inside a focused element takes the focus away from it. The toolkit would take that for the end of
 * the press, and of a drag.
 */
function ignoreWayInwards(event: FocusEvent) {
  const { target, relatedTarget } = event;
  if (target instanceof Node && relatedTarget instanceof Node && target.contains(relatedTarget))
    event.stopPropagation();
}

window.addEventListener("blur", ignoreWayInwards, true);
