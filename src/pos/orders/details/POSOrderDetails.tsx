import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { BandButton } from '@/core/frame/BandButton';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import { countedTitle } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useSession } from '@/core/session/session';
import { colors, space, touch } from '@/core/theme';
import { DetailCard } from '@/core/widgets/DetailRows';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { outputDocument, reportUnavailable } from '../actions';
import { type DocumentKind, type DocumentRow, documentKinds } from '../kinds/documentKinds';
import type { DocumentFlag } from '../screens';

/** One order, return, held bill or omni order. The list row shows at once, and the rest fills in. */
export function POSOrderDetails({ route: { params } }: ScreenProps<'POSOrderDetails'>) {
  const { title, kind } = documentKinds[params.flag];
  const row = kind && params[kind.rowParam];
  return kind && row ? (
    <Details flag={params.flag} kind={kind} row={row} />
  ) : (
    <Screen title={title}>
      <Message text={noDataMessage} />
    </Screen>
  );
}

function Details({ flag, kind, row }: { flag: DocumentFlag; kind: DocumentKind; row: DocumentRow }) {
  const navigation = useNavigation();
  const currency = useSession((session) => session.CurrencySymbol);
  const { data: detail, message, reload } = useRequest(kind.loadDetail, row.guid_id, { reloadOn: ['return'] });
  const printing = useSubmit();
  const sharing = useSubmit();
  const { band, action, reference, details } = kind.summary(row, detail, currency);

  function openItems() {
    const params = { flag, orderItemsType: 'order', [kind.detailParam]: detail, [kind.rowParam]: row };
    // Pushed, since the item list of a finished return can still be in the stack.
    navigation.dispatch(StackActions.push('POSOrderItemList', params));
  }

  return (
    <Screen
      scroll
      title={kind.title(row, detail) ?? ''}
      right={
        <IconButton
          icon="share-social-outline"
          label="Share"
          color={colors.onBrand}
          disabled={sharing.busy}
          onPress={() => sharing.submit(() => outputDocument('share', kind, row))}
        />
      }
    >
      <HeaderBand
        facts={band}
        buttons={
          <>
            <BandButton
              title="Print"
              icon="document-outline"
              busy={printing.busy}
              onPress={() => printing.submit(() => outputDocument('print', kind, row))}
            />
            <BandButton title="Attachments" icon="attach" onPress={() => reportUnavailable('Attaching files')} />
            <BandButton
              title={countedTitle('Items', detail && kind.items(detail, currency).length)}
              icon="list"
              disabled={!detail}
              onPress={openItems}
            />
          </>
        }
      >
        {action ? (
          <Touchable onPress={() => reportUnavailable(action)} style={styles.action}>
            <Text tone="onBrand" style={styles.underlined}>
              {action}
            </Text>
          </Touchable>
        ) : null}
        {reference ? (
          <Text tone="onBrand" style={styles.underlined}>
            {reference.trim()}
          </Text>
        ) : null}
      </HeaderBand>
      <RetryBanner message={detail ? '' : message} onRetry={reload} />
      <DetailCard title="DETAILS" rows={details.map(([label, value]) => [label, breakAtCommas(value)])} />
    </Screen>
  );
}

/** A list without blanks would otherwise wrap in the middle of an e-mail address. */
function breakAtCommas(value: string | number) {
  const parts = String(value).match(/[^,]+,?/g) ?? [];
  if (parts.length < 2) return value;
  return (
    <View style={styles.parts}>
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a city and its state can have the same name
        <Text key={place} selectable style={styles.part}>
          {part}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  action: { minHeight: touch.min, alignSelf: 'flex-start', justifyContent: 'center', marginVertical: -space(2) },
  underlined: { textDecorationLine: 'underline' },
  parts: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  part: { maxWidth: '100%', fontWeight: '500', textAlign: 'right' },
});
