import { useState } from 'react';
import { QuantitySheet } from '@/core/forms/QuantitySheet';
import { limitedStep } from '@/core/forms/quantities';
import { Message } from '@/core/widgets/Message';
import { FlashList } from '@/platform/ui/FlashList';
import { LineRow } from './LineRow';
import { type BinItemLine, limitMessage, limitOf } from './lines';
import { checkStock } from './lookups';
import type { VerifiedLine } from './submissions';

interface LineListProps {
  lines: readonly BinItemLine[];
  verified?: readonly VerifiedLine[];
  /** A new count must be covered by the stock of the line's bin. */
  checksStock: boolean;
  disabled: boolean;
  /** 0 removes the line. */
  onUnits: (line: BinItemLine, units: number) => void;
}

/** The counted lines. A tap on a count edits it, and a long press on a line shows the trash buttons. */
export function LineList({ lines, verified, checksStock, disabled, onUnits }: LineListProps) {
  const [edited, setEdited] = useState<BinItemLine>();
  const [showsTrash, setShowsTrash] = useState(false);

  async function save(line: BinItemLine, units: number) {
    if (units > 0 && units > limitOf(line)) return limitMessage;
    const shortage = checksStock && units > 0 ? await checkStock(line, units) : undefined;
    if (!shortage) onUnits(line, units);
    return shortage;
  }

  return (
    <>
      {lines.length === 0 ? (
        <Message icon="barcode-outline" text="No items scanned" />
      ) : (
        <FlashList
          data={lines}
          keyExtractor={({ key }) => key}
          renderItem={({ item: line }) => (
            <LineRow
              line={line}
              problem={verified?.find(({ key }) => key === line.key)?.problem}
              disabled={disabled}
              onEdit={() => setEdited(line)}
              onLongPress={() => setShowsTrash(!showsTrash)}
              onRemove={showsTrash ? () => onUnits(line, 0) : undefined}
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
            step: limitedStep({ min: 0, max: limitOf(edited), message: limitMessage }),
            type: (typed) => typed.replace(/\D/g, ''),
            canSave: (text) => text !== '',
          }}
          onSave={(text) => save(edited, Number(text))}
          onClose={() => setEdited(undefined)}
        />
      ) : null}
    </>
  );
}
