import { type ReactNode, useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { InputRow } from '@/core/forms/FormRows';
import { guardedClose } from '@/core/forms/useUnsavedEntries';
import { Panel } from '@/core/modals/Panel';
import { Button } from '@/core/widgets/Button';
import { DetailCard, type DetailRow } from '@/core/widgets/DetailRows';

interface VariantFormProps {
  title: string;
  details: DetailRow[];
  /** What the user can change: once it has been, closing asks first. */
  entries: unknown;
  onSubmit: () => Promise<unknown>;
  onClose: () => void;
  children: ReactNode;
}

/** A full-screen form about one variant, which it names at the top. */
export function VariantForm({ title, details, entries, onSubmit, onClose, children }: VariantFormProps) {
  const [opening] = useState(entries);
  const { busy, submit } = useSubmit();
  const button = <Button title="Submit" busy={busy} onPress={() => submit(onSubmit)} />;
  return (
    <Panel visible scroll title={title} onClose={guardedClose(entries, opening, busy, onClose)} footer={button}>
      <DetailCard title="VARIANT DETAILS" rows={details} />
      {children}
    </Panel>
  );
}

export function CommentsRow(row: { value: string; onChange: (text: string) => void }) {
  return <InputRow label="Comments" placeholder="Please Enter" multiline lines={3} {...row} />;
}
