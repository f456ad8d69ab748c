import { QOVStringConsts } from '@/core/constants/enums';
import { filterFields, masterList, register, registers } from '@/core/lists/MasterListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { pageKeys } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';

const record = { guid_id: s.text, name: s.text, code: s.text };

export const RecordRegister = registers({
  BPMAdminAppointmentList: register({
    title: 'Appointment',
    row: record,
    body: (request, filter) => ({ ...masterList(QOVStringConsts.appointment, request), ...filterFields(filter) }),
    add: { title: 'Add a New Appointment', onPress: () => go('BPMAdminAppointment') },
    filterScreen: 'BPMAdminAppointmentListFilter',
    renderRow: ({ name, code, guid_id }) => (
      <RecordRow title={name} lines={[code]} onPress={() => go('BPMAdminAppointment', { params: { guid_id } })} />
    ),
  }),
  BPMAdminCustomerList: register({
    title: 'Customer',
    row: { name: s.text, email: s.text, image_url: s.text },
    // Customers are listed without a status or a period, whatever the filter holds.
    body: (request) => masterList(QOVStringConsts.Customer, request),
    filterScreen: 'BPMAdminLOSListFilter',
    renderRow: ({ name, email, image_url }) => (
      <RecordRow title={name} lines={[email]} picture={image_url} icon="person-outline" />
    ),
  }),
  BPMAdminLOSList: register({
    title: 'LOS',
    // `name` is the reason; `the_sku` and `the_ean` are the store and its code.
    row: { ...record, email: s.text, the_sku: s.text, the_ean: s.text, created_date: s.text },
    // The backend expects the fields in this order, here and below.
    body: (request, { StartDate, EndDate }, { statusId = 1 }) => ({
      start_date: StartDate,
      end_date: EndDate,
      ...pageKeys('general', request),
      master_type: 2,
      voucher_type: QOVStringConsts.StoreLOS,
      voucher_status: statusId,
    }),
    add: { title: 'Add a New LOS', onPress: () => go('BPMAdminLOSForm') },
    searchOn: 'typing',
    renderRow: ({ guid_id, code, email, name, the_sku, the_ean, created_date }) => (
      <RecordRow
        title={code}
        lines={[
          ['Email:', email],
          ['Reason:', name],
          ['Store:', withCode(the_sku, the_ean)],
          ['On:', created_date],
        ]}
        onPress={() => go('BPMAdminLOSDetails', { guid_id })}
      />
    ),
  }),
  BPMAdminFeedbackList: register({
    title: 'Feedback',
    row: record,
    body: (request, _filter, { statusId = 1 }) => ({
      master_type: 2,
      voucher_type: QOVStringConsts.QuickFeedback,
      voucher_status: statusId,
      ...pageKeys('general', request),
    }),
    add: { title: 'Add a New Feedback', onPress: () => go('BPMAdminFeedBackForm') },
    renderRow: ({ guid_id, code, name }) => (
      <RecordRow reference={guid_id} title={`Name : ${code}`} lines={[['Email :', name]]} />
    ),
  }),
});
