import { type ReactNode, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { go } from '@/core/navigation/navigation';
import { colors, shadow, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { TopMenuEntry } from '../menu';

const stripHeight = 100;
const pictureSize = 58;

/** Scrolls its children under the category strip, which slides away on the way down and returns on the way up. */
export function UnderTopMenu({ menu, children }: { menu: TopMenuEntry[]; children: ReactNode }) {
  const [{ onScroll, translateY }] = useState(followScroll);
  const hasStrip = menu.length > 0;

  return (
    <View style={styles.frame}>
      {hasStrip ? (
        <Animated.View style={[styles.strip, { transform: [{ translateY }] }]}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.categories}>
            {menu.map((entry, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id
              <Category key={index} entry={entry} />
            ))}
          </ScrollView>
        </Animated.View>
      ) : null}
      <Animated.ScrollView onScroll={onScroll} scrollEventThrottle={16} showsVerticalScrollIndicator={false}>
        <View style={[styles.rows, hasStrip && styles.belowStrip]}>{children}</View>
      </Animated.ScrollView>
    </View>
  );
}

function followScroll() {
  const y = new Animated.Value(0);
  return {
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y } } }], { useNativeDriver: Platform.OS !== 'web' }),
    translateY: Animated.multiply(Animated.diffClamp(y, 0, stripHeight), -1),
  };
}

function Category({ entry }: { entry: TopMenuEntry }) {
  return (
    <Touchable onPress={() => go('EcomCategoryTree', { reference: entry })} style={styles.category}>
      {entry.widget_icon_app ? (
        <Picture uri={entry.widget_icon_app} style={styles.circle} />
      ) : (
        <View style={[styles.circle, styles.blank]}>
          <Icon name="person-outline" size={26} color={colors.brand} />
        </View>
      )}
      <Text variant="caption" strong numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {entry.menu_widget_title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: stripHeight,
    backgroundColor: colors.card,
    ...shadow,
  },
  categories: { flexGrow: 1, paddingHorizontal: space(1) },
  category: {
    flexGrow: 1,
    minWidth: pictureSize + space(3),
    maxWidth: 2 * pictureSize,
    paddingHorizontal: space(1),
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
  },
  circle: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
  blank: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brandSoft },
  rows: { gap: space(5), paddingVertical: space(4) },
  belowStrip: { marginTop: stripHeight },
});
