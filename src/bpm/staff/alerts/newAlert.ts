import type { Choice } from '@/core/values/choice';
import { readNumber } from '@/core/values/numbers';

type NewAlert = {
  name: string;
  code: string;
  from?: Date;
  to?: Date;
  resultType?: Choice;
  frequency?: Choice;
  /** Digits only. */
  displayOrder: string;
  isActive: boolean;
};

export const emptyAlert: NewAlert = { name: '', code: '', displayOrder: '', isActive: false };

/** The body of `insert_bpm_alerts`. The frequency goes by its id, but the result type by its name. */
export const alertDefinition = (alert: NewAlert) => ({
  alert_name: alert.name,
  alert_code: alert.code,
  is_active: alert.isActive,
  active_from_date: alert.from?.toISOString() ?? '',
  active_to_date: alert.to?.toISOString() ?? '',
  description: '',
  display_order: alert.displayOrder ? readNumber(alert.displayOrder) : null,
  frequency: alert.frequency?.id ?? 0,
  result_type: alert.resultType?.name ?? '',
});
