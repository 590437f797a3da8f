import type { ServerResponse } from "node:http";
import type { Answer } from "./answers";
import type { Call } from "./Call";

/** Pages of any server may use the services: the token in each request tells who asks, and no cookie does. */
export function admitOtherOrigins(response: ServerResponse) {
  response.setHeader("Access-Control-Allow-Origin", "*");
  response.setHeader("Access-Control-Expose-Headers", "*");
}

/** Browsers ask with this method before they send a request to another origin. */
export const isPreflight = ({ method, headers }: Call) =>
  method === "OPTIONS" && headers["access-control-request-method"] !== undefined;

export const preflightAnswer = ({ headers }: Call): Answer => ({
  status: 204,
  headers: {
    "Access-Control-Allow-Methods": "GET, POST, PUT, DELETE",
    "Access-Control-Allow-Headers": headers["access-control-request-headers"] ?? "",
    "Access-Control-Max-Age": 600,
  },
});
