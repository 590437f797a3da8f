/*
 * Drives the app in a browser against a service in the test's own process, so what the screen
 * shows can be compared directly with service.accounts. Each test begins with a new service and an
 * empty profile. A restart closes the browser and assigns a new one with the same profile to
 * phone, because filesHolding and the clean-up read that variable. Pages end with their browser
 * and must be opened again after it.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { type RunningService, startService } from "@service";
import { isTracking } from "@service/account";
import axe, { type AxeResults } from "axe-core";
import type { Page } from "playwright-core";
import { afterEach, beforeEach, expect, test } from "vitest";
import { troublesIn } from "../accessibility";
import { startPhone } from "./phone";

const PASSWORD = "kinetra2024";
/** Until then, a tap that opens a screen counts as the second half of a double tap. In milliseconds. */
const SECOND_TAP = 1100;
const ADDRESS = "/?permissions=granted&language=en-GB";

let service: RunningService;
let phone: Awaited<ReturnType<typeof startPhone>>;

/** Sample activities end three days ago, so newer ones must come from the watch. */
const now = new Date(Date.now() - 3 * 86_400_000);

beforeEach(async () => {
  service = await startService({ port: 0, now, settings: { faults: [], password: PASSWORD } });
  phone = await startPhone();
});

afterEach(async () => {
  await phone.remove();
  await service.close();
});

const signInButton = (page: Page) => page.getByRole("button", { name: "Sign In" });
/**
 * Activities without a distance are still found if they show a heart rate.
 */
const activityLine = (page: Page) => page.getByRole("button", { name: / (km|bpm)/ });
const openTab = (page: Page, name: string) => page.getByRole("tab", { name }).click();

/**
 * Gives undefined until an activity newer than the samples has reached any account, so callers
 * poll it. Entries that are still being tracked do not count.
 */
const recorded = () =>
  service.accounts
    .flatMap(({ activities }) => activities)
    .find((one) => !isTracking(one) && Date.parse(one.start_datetime) > now.getTime());

/**
 * Finds the activity by its start: a time, or "… ago" if it is recent. Around midnight it can belong to
 * another day.
 */
async function findNewActivity(page: Page) {
  await openTab(page, "Activities");
  // The watch's activity must reach the service first, which may take up to a minute. Only then is
  // there a start time to look for.
  await expect.poll(recorded, { timeout: 60_000 }).toBeDefined();
  // Local time as the screen shows it: "14:05:09 GMT+0200" becomes "14:05".
  const start = new Date(recorded()!.start_datetime).toTimeString().slice(0, 5);
  // The filter comes after first(), so the top line itself must match. A match further down the
  // list is not enough.
  await activityLine(page)
    .first()
    .filter({ hasText: new RegExp(`${start}|ago`) })
    .waitFor();
}

/** Layers that wait for something to show cover the screen. The contrast of what lies below is not measured. */
const EMPTY_LAYERS = "#root div:not([style]):empty { visibility: hidden }";

/** What is still fading in is too pale. */
async function expectForEverybody(page: Page) {
  await page.addStyleTag({ content: EMPTY_LAYERS });
  // Defines axe as a global of the page, which the evaluation below calls by name.
  await page.evaluate(axe.source);
  await expect
    .poll(async () => {
      const results = await page.evaluate<AxeResults>("axe.run()");
      // Axe does not report a contrast it could not determine as a violation, so a covered page
      // would seem to have no troubles. The text returned in that case never equals the empty
      // list, and the poll goes on.
      const isContrastMeasured = results.passes.some(({ id }) => id === "color-contrast");
      return isContrastMeasured ? troublesIn(results) : "No contrast could be measured.";
    })
    .toEqual([]);
}

/**
 * Returns right after the click. Callers wait for what should follow, be it the tabs, an alert or
 * another page.
 */
async function signIn(page: Page, email: string, password = PASSWORD) {
  await page.getByRole("textbox", { name: "Email" }).fill(email);
  await page.getByRole("textbox", { name: "Password" }).fill(password);
  await signInButton(page).click();
}

async function signOut(page: Page) {
  await openTab(page, "Manage");
  // A path through the screens, where each button leads to the next. The last one only opens the
  // question that is answered below.
  for (const name of ["Edit profile", "ACCOUNT", "Sign out"]) {
    await page.getByRole("button", { name }).click();
    await page.waitForTimeout(SECOND_TAP);
  }
  await page.getByRole("alertdialog").getByRole("button", { name: "Sign out" }).click();
  await signInButton(page).waitFor();
}

