import "#phone/start";
import { main } from "./main";

main();
