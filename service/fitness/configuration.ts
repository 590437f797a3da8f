/*
 * Tells clients where to find each service, by putting the origin of the request before a table of
 * paths. The same table therefore works under whatever address the server is reached.
 */
import { json } from "../server/answers";
import type { Routes } from "../server/routes";

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const KEPT_FOR = 86_400_000;
const API = "/service/webapi/v2";

/**
 * The names in braces are sent as they stand, since nothing here fills them in.
 */
const ADDRESSES = {
  "service:auth_user": `${API}/auth/login`,
  "service:logout": `${API}/auth/logout`,
  "service:user_self": `${API}/user/self`,
  "service:user_create": `${API}/user/create`,
  "service:start_password_reset": `${API}/user/reset`,
  "service:activity_index": `${API}/activity`,
  "service:upload": `${API}/upload`,
  "service:device": `${API}/device`,
  "service:goal_index": `${API}/goal`,
  "service:trails": `${API}/trails`,
  "service:training": `${API}/training`,
  "service:anon_file_upload": `${API}/feedback/`,
  "webapp:progress_page": "/app/progress?a={ACTIVITY_TYPE}&g={GOAL_TYPE}&p={PERIOD}&l={LOCALE}",
  "mobile:chinese_coord_translation_url": "/coordinates?key=sample",
};

/** The addresses of all services. Clients keep them until they expire. */
export const configurationRoutes: Routes = {
  "GET /service/config/config.json": ({ origin }) => {
    const addresses = Object.entries(ADDRESSES).map(([name, path]) => [name, origin + path]);
    // HTTP expects this date as text in GMT, which toUTCString gives.
    return json(Object.fromEntries(addresses), { Expires: new Date(Date.now() + KEPT_FOR).toUTCString() });
  },
};
