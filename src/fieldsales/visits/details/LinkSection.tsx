import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { useSession } from '@/core/session/session';
import { space } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Text } from '@/core/widgets/Text';
import { linkRow } from './linkRows';
import type { VisitLinkSection } from './requests';

/** A visit's orders, its next visits, or its tasks of one kind. */
export function LinkSection({ section: { common_name, Data } }: { section: VisitLinkSection }) {
  const navigation = useNavigation();
  const currency = useSession((session) => session.CurrencySymbol);
  return (
    <View role="group" aria-label={common_name}>
      <Text role="heading" tone="soft" strong style={styles.name}>
        {common_name}
      </Text>
      {Data.map((item, index) => {
        const { title, date, lines, opens } = linkRow(common_name, item, currency);
        return (
          <RecordRow
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state
            key={index}
            wide
            title={title}
            time={date}
            lines={lines}
            // Pushed, because a next visit is this same screen again.
            onPress={() => navigation.dispatch(StackActions.push(opens.navigateTo, opens.params))}
          >
            {item.status_name ? (
              <View style={styles.status}>
                <Badge text={item.status_name} tone={item.status_id === 1 ? 'warning' : 'brand'} />
              </View>
            ) : null}
          </RecordRow>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { paddingHorizontal: space(4), paddingTop: space(3), paddingBottom: space(1) },
  status: { alignItems: 'flex-start' },
});
