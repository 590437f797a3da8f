import { Component } from "react";
import type { StaticMapHandle, StaticMapProps } from "./MapSnapshotProps";

/** Stands in for the route map, which is still to be built: every request is answered without a picture. */
export class UnfinishedStaticMap extends Component<StaticMapProps> implements StaticMapHandle {
  override componentDidMount() {
    this.props.onMapReady();
  }

  getRef() {
    return null;
  }

  override render() {
    return null;
  }
}