/** Files in the browser's profile that contain one of the texts. */
function filesHolding(...texts: string[]) {
  // Both callers close the browser before the search, so nothing is being written meanwhile. A
  // folder that does not exist makes readdirSync throw.
  const files = ["File System", "IndexedDB", "Local Storage"]
    .map((name) => join(phone.profile, "Default", name))
    .flatMap((folder) => readdirSync(folder, { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile());
  // A search through almost no files would find nothing and prove nothing, so at least three must
  // be there.
  expect(files.length).toBeGreaterThan(2);
  return files
    .map((file) => join(file.parentPath, file.name))
    .filter((file) => texts.some((text) => readFileSync(file).includes(text)));
}

const failureOf = async (page: Page, email: string, password?: string) => {
  await signIn(page, email, password);
  const alert = page.getByRole("alert");
  await alert.waitFor();
  return alert.innerText();
};

test("each failed sign-in has its own words, and an incomplete profile is completed first", async () => {
  const page = await phone.open(service.url + ADDRESS);
  await signInButton(page).waitFor();
  await expectForEverybody(page);
  const failures = [
    await failureOf(page, "runner@example.com", "wrong-password"),
    await failureOf(page, "merged@example.com"),
  ];
  // This phone is a global inside the page, not the variable that holds the browser.
  await page.evaluate("phone.set({ network: false })");
  failures.push(await failureOf(page, "runner@example.com"));
  // A set drops equal texts: if two of the three failures shared their words, its size would be 2.
  expect(new Set(failures).size).toBe(3);

  await page.evaluate("phone.set({ network: true })");
  await signIn(page, "no-height@example.com");
  await page.getByText("One last step").waitFor();
  await expectForEverybody(page);
});

test("everybody can see, reach and hear what each tab shows", async () => {
  const page = await phone.open(service.url + ADDRESS);
  await signIn(page, "runner@example.com");
  await findNewActivity(page);
  for (const tab of ["Activities", "Trends", "Manage", "Latest", "Fitness Points"]) {
    await openTab(page, tab);
    await expectForEverybody(page);
  }
});

test("from the sign-in to the watch's new activity, without the services, to the next account", async () => {
  let page = await phone.open(service.url + ADDRESS);
  await signIn(page, "runner@example.com");
  await findNewActivity(page);

  // Closing keeps the profile, while remove would delete it. The next browser needs it to show the
  // activity without the services.
  await phone.close();
  service.control({ services: false });
  phone = await startPhone(phone.profile);
  page = await phone.open(service.url + ADDRESS);
  // The start time is read from the service's memory and not over the network, so this works while
  // the services are off.
  await findNewActivity(page);

  service.control({ services: true });
  await signOut(page);
  // The sign-out is complete once the sign-in button is back. Only then is the browser closed and
  // its profile searched for the email, an activity's name and part of an address.
  await phone.close();
  expect(filesHolding("runner@example.com", "Forest and lake", "/activity/")).toEqual([]);

  phone = await startPhone(phone.profile);
  page = await phone.open(service.url + ADDRESS);
  await signIn(page, "new@example.com");
  await openTab(page, "Activities");
  // Counting does not wait, and zero lines would also be true of the tab before. The selected tab
  // must be there first.
  await page.getByRole("tab", { name: "Activities", selected: true }).waitFor();
  expect(await activityLine(page).count()).toBe(0);
});

test("an activity's page serves everybody; its changes and its end reach the service and the list", async () => {
  const page = await phone.open(service.url + ADDRESS);
  // Several buttons can have the same name, and the one latest in the document is pressed. The
  // exact match keeps "Delete" from finding longer names.
  const press = (name: string) => page.getByRole("button", { name, exact: true }).last().click();
  const named = (name: string) => service.accounts[0].activities.find(({ labels }) => labels?.name === name);
  await signIn(page, "runner@example.com");
  await findNewActivity(page); // otherwise it would come while another one is read and pressed
  await page.getByRole("button", { name: "Filter" }).waitFor(); // until then the tab before is shown
  // Takes an activity with a distance. A line that shows only a heart rate is passed over.
  const line = activityLine(page).filter({ hasText: "km" }).first();
  // The first line of the text is the activity's name, which the label of the edit button repeats
  // below.
  const [name] = (await line.innerText()).split("\n");
  await line.click();
  for (const tab of ["STATS", "SPLITS", "SUMMARY"]) {
    await openTab(page, tab);
    await expectForEverybody(page);
  }

  await press(`Edit: ${name}`);
  await page.getByRole("textbox").fill("Along the sea");
  await page.keyboard.press("Enter");
  await expect.poll(() => named("Along the sea")).toBeDefined();

  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByText("DELETE").click();
  await press("Delete");
  // Waits for the list to return. Without it, the count below would be zero simply because no list
  // is shown.
  await activityLine(page).first().waitFor();
  await expect.poll(() => activityLine(page).filter({ hasText: "Along the sea" }).count()).toBe(0);
  await expect.poll(() => named("Along the sea")).toBeUndefined();
});

test("a workout's new level is there after a restart, and a trail goes to the watch", async () => {
  let page = await phone.open(service.url + ADDRESS);
  const [{ trails, workouts }] = service.accounts;
  // Starts from the Manage tab each time, so it works from any screen that shows the tabs. With
  // three rows it opens four screens, as Planning comes first, and checks the accessibility of
  // each.
  const open = async (...rows: string[]) => {
    await openTab(page, "Manage");
    for (const name of ["Planning", ...rows]) {
      await page.getByRole("button").filter({ hasText: name }).last().click();
      await page.waitForTimeout(SECOND_TAP);
      await expectForEverybody(page);
    }
  };
  await signIn(page, "runner@example.com");
  await open("Workouts", "Speed", "Long intervals");
  await page.getByRole("slider").fill("5");
  await page.getByText("Waiting to sync").waitFor();
  expect(workouts["502"].interval_pattern.user_difficulty).toBe(10);

  await phone.close();
  phone = await startPhone(phone.profile);
  page = await phone.open(service.url + ADDRESS);
  await open("Workouts", "Speed", "Long intervals");
  expect(await page.getByRole("slider").inputValue()).toBe("5");

  await page.reload();
  await open("Trails", "Forest and lake");
  await page.getByRole("switch").click();
  await expect.poll(() => Object.keys(trails.selected_trails)).toHaveLength(4);
});

test("a new user creates an account and is signed in, and the service holds what was typed", async () => {
  const page = await phone.open(service.url + ADDRESS);
  const form = page.getByRole("main").filter({ hasText: "REPEAT PASSWORD" }); // not the sign-in page below it
  const email = form.getByRole("textbox", { name: "Email" });
  const answer = (name: string, text: string) => form.getByRole("textbox", { name, exact: true }).fill(text);
  const create = form.getByRole("button", { name: "Create Account" });
  const ok = page.getByRole("button", { name: "Ok" });

  await page.getByRole("button", { name: "Create Account" }).click();
  await answer("PASSWORD", PASSWORD);
  await answer("REPEAT PASSWORD", PASSWORD);
  await page.getByRole("radio", { name: "Female" }).click();
  await answer("FIRST NAME", "Ida");
  await answer("LAST NAME", "Neumann");
  await page.getByRole("button", { name: "DATE OF BIRTH" }).click();
  // Accepts the date that the picker offers, which is the 1969-07-20 expected below.
  await ok.click();
  await page.getByRole("radio", { name: "Netherlands", exact: true }).click();
  await ok.click();
  for (const consent of [/usage data/, /Terms/]) await page.getByRole("checkbox", { name: consent }).click();

  // A registered email is refused first. The form must keep all other answers, because only the
  // email is filled in again.
  await email.fill("runner@example.com");
  await create.click();
  await page.getByText("already registered").waitFor();
  await ok.click();
  await email.fill("ida@example.com");
  // Two quick clicks must create one account. The expected list below has a single profile, so a
  // second account with this email would fail the test.
  await create.dblclick();

  await page.getByRole("slider").fill("4");
  await page.getByRole("button", { name: "Continue" }).click();
  await page.getByRole("button", { name: "Let's Go" }).click();
  await page.getByRole("tab", { name: "Manage" }).waitFor();
  const created = service.accounts.filter(({ profile }) => profile.email === "ida@example.com");
  await expect
    .poll(() => created.map(({ profile }) => profile))
    .toMatchObject([
      {
        first_name: "Ida",
        last_name: "Neumann",
        gender: "F",
        birthdate: "1969-07-20",
        country_code: "NL",
        user_metrics: { weight_kg: 65, height_metres: 1.65, activity_class: 70 },
        user_prefs: { weight: "kg", anonymous_upload_enabled: true, default: { distance: "km" } },
      },
    ]);
  await phone.close();
  // The password was typed into the form twice, and no file of the profile may contain it.
  expect(filesHolding(PASSWORD)).toEqual([]);
  // Leaves a running browser with this profile for the clean-up, which closes it and deletes the
  // folder.
  phone = await startPhone(phone.profile);
});

// The limit is two minutes because findNewActivity alone may wait one minute for the watch.
test("a new watch is found, paired with the PIN on its face, and brings its activity", {
  timeout: 120_000,
}, async () => {
  const page = await phone.open(service.url + ADDRESS);
  // Without the exact match, "Watch" would also find "Watch 3072".
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await signIn(page, "new@example.com");
  await openTab(page, "Manage");
  await page.getByText("Add a new device").click();
  await press("Watch");
  await press("Skip");
  await press("Watch 3072");
  const pin = page.getByRole("textbox", { name: "PIN" });
  await pin.waitFor();
  // The watch's face is drawn beside the app, so the PIN is read from there as a person would do
  // it.
  await pin.fill(
    await page.getByRole("complementary", { name: "Watch 3072" }).getByRole("status").innerText(),
  );
  await page.getByText("PAIRING SUCCESSFUL").waitFor();

  await page.getByRole("button", { name: /^Watch 3072.*Last sync: Just now/ }).waitFor();
  // Counting does not wait, so it comes after the paired watch has appeared in the list.
  expect(await page.getByText("Add a new device").count()).toBe(0);
  await findNewActivity(page);
  await openTab(page, "Manage");
  await page.getByRole("button", { name: /^Planning/ }).click();
  await page.getByRole("button", { name: /^Trails/ }).waitFor();
});
