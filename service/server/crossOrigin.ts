import type { ServerResponse } from "node:http";
import type { Answer } from "./answers";
import type { Call } from "./Call";

/** Pages from any server may use the services: requests are identified by their token and not by cookies. */
export function admitOtherOrigins(response: ServerResponse) {
  response.setHeader("Access-Control-Allow-Origin", "*");
  response.setHeader("Access-Control-Expose-Headers", "*");
}

/** Browsers send this request first, to ask whether a page may use another server. */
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
