import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { QOVStringConsts } from '@/core/constants/enums';
import type { ScreenName, ScreenProps } from '@/core/navigation/navigation';
import { colors, radius, shadow, space } from '@/core/theme';
import * as s from '@/core/values/shape';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

const request = {
  master_type: 2,
  voucher_type: QOVStringConsts.bpm_alerts,
  voucher_status: 1,
  search_text: '',
  page_number: 1,
  page_limit: 25,
};

const loadAlerts = () =>
  post('voucher_list_data', request, listUnder('Data', { guid_id: s.text, name: s.text, code: s.text }));

/** The company's alerts in a row; each opens what it is about. */
export function AlertsStrip({ navigation }: { navigation: Pick<ScreenProps<ScreenName>['navigation'], 'navigate'> }) {
  const { data: alerts = [] } = useRequest(loadAlerts);
  const window = useWindowDimensions();

  if (alerts.length === 0) return <View style={styles.band} />;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.boxes}
    >
      {alerts.map(({ guid_id, name, code }) => (
        <Touchable
          key={guid_id}
          onPress={() => navigation.navigate('BPMAlertList', { guid_id })}
          style={[styles.box, { width: window.width / 2.2, height: window.height / 7.6 }]}
        >
          <Icon name="sunny" size={22} color={colors.accent} />
          <Text strong numberOfLines={2} maxFontSizeMultiplier={1.2}>
            {name}
          </Text>
          <Text variant="caption" tone="soft" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {code}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { height: 5, backgroundColor: colors.line },
  strip: { flexGrow: 0 },
  boxes: { gap: space(3), paddingHorizontal: space(4), paddingVertical: space(2) },
  box: {
    justifyContent: 'center',
    gap: space(1),
    padding: space(3),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
});
