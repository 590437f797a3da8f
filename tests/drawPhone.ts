/** Adds the phone to a page for developers, with the settings of the app's own page, and starts it. */
export async function drawPhone() {
  const page = new DOMParser().parseFromString(await (await fetch("/")).text(), "text/html");
  document.head.append(page.querySelector("style")!, page.getElementById("settings")!);
  document.body.replaceChildren(page.getElementById("phone")!);
  const { isReady } = await import("#phone/start");
  await isReady;
}
