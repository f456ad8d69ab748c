import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { openVoucherPdf } from '@/core/files/downloads';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { useMoneyText } from '@/core/session/useMoneyText';
import { unknownFigure } from '@/core/values/numbers';
import { Button } from '@/core/widgets/Button';
import { DetailCard } from '@/core/widgets/DetailRows';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { type DocumentKey, documentKey, isPending, loadHeader } from '../header';
import { openEditor } from '../openEditor';
import { amountRows, loadSummary } from '../summary';
import { DocumentBand } from './DocumentBand';
import { offersInvoice, partyLines } from './details';
import { StatusMove } from './StatusMove';
import { useCurrentRow } from './useCurrentRow';

export function WMSVoucherDetails({ route }: ScreenProps<'WMSVoucherDetails'>) {
  const { row, ...lookup } = useCurrentRow(route.params);
  const params = { ...route.params, voucherDataFromList: row };
  const money = useMoneyText();
  const key = documentKey(params);
  // A status move, a saved header and a scanned item all change what is shown here.
  const header = useRequest(loadHeader, key, { reloadOn: ['change'] });
  const summary = useRequest(loadSummary, key, { reloadOn: ['change'] });

  const reload = () => {
    header.reload();
    summary.reload();
    lookup.reload();
  };

  return (
    <>
      <StrayCodes />
      <Screen
        title={header.data?.voucher_number || row.number || ''}
        right={isPending(header.data) && <HeaderButton title="Edit" onPress={() => openEditor(params)} />}
        footer={
          <>
            {offersInvoice(params.voucherType, header.data) ? <InvoiceButton {...key} /> : null}
            <Button
              title="Items"
              icon="document-text-outline"
              count={row.total_items}
              onPress={() => go('WMSVoucherItemList', params)}
            />
          </>
        }
        scroll
      >
        <DocumentBand
          createdDate={row.created_date}
          amount={money(summary.data?.total_net_amount)}
          status={header.data?.voucher_status}
          parties={partyLines(params, header.data)}
        />
        <RetryBanner message={header.message || summary.message || lookup.message} onRetry={reload} />
        <StatusMove params={route.params} header={header} />
        <DetailCard
          title="Summary"
          rows={[['Items', row.total_items ?? unknownFigure], ...amountRows(summary.data, money)]}
        />
      </Screen>
    </>
  );
}

function InvoiceButton({ guid, voucher_type }: DocumentKey) {
  const { busy, submit } = useSubmit();
  return (
    <Button
      kind="outline"
      title="Invoice"
      icon="download-outline"
      busy={busy}
      onPress={() => submit(() => openVoucherPdf(guid, voucher_type))}
    />
  );
}
