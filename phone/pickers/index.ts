export { chooseRadioByKey } from "./chooseByKey";
export { DateWheel } from "./DateWheel";
export { pickDate } from "./pickDate";
export { pickFromList } from "./pickFromList";
export { Wheel } from "./Wheel";
