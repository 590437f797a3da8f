/*
 * Leads each request to the control, the pages or a service route, and turns errors into answers.
 * Control requests and pages come before the check for reachability, so they work even while the
 * services are switched off. Faults apply to service routes alone.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { setTimeout as delay } from "node:timers/promises";
import { fitnessRoutes } from "../fitness";
import { outsideRoutes } from "../outside";
import type { Pages } from "../pages/built";
import type { Service } from "../Service";
import { type Answer, Refusal, send } from "./answers";
import { Call } from "./Call";
import type { Control } from "./control";
import { admitOtherOrigins, isPreflight, preflightAnswer } from "./crossOrigin";
import { type Faults, replacementFor } from "./faults";
import { createRouter } from "./routes";

type Parts = { service: Service; control: Control; faults: Faults; pages: Pages };

/** Sends half of the answer and then closes the connection. */
function breakOff(response: ServerResponse, { status, headers, body = "" }: Answer) {
  const content = Buffer.from(body);
  // Announces one byte more than the body has, so that the client can tell that the answer is
  // incomplete. The connection closes only after the first half is written.
  response.writeHead(status, { ...headers, "Content-Length": content.length + 1 });
  response.write(content.subarray(0, content.length / 2), () => response.destroy());
}

export function createHandler({ service, control, faults, pages }: Parts) {
  const findRoute = createRouter({ ...fitnessRoutes, ...outsideRoutes });

  async function respond(request: IncomingMessage, response: ServerResponse) {
    const call = new Call(service, request);
    if (call.url.pathname === "/control")
      return send(request, response, await control.answer(call, request.socket.remoteAddress));
    const preflight = isPreflight(call);
    const route = findRoute(call);
    // Routes have no OPTIONS method, so a preflight finds none and must be kept from the pages
    // here.
    if (!route && !preflight) return pages(call, request, response);
    if (!control.reachable) return response.destroy();
    admitOtherOrigins(response);
    if (!route) return send(request, response, preflightAnswer(call));

    // Taking a fault uses up one of its times, so preflights are answered before this.
    const fault = faults.take(call);
    if (fault?.delay) await delay(fault.delay);
    call.params = route.params;
    // A fault with just a delay or a cut has no replacement, so the real handler runs.
    const answer = (fault && replacementFor(fault)) ?? (await route.answer(call));
    if (fault?.effect === "cut") breakOff(response, answer);
    else await send(request, response, answer);
  }

  return (request: IncomingMessage, response: ServerResponse) =>
    respond(request, response).catch(async (error: unknown) => {
      if (response.destroyed) return;
      const known = error instanceof Refusal;
      if (!known) console.error(`${request.method} ${request.url}:`, error);
      // Once the headers are out, the status cannot change, and closing the connection is the only
      // way to show the failure.
      if (response.headersSent) response.destroy();
      else await send(request, response, known ? error.answer : { status: 500 });
    });
}
