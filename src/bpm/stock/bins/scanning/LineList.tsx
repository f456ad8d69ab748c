import { useState } from 'react';
import { QuantitySheet } from '@/core/forms/QuantitySheet';
import { useModal } from '@/core/modals/useModal';
import { Message } from '@/core/widgets/Message';
import { FlashList } from '@/platform/ui/FlashList';
import { LineRow } from './LineRow';
import { type BinItemLine, type Lines, limitMessage, limitOf } from './lines';
import type { VerifiedLine } from './submissions';

interface LineListProps {
  lines: Lines;
  /** The lines that the last submission failed on, with the reasons. */
  failedLines?: readonly VerifiedLine[];
  disabled: boolean;
  /** Resolves with the reason when the count is refused; 0 removes the line. */
  onUnits: (line: BinItemLine, units: number) => Promise<string | undefined>;
}

/** The counted lines. A tap on a count edits it, and a long press on a line shows the trash buttons. */
export function LineList({ lines, failedLines, disabled, onUnits }: LineListProps) {
  const { subject: edited, open, close } = useModal<BinItemLine>();
  const [showsTrash, setShowsTrash] = useState(false);

  return (
    <>
      {lines.length === 0 && !disabled ? (
        <Message icon="barcode-outline" text="No items scanned" />
      ) : (
        <FlashList
          data={lines}
          keyExtractor={({ key }) => key}
          keyboardShouldPersistTaps="always"
          renderItem={({ item: line }) => (
            <LineRow
              line={line}
              problem={failedLines?.find(({ key }) => key === line.key)?.problem}
              disabled={disabled}
              onEdit={() => open(line)}
              onLongPress={() => setShowsTrash(!showsTrash)}
              onRemove={showsTrash || line.unconfirmed ? () => onUnits(line, 0) : undefined}
            />
          )}
        />
      )}
      {edited ? (
        <QuantitySheet
          title="Select Quantity"
          label={edited.itemDescription}
          quantity={edited.units}
          confirmTitle="UPDATE"
          rules={{
            limits: { min: 0, max: limitOf(edited), message: limitMessage },
            type: (typed) => typed.replace(/\D/g, ''),
            canSave: (text) => text !== '',
          }}
          onSave={(text) => onUnits(edited, Number(text))}
          onClose={close}
        />
      ) : null}
    </>
  );
}
