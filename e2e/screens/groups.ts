import { modulesWithSamples } from '@/testing/modules';
import { casesOf, type ScreenCase, type Session } from '@/testing/samples';
import type { Fault } from '../../demo-server/server/faults';
import { openScreen } from '../page';
import type { Phone } from '../phone';

export type Group = Session & { folder: string; title: string; cases: ScreenCase[] };

/** The sample screens by module and session, so that a group needs one sign-in. */
export function screenGroups(wanted: (folder: string, screenCase: ScreenCase) => boolean = () => true) {
  const groups = new Map<string, Group>();
  for (const { folder, samples } of modulesWithSamples()) {
    for (const screenCase of casesOf(samples).filter((one) => wanted(folder, one))) {
      const { app, user } = screenCase;
      const title = `${folder} (${user} of demo-${app})`;
      const group = groups.get(title) ?? { folder, title, app, user, cases: [] };
      groups.set(title, group);
      group.cases.push(screenCase);
    }
  }
  return [...groups.values()];
}

/** `fault` replaces the tenant's faults, and hits the screen but not the writes of its presets. */
export async function openSample(phone: Phone, { screen, presetsFor, paramsFor }: ScreenCase, fault?: Fault) {
  if (fault) await phone.fault({ kind: 'none' });
  // A refused write is reported, but the screen still opens.
  try {
    for (const preset of presetsFor(phone.data)) await phone.preset(preset);
  } finally {
    if (fault) await phone.fault(fault);
    await openScreen(phone.page, screen, paramsFor(phone.data));
  }
}

export async function startSession(phone: Phone, { user }: Session) {
  if (user !== 'nobody') return phone.start(user);
  await phone.bind();
  await phone.page.getByLabel('Email / User Id').waitFor();
}
