import { QOVStringConsts } from '@/core/constants/enums';
import { filterFields, masterList, registers } from '@/core/lists/MasterListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { pageKeys } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';

type MissedSaleRow = {
  guid_id: string;
  code: string;
  email: string;
  /** The reason. */
  name: string;
  /** The store and its code. */
  the_sku: string;
  the_ean: string;
  created_date: string;
};

export const RecordRegister = registers({
  BPMAdminAppointmentList: {
    title: 'Appointment',
    request: (ask, filter) => ({ ...masterList(QOVStringConsts.appointment, ask), ...filterFields(filter) }),
    add: { title: 'Add a New Appointment', open: () => go('BPMAdminAppointment') },
    filterScreen: 'BPMAdminAppointmentListFilter',
    renderRow: ({ name, code, guid_id }: { name: string; code: string; guid_id: string }) => (
      <RecordRow title={name} lines={[code]} onPress={() => go('BPMAdminAppointment', { params: { guid_id } })} />
    ),
  },
  BPMAdminCustomerList: {
    title: 'Customer',
    request: (ask, filter) => ({ ...masterList(QOVStringConsts.Customer, ask), ...filterFields(filter) }),
    // All customers, however long ago they came.
    openingFilter: () => ({}),
    filterScreen: 'BPMAdminLOSListFilter',
    renderRow: ({ name, email, image_url = '' }: { name: string; email: string; image_url?: string }) => (
      <RecordRow title={name} lines={[email]} picture={image_url} />
    ),
  },
  BPMAdminLOSList: {
    title: 'LOS',
    // The backend counts on the order of the fields, here and below.
    request: (ask, { StartDate, EndDate }, { statusId = 1 }) => ({
      start_date: StartDate,
      end_date: EndDate,
      ...pageKeys('general', ask),
      master_type: 2,
      voucher_type: QOVStringConsts.StoreLOS,
      voucher_status: statusId,
    }),
    add: { title: 'Add a New LOS', open: () => go('BPMAdminLOSForm') },
    searchesWhileTyping: true,
    renderRow: ({ guid_id, code, email, name, the_sku, the_ean, created_date }: MissedSaleRow) => (
      <RecordRow
        title={code}
        lines={[`Email: ${email}`, `Reason: ${name}`, `Store: ${the_sku}(${the_ean})`, `On: ${created_date}`]}
        onPress={() => go('BPMAdminLOSDetails', { guid_id })}
      />
    ),
  },
  BPMAdminFeedbackList: {
    title: 'Feedback',
    request: (ask, _filter, { statusId = 1 }) => ({
      master_type: 2,
      voucher_type: QOVStringConsts.QuickFeedback,
      voucher_status: statusId,
      ...pageKeys('general', ask),
    }),
    add: { title: 'Add a New Feedback', open: () => go('BPMAdminFeedBackForm') },
    renderRow: ({ guid_id, code, name }: { guid_id: string; code: string; name: string }) => (
      <RecordRow title={guid_id} lines={[`Name : ${code}`, `Email : ${name}`]} />
    ),
  },
});
