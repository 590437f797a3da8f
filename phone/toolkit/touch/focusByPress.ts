/** A press takes the focus from what lies around the pressed view. The toolkit would end the press there, and the drag with it. */
function ignoreWayInwards(event: FocusEvent) {
  const { target, relatedTarget } = event;
  if (target instanceof Node && relatedTarget instanceof Node && target.contains(relatedTarget))
    event.stopPropagation();
}

window.addEventListener("blur", ignoreWayInwards, true);
