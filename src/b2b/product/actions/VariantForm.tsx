import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { InputRow } from '@/core/forms/FormRows';
import { Panel } from '@/core/modals/Panel';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { type DetailRow, DetailRows } from '@/core/widgets/DetailRows';

interface VariantFormProps {
  title: string;
  details: DetailRow[];
  onSubmit: () => Promise<unknown>;
  onClose: () => void;
  children: ReactNode;
}

/** A full-screen form about one variant, which it names at the top. */
export function VariantForm({ title, details, onSubmit, onClose, children }: VariantFormProps) {
  const { busy, submit } = useSubmit();
  const button = <Button title="Submit" busy={busy} onPress={() => submit(onSubmit)} />;
  return (
    <Panel visible scroll title={title} onClose={onClose} footer={button}>
      <Card title="VARIANT DETAILS" style={details.length > 0 && styles.table}>
        <DetailRows rows={details} />
      </Card>
      {children}
    </Panel>
  );
}

export function CommentsRow(row: { value: string; onChange: (text: string) => void }) {
  return <InputRow label="Comments" placeholder="Please Enter" multiline lines={3} {...row} />;
}

const styles = StyleSheet.create({ table: { gap: space(1), paddingBottom: space(1) } });
