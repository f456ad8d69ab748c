import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors, space } from '@/core/theme';
import { Message } from '@/core/widgets/Message';

interface LoadingOrErrorProps {
  /** Why there is none; '' while it is on its way. */
  message: string;
  onRetry: () => void;
}

/** Stands where an answer will: `answer ? <Figures {...answer} /> : <LoadingOrError message={message} onRetry={load} />`. */
export function LoadingOrError({ message, onRetry }: LoadingOrErrorProps) {
  return message ? (
    <Message icon="cloud-offline-outline" text={message} action={{ label: 'Try again', onPress: onRetry }} />
  ) : (
    <ActivityIndicator style={styles.waiting} size="large" color={colors.brand} aria-label="Loading" />
  );
}

const styles = StyleSheet.create({ waiting: { flexGrow: 1, padding: space(6) } });
