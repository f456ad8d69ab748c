import { ask, toast } from './prompts';

export { ask, toast };

/** An alert that the user has to acknowledge. */
export async function tell(title: string, message = ''): Promise<void> {
  await ask(title, message, [{ id: 'ok', label: 'OK' }], { dismissable: true });
}

type Confirmation = { message?: string; yes?: string; no?: string; danger?: boolean; dismissable?: boolean };

/** A question with yes and no. Dismissing it means no. */
export async function confirm(
  title: string,
  { message = '', yes = 'Yes', no = 'No', danger, dismissable = true }: Confirmation = {},
): Promise<boolean> {
  const buttons = [
    { id: 'no', label: no },
    { id: 'yes', label: yes, danger },
  ] as const;
  return (await ask(title, message, buttons, { dismissable })) === 'yes';
}
