import { EnumTypes } from '@/core/constants/enums';
import { GetCorrespondingKey } from '@/core/values/lookups';
import type { Tone } from '@/core/widgets/Badge';

const { TICKET_STATUS } = EnumTypes;

/** The built-in name, such as "Visit_Scheduled"; '' for a status of the tenant's own. */
export const statusName = (statusId: number) => GetCorrespondingKey(TICKET_STATUS, statusId);

const tones: Record<number, Tone> = {
  [TICKET_STATUS.Pending]: 'warning',
  [TICKET_STATUS.Stationary_Pending]: 'warning',
  [TICKET_STATUS.Onhold]: 'neutral',
  [TICKET_STATUS.Resolved]: 'good',
  [TICKET_STATUS.Closed]: 'neutral',
  [TICKET_STATUS.Completed]: 'good',
  [TICKET_STATUS.Rejected]: 'danger',
  [TICKET_STATUS.Cancelled]: 'danger',
  [TICKET_STATUS.Stationary_Cancelled]: 'danger',
};

export const statusTone = (statusId: number) => tones[statusId] ?? 'brand';
