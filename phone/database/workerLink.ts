/*
 * Turns a worker's messages into a function that returns a promise for each request. Numbers pair
 * the answers with their requests, while database events go to the callback.
 */
import type { Send } from "./client";
import type { DatabaseEvent } from "./events";
import { type Answer, ResultCode } from "./types";

export type WorkerMessage = DatabaseEvent | { id: number; answer: Answer };

export function linkWorker(worker: Worker, onEvent: (event: DatabaseEvent) => void): Send {
  const waiting = new Map<number, (answer: Answer) => void>();
  let broken: Answer | undefined;
  let lastId = 0;

  worker.onmessage = ({ data }: MessageEvent<WorkerMessage>) => {
    if ("event" in data) return onEvent(data);
    waiting.get(data.id)?.(data.answer);
    waiting.delete(data.id);
  };

  // An error of the worker settles what is waiting and is kept as the answer to later requests,
  // which would otherwise wait forever.
  worker.onerror = ({ message }) => {
    const reason = message || "The database could not be started.";
    const failed: Answer = { error: { message: reason, resultCode: ResultCode.error } };
    broken = failed;
    for (const settle of waiting.values()) settle(failed);
    waiting.clear();
    onEvent({ event: "failed", missing: "code" });
  };

  return (request) =>
    new Promise((resolve) => {
      if (broken) return resolve(broken);
      // Registered before the message is sent, under the number that the answer brings back.
      waiting.set(++lastId, resolve);
      worker.postMessage({ id: lastId, request });
    });
}
