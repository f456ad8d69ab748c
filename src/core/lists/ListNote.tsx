import { StyleSheet } from 'react-native';
import { space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

/** A line above the rows or figures, about what they cover. */
export const ListNote = ({ text }: { text: string }) => (
  <Text tone="soft" style={styles.note}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ note: { paddingHorizontal: space(4) } });
