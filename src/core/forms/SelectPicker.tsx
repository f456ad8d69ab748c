import { useState } from 'react';
import { ChoiceSheet } from './ChoiceSheet';
import type { FieldProps } from './FormField';
import { PickRow } from './FormRows';

interface SelectPickerProps<Row extends object, IdField extends keyof Row> extends FieldProps {
  data: readonly Row[];
  selectedId: unknown;
  selectionIdField?: IdField;
  selectionNameField?: keyof Row;
  itemSelectCallBackF: (id: Row[IdField], index: number, record: Row) => void;
  placeholder?: string;
}

/** A form row that picks one record of a short list in a sheet. */
export function SelectPicker<Row extends object, IdField extends keyof Row = 'id' & keyof Row>({
  data,
  selectedId,
  selectionIdField = 'id' as IdField,
  selectionNameField = 'name' as keyof Row,
  itemSelectCallBackF,
  ...field
}: SelectPickerProps<Row, IdField>) {
  const [isOpen, setOpen] = useState(false);
  // By position, since records can share an id. The last of them counts as selected.
  const options = data.map((row, index) => ({ id: index, name: String(row[selectionNameField] ?? '') }));
  const selected = data.findLastIndex((row) => row[selectionIdField] === selectedId);

  const pick = (index: number) => {
    const row = data[index];
    if (row) itemSelectCallBackF(row[selectionIdField], index, row);
  };

  return (
    <>
      <PickRow {...field} value={options[selected]?.name} onPress={() => setOpen(true)} />
      <ChoiceSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={field.label ?? field.placeholder}
        options={options}
        value={selected}
        onPick={pick}
      />
    </>
  );
}
