/*
 * Turns the raw SVG of a watch into a green icon.
 */
import { icon } from "@framework";
import watch from "@phosphor-icons/core/regular/watch.svg?raw";

export const addDeviceIcon = icon(watch, "#079e5f");
