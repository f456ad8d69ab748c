import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { post } from '@/core/backend/legacy/requests';
import { rowsUnder } from '@/core/backend/legacy/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import type { ScreenName, ScreenProps } from '@/core/navigation/navigation';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';

type Alert = { guid_id: string; name: string; code: string };

const request = {
  master_type: 2,
  voucher_type: QOVStringConsts.bpm_alerts,
  voucher_status: 1,
  search_text: '',
  page_number: 1,
  page_limit: 25,
};

/** The company's alerts in a row; each opens what it is about. */
export function AlertsStrip({ navigation }: { navigation: Pick<ScreenProps<ScreenName>['navigation'], 'navigate'> }) {
  const [alerts, setAlerts] = useState<Alert[]>([]);
  const window = useWindowDimensions();

  useEffect(() => {
    post('voucher_list_data', request)
      .then(rowsUnder<Alert>())
      .then((page) => 'rows' in page && setAlerts(page.rows));
  }, []);

  if (alerts.length === 0) return <View style={styles.band} />;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.boxes}
    >
      {alerts.map(({ guid_id, name, code }) => (
        <Pressable
          key={guid_id}
          role="button"
          onPress={() => navigation.navigate('BPMAlertList', { guid_id })}
          style={({ pressed }) => [
            styles.box,
            { width: window.width / 2.2, height: window.height / 7.6 },
            pressed && styles.pressed,
          ]}
        >
          <Icon name="sunny" size={22} color={colors.accent} />
          <Text style={styles.name} numberOfLines={2} maxFontSizeMultiplier={1.2}>
            {name}
          </Text>
          <Text style={styles.code} numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {code}
          </Text>
        </Pressable>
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
  pressed: { opacity: 0.7 },
  name: { color: colors.text, fontSize: FontSize.m, fontWeight: '500' },
  code: { color: colors.text, fontSize: FontSize.s, opacity: 0.5 },
});
