import { Component, type ReactNode } from 'react';

interface FailsafeProps {
  /** Another value here, such as edited settings, is reason to try again at once. */
  retryOn: unknown;
  children: ReactNode;
}

const firstRetryMs = 2000;
const longestRetryMs = 60_000;

/**
 * A view that fails disappears alone: the rest of the stream's overlay stays, and no viewer sees an error. It
 * is tried again after a while, since what it stumbled over may have passed by.
 */
export class Failsafe extends Component<FailsafeProps, { failed: boolean }> {
  override state = { failed: false };
  private waitMs = firstRetryMs;
  private failedAt = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch() {
    const now = performance.now();
    // A view that has run well since starts over with a short wait.
    if (now - this.failedAt > 2 * longestRetryMs) this.waitMs = firstRetryMs;
    this.failedAt = now;
    this.timer = setTimeout(this.retry, this.waitMs);
    this.waitMs = Math.min(longestRetryMs, this.waitMs * 2);
  }

  override componentDidUpdate(previous: FailsafeProps, { failed }: { failed: boolean }) {
    // What has only now failed with the new value would do so again.
    if (failed && previous.retryOn !== this.props.retryOn) this.retry();
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  private retry = () => {
    clearTimeout(this.timer);
    this.setState({ failed: false });
  };

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
