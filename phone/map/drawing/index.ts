export { MapView } from "./MapView";
export { Marker } from "./Marker";
export { Polyline } from "./Polyline";
