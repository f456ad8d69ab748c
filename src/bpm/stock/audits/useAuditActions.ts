import { useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';
import { confirm } from '@/platform/feedback';
import { auditBody, type StockAuditRecord } from './audit';

const actions = {
  complete: {
    title: 'Complete Audit',
    operation: 'mark_cycle_count_as_completed',
    fields: {},
    done: 'Audit completed Successfully!',
    failed: 'Failed to complete audit!',
  },
  updateStock: {
    title: 'Update Stock',
    operation: 'update_physical_stock_with_counted_qty',
    fields: { search_text: '' },
    done: 'Stock updated Successfully!',
    failed: 'Failed to update stock!',
  },
  mail: {
    title: 'Send Mail',
    operation: 'send_mail_after_cycle_count',
    fields: {},
    done: 'Mail sent successfully!',
    failed: 'Failed to send mail!',
  },
};

type AuditAction = keyof typeof actions;

interface AuditActionsOptions {
  name?: string;
  /** Scanned codes that are still on their way: without them, completion would close the count too early. */
  codes: number;
  onCompleted: () => void;
}

/** The audit's name is missing when it wasn't opened from the list. */
export const confirmAuditStep = (name: string | undefined, message: string) =>
  confirm('Are you sure?', {
    message: [name, message].filter(Boolean).join('\n'),
    yes: 'OK',
    no: 'Cancel',
    dismissable: false,
  });

/**
 * Returns the props of each action's button. A confirmed action stays locked until the audit is opened again, whatever
 * its outcome; only the mail is unlocked, by the other two, since there is a new result to send.
 */
export function useAuditActions({ name, codes, onCompleted }: AuditActionsOptions) {
  const [locks, setLocks] = useState<Partial<Record<AuditAction, boolean>>>({});
  const [running, setRunning] = useState<AuditAction>();
  const { submit } = useSubmit();

  async function run(action: AuditAction, audit: StockAuditRecord) {
    const { title, operation, fields, done, failed } = actions[action];
    if (!(await confirmAuditStep(name, `${title}\nCan't be reversible!`))) return;
    setLocks((before) => ({ ...before, mail: false, [action]: true }));
    setRunning(action);
    // An audit that is completed twice is none the worse. Stock that is updated twice loses what was sold in between.
    const sets = action === 'complete' ? audit.guid_id : undefined;
    const { outcome } = await perform(operation, { ...auditBody(audit), ...fields }, { sets, done, failed });
    setRunning(undefined);
    if (outcome === 'done' && action === 'complete') onCompleted();
  }

  return (action: AuditAction, audit: StockAuditRecord) => {
    const isWaiting = codes > 0 && action !== 'mail';
    return {
      title: isWaiting ? `Sending codes: ${codes}` : actions[action].title,
      busy: isWaiting || running === action,
      disabled: locks[action] || running !== undefined,
      onPress: () => submit(() => run(action, audit)),
    };
  };
}

export type ActionButton = ReturnType<typeof useAuditActions>;
