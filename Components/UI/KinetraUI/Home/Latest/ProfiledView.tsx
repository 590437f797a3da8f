/*
 * A wrapper around a plain View that reports performance tags once, on mounting, and only if
 * NativeApp.USE_TEST_IDS is set. Tags that change later are not reported.
 */
import { NativeApp, PerfLog } from "@framework";
import { Component } from "react";
import { View, type ViewProps } from "react-native";

export type PerformanceMarks = {
  startRecordDurationTags?: string[];
  stopRecordDurationTags?: string[];
  captureRuntimeInfoTags?: string[];
};

/** Test builds measure when it has been drawn. */
export class ProfiledView extends Component<ViewProps & PerformanceMarks> {
  override componentDidMount() {
    if (!NativeApp.USE_TEST_IDS) return;
    const { startRecordDurationTags, stopRecordDurationTags, captureRuntimeInfoTags } = this.props;
    // Stops come before starts, so a tag in both lists ends its old measurement before the new one
    // begins.
    stopRecordDurationTags?.forEach(PerfLog.stopRecordDuration);
    startRecordDurationTags?.forEach(PerfLog.startRecordDuration);
    captureRuntimeInfoTags?.forEach(PerfLog.captureRuntimeInfo);
  }

  override render() {
    const { startRecordDurationTags, stopRecordDurationTags, captureRuntimeInfoTags, ...view } = this.props;
    return <View {...view} />;
  }
}
