/*
 * Lists the SKUs of one style of an audit and leaves paging and search to `loadStyleLines`. Each
 * row decides by the status that came with its own line whether the system and short quantities
 * may be seen, so no audit record has to be loaded here.
 */
import { ListScreen } from '@/core/lists/ListScreen';
import { usePagedList } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import { Fact } from '@/core/widgets/Fact';
import { Text } from '@/core/widgets/Text';
import { type AuditStyle, loadStyleLines, offersOf, type StyleLine } from './audit';
import { CountRow } from './CountRow';

/** The SKUs of one style of an audit, with their counts. */
export function AuditVariants({ style }: { style: AuditStyle }) {
  const list = usePagedList((request) => loadStyleLines(style, request));
  return (
    <ListScreen
      title="SKUs"
      list={list}
      search={{ on: 'submit' }}
      renderRow={(line) => <SkuRow line={line} style={style} />}
    />
  );
}

function SkuRow({ line, style }: { line: StyleLine; style: AuditStyle }) {
  // Takes the first barcode for the product screen: '111,222' gives '111'. An empty text gives an
  // empty barcode, and the picture then can't be pressed.
  const [barcode] = line.the_ean.split(',');
  const { styleCode, facilityId, stockAuditGuid: voucherGuid } = style;
  const openProduct = () =>
    go('BPMProductDetails', { params: { styleCode, barcode, facilityId, voucherGuid, fromFlag: 'audit' } });

  return (
    <CountRow
      picture={line.the_sku_image}
      title={line.the_sku}
      count={line.received_quantity}
      onPicturePress={barcode ? openProduct : undefined}
    >
      <Text>{line.name}</Text>
      <Text tone="soft">{line.the_ean}</Text>
      {offersOf(line.status).variances && (
        <>
          <Fact label="System Quantity :" value={line.order_quantity} />
          <Fact label="Short Quantity :" value={line.short_quantity} />
        </>
      )}
    </CountRow>
  );
}
