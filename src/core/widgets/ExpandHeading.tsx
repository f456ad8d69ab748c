import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface ExpandHeadingProps {
  title: string;
  isOpen: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The heading of a section that a tap expands and collapses. */
export function ExpandHeading({ title, isOpen, onPress, style }: ExpandHeadingProps) {
  return (
    <Touchable aria-label={title} aria-expanded={isOpen} onPress={onPress} style={[styles.heading, style]}>
      <Text role="heading" variant="title" style={styles.title}>
        {title}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.textSoft} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  heading: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(3) },
  title: { flex: 1 },
});
