import { useNavigation } from '@react-navigation/native';
import { pick } from '@/core/navigation/pick';
import type { SourceName } from '../picker/sources';
import type { Form } from './form';

/** Returns a function that opens a list for this document. It changes with the ids only, not with typed text. */
export function usePicker(voucherType: number, form: Form) {
  const navigation = useNavigation();
  const partnerId = form.primary_partner_id ?? 0;
  const secondaryPartnerId = form.secondery_partner_id ?? 0;
  const pickFromId = form.primary_origin_warehouse_id ?? 0;
  const deliveryToId = form.primary_destination_warehouse_id ?? 0;
  const refType = form.voucher_reference_type ?? 0;
  const fromType = form.fromdeliverytype ?? 0;
  const toType = form.todeliverytype ?? 0;

  return <Source extends SourceName>(pageTitle: Source, title: string, current?: number) =>
    pick(navigation, 'WMSCommonList', {
      pageTitle,
      title,
      current,
      voucherType,
      partnerId,
      secondaryPartnerId,
      pickFromId,
      deliveryToId,
      refType,
      pickDeliveryType: pageTitle === 'Delivery To' ? toType : fromType,
    });
}
