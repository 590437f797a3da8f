import type { AppImpl } from "@framework";
import { Component, type ReactNode } from "react";
import { globalErrors } from "#phone/errors";
import { tellFailure } from "../tellFailedChange";

type Props = { app: AppImpl; children: ReactNode; onError?(): void };

/** Keeps an error of a view from closing all others. The view is drawn anew when the user has read of it. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    const { app, onError } = this.props;
    globalErrors.report(error);
    onError?.();
    tellFailure(app, "request_unknown_error", () => this.setState({ hasFailed: false }));
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
