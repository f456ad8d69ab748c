import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { settings } from '@/settings';
import { widthToDp } from '../screenSize';
import type { CardType } from './botMessages';

type Cover = { icon: string; picture: string; periods: string[] };

const covers: Record<CardType, Cover> = {
  pdf: { icon: 'document-text', picture: settings.chat.pdfPicture, periods: [] },
  // Every period opens the same chart.
  chart: { icon: 'bar-chart', picture: settings.chat.chartPicture, periods: ['Today', 'Week', 'Month', 'Qartr'] },
};

/** The card in the bubble of a document or a chart. */
export function BotCard({ type, title, onOpen }: { type: CardType; title: string; onOpen: () => void }) {
  const cover = covers[type];
  return (
    <View style={styles.whole}>
      <Touchable aria-label={title} onPress={onOpen} style={styles.card}>
        <View style={styles.cover}>
          {cover.picture ? (
            <Picture uri={cover.picture} fit="contain" style={styles.picture} />
          ) : (
            <Icon name={cover.icon} size={48} color={colors.brand} />
          )}
        </View>
        <Text variant="title" tone="onBrand" numberOfLines={1} style={styles.band}>
          {title}
        </Text>
      </Touchable>
      <View style={styles.periods}>
        {cover.periods.map((period) => (
          <Touchable key={period} onPress={onOpen} style={styles.period}>
            <Text variant="caption" strong numberOfLines={1} maxFontSizeMultiplier={1.2} center style={styles.outline}>
              {period}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { width: widthToDp(60), maxWidth: '100%', marginTop: space(1) },
  card: { overflow: 'hidden', borderRadius: radius.control },
  cover: { height: 96, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brandSoft },
  picture: { width: '50%', height: 72, backgroundColor: 'transparent' },
  band: { paddingHorizontal: space(3), paddingVertical: space(2), backgroundColor: colors.dark },
  periods: { flexDirection: 'row', gap: space(1) },
  period: { flex: 1, minHeight: touch.min, justifyContent: 'center' },
  outline: { paddingVertical: 6, borderWidth: 1, borderColor: colors.border, borderRadius: radius.control },
});
