/*
 * Works the mail composer as a user would, and checks what reaches the outbox. The phone's mail
 * account is shared state: the second test switches it off, and afterEach brings it back.
 */
import { afterEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { files } from "#phone/files";
import { phone } from "../controls";
import { composeMail, type Mail, outbox } from ".";

afterEach(() => phone.set({ mailAccount: true }));

const mail: Mail = {
  subject: "Error report",
  recipients: ["help@example.org"],
  body: "It stood still.",
  attachment: { path: "/documents/log.txt", type: "json", name: "consoleLog.txt" },
};

/**
 * Folds the error's message and the outcome into one string, so that a failure can be awaited like
 * a success.
 */
const compose = () =>
  new Promise<string>((resolve) =>
    composeMail(mail, (error, outcome) => resolve(error?.message ?? outcome!)),
  );

test("a mail is shown with its file, and sent as the user has finished it", async () => {
  await files.writeText("/documents/log.txt", "The watch is away.");
  const outcome = compose();
  await expect.element(page.getByLabelText("consoleLog.txt")).toHaveValue("The watch is away.");
  await page.getByLabelText("Message").fill("It runs again.");
  await page.getByRole("button", { name: "Send" }).click();
  expect(await outcome).toBe("sent");
  // The outbox is one list for the whole module, so this holds only while no earlier test here
  // sends a mail.
  expect(outbox).toEqual([{ ...mail, body: "It runs again." }]);
});

test("a phone without a mail account tells so", async () => {
  phone.set({ mailAccount: false });
  expect(await compose()).toContain("no mail account");
});
