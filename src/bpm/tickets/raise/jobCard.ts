import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import type { UserData } from '@/core/session/user';

type JobCardDraft = {
  title: string;
  name: string;
  phone: string;
  email: string;
  comments: string;
  dateTime?: Date;
};

export const blankJobCard: JobCardDraft = { title: '', name: '', phone: '', email: '', comments: '' };

/** The body of `crm_ticket_insert` for a job card. */
export const jobCardRequest = (card: JobCardDraft, user: Pick<UserData, 'UserId' | 'StoreId'>) => ({
  mobile_number: card.phone,
  raised_by_name: card.name,
  external_customer_email: card.email,
  ticket_description: card.comments,
  target_date: card.dateTime?.toISOString() ?? '',
  ticket_status: EnumTypes.TICKET_STATUS.WorkInProgress,
  support_type: QOVStringConsts.JobCard,
  ticket_project: card.title,
  ticket_subject: card.title,
  raised_by: 1,
  requester_row_id: user.UserId,
  facility_row_id: user.StoreId,
});
