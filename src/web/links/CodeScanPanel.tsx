import { StyleSheet, View } from 'react-native';
import { BarcodeCamera } from '@/core/scanning/BarcodeCamera';
import { colors, radius, space } from '@/core/theme';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { tell } from '@/platform/feedback';

interface CodeScanPanelProps {
  canFlip?: boolean;
  /** Returning false ignores the code. */
  onCode?: (code: string, isTyped: boolean) => unknown;
  /** The last code typed before the panel opened. */
  lastEntry?: string;
  /** Adds a back arrow, for hosts without a header. */
  onBack?: () => void;
}

/** The camera of the link screens. It shows each code in an alert. */
export function CodeScanPanel({ canFlip = false, onCode, lastEntry = '', onBack }: CodeScanPanelProps) {
  const take = (code: string, isTyped: boolean): undefined => {
    if (onCode?.(code, isTyped) !== false) tell(code);
  };

  return (
    <BarcodeCamera onlyLooksUp onCode={take} lastEntry={lastEntry} switches={canFlip ? ['torch', 'flip'] : ['torch']}>
      <View style={styles.label}>
        <Icon name="list" size={20} />
        <Text variant="caption">Items List</Text>
      </View>
      {onBack && <FloatingButton side="left" icon="arrow-back" label="Back" onPress={onBack} />}
    </BarcodeCamera>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    right: 0,
    bottom: space(3),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    padding: space(3),
    borderTopLeftRadius: radius.control,
    borderBottomLeftRadius: radius.control,
    backgroundColor: colors.card,
  },
});
