/** Of the window, like a phone's. */
export const WIDTH = 390;
const PATIENCE = 60_000;

export const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

export async function retry<T>(work: () => Promise<T>): Promise<T> {
  for (const start = Date.now(); ; await pause(200))
    try {
      return await work();
    } catch (error) {
      if (Date.now() - start > PATIENCE) throw error;
    }
}

export type Place = { x: number; y: number; width: number };

/** Runs on the page. A press at the element's centre must reach it, not what lies over it. */
export function comeToLight(element: Element) {
  element.scrollIntoView({ block: "nearest", inline: "nearest" });
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

type Found = {
  isSeen(): Promise<boolean>;
  place(): Promise<Place | null>;
  comeToLight(): Promise<boolean>;
  click(): Promise<unknown>;
};

/**
 * Finds the first element that is seen, and presses one that stands still. Screens slide in from the side, and
 * those below have elements of the same name: so each try looks for the element anew.
 */
export function steadily<One extends Found>(findAll: (element: string) => Promise<One[]>) {
  const find = (element: string) =>
    retry(async () => {
      for (const found of await findAll(element)) if (await found.isSeen()) return found;
      throw new Error(`${element} is not there.`);
    });

  const press = (element: string) =>
    retry(async () => {
      const found = await find(element);
      const [before, , after] = [await found.place(), await pause(200), await found.place()];
      if (!after || after.x + after.width > WIDTH || JSON.stringify(before) !== JSON.stringify(after))
        throw new Error(`${element} is still on its way.`);
      if (!(await found.comeToLight())) throw new Error(`${element} lies below another one.`);
      await found.click();
    });

  return { find, press };
}
