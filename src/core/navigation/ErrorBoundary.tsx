import { Component, type ReactNode } from 'react';
import { log, logError } from '@/core/log';
import { Message } from '@/core/widgets/Message';

type Props = {
  /** Names the place in the log. */
  name: string;
  /** Wraps the message, for example in a header with a back button. */
  frame?: (message: ReactNode) => ReactNode;
  children: ReactNode;
};

/** Shows a message in place of children that threw while rendering. "Try again" mounts them afresh. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    logError(error, `Render error in ${this.props.name}:`);
    if (error instanceof Error) log(error.stack);
  }

  override render() {
    const { children, frame = (message) => message } = this.props;
    if (!this.state.hasFailed) return children;
    return frame(
      <Message
        icon="warning-outline"
        text="This screen could not be shown."
        hint="If it happens again, please tell your administrator."
        action={{ label: 'Try again', onPress: () => this.setState({ hasFailed: false }) }}
      />,
    );
  }
}
