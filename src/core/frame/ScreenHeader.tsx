import { StyleSheet, View } from 'react-native';
import { touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { BackButton, type BackProps, renderSlot, type Slot, TopBar } from './TopBar';

interface ScreenHeaderProps extends BackProps {
  title: string;
  /** A smaller line under the title. */
  caption?: string;
  /** Replaces the back button. */
  left?: Slot;
  right?: Slot;
}

/** A long title of this form is truncated in the middle, so that its count stays visible. */
const endsInCount = /\(\d+\)$/;

export function ScreenHeader({ title, caption, left, right, ...back }: ScreenHeaderProps) {
  return (
    <TopBar>
      <View style={styles.left}>{left ? renderSlot(left) : <BackButton {...back} />}</View>
      <View style={styles.middle}>
        <Text
          role="heading"
          variant="heading"
          tone="onBrand"
          numberOfLines={1}
          ellipsizeMode={endsInCount.test(title) ? 'middle' : 'tail'}
          maxFontSizeMultiplier={1.3}
        >
          {title}
        </Text>
        {caption ? (
          <Text variant="caption" tone="onBrandSoft" numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {caption}
          </Text>
        ) : null}
      </View>
      {right ? <View style={styles.right}>{renderSlot(right)}</View> : null}
    </TopBar>
  );
}

const styles = StyleSheet.create({
  left: { width: '12%', minWidth: touch.min, alignItems: 'center' },
  middle: { width: '70%', flexShrink: 1, justifyContent: 'center' },
  right: {
    minWidth: '18%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingRight: 15,
  },
});
