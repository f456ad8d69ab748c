import { perform } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { GetCorrespondingKey, GetCorrespondingName } from '@/core/values/lookups';
import type { Tone } from '@/core/widgets/Badge';
import type { DocumentKey } from './header';

const statuses = EnumTypes.VOUCHER_STATUS_TYPE;

/** As the details and a list's opening chip name it: 25 is "SendForApproval". Empty for an unknown status. */
export const statusKey = (id?: number | null): string => GetCorrespondingKey(statuses, id);

/** As list rows and the filter name it: 25 is "Pending Approval". */
export const statusName = (id: number): string => GetCorrespondingName(DataConstants.VoucherStatusData, id);

const tones: Readonly<Record<number, Tone>> = {
  [statuses.Pending]: 'warning',
  [statuses.SendForApproval]: 'warning',
  [statuses.Approved]: 'good',
  [statuses.Completed]: 'good',
  [statuses.Cancelled]: 'danger',
  [statuses.Rejected]: 'danger',
  [statuses.OnHold]: 'neutral',
  [statuses.Draft]: 'neutral',
};

export const statusTone = (id: number) => tones[id] ?? 'brand';

export const moveStatus = ({ voucher_type, guid }: DocumentKey, statusId: number) =>
  perform(
    'update_voucher_status',
    {
      voucher_type,
      voucher_guid: guid,
      voucher_status: statusId,
      // The document's own type, also when it was made from another.
      voucher_reference_type: voucher_type,
      FacilityId: 0,
    },
    { sets: guid, failed: 'Failed to update!!' },
  );
