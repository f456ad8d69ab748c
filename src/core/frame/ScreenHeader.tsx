import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, touch } from '@/core/theme';
import { BackButton, type BackProps, drawSlot, type Slot, TopBar } from './TopBar';

export interface ScreenHeaderProps extends BackProps {
  title: string;
  /** A smaller line under the title. */
  caption?: string;
  /** Stands in place of the back button. */
  left?: Slot;
  right?: Slot;
}

export function ScreenHeader({ title, caption, left, right, ...back }: ScreenHeaderProps) {
  return (
    <TopBar>
      <View style={styles.left}>{left ? drawSlot(left) : <BackButton {...back} />}</View>
      <View style={styles.middle}>
        {/* A long one is cut in its middle: many end in a count. */}
        <Text role="heading" style={styles.title} numberOfLines={1} ellipsizeMode="middle" maxFontSizeMultiplier={1.3}>
          {title}
        </Text>
        {caption ? (
          <Text style={styles.caption} numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {caption}
          </Text>
        ) : null}
      </View>
      {right ? <View style={styles.right}>{drawSlot(right)}</View> : null}
    </TopBar>
  );
}

const styles = StyleSheet.create({
  left: { width: '12%', minWidth: touch.min, alignItems: 'center' },
  middle: { width: '70%', flexShrink: 1, justifyContent: 'center' },
  title: { color: colors.onBrand, fontSize: FontSize.headerText, fontWeight: '500' },
  caption: { color: colors.onBrand, fontSize: FontSize.xs },
  right: {
    minWidth: '18%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingRight: 15,
  },
});
