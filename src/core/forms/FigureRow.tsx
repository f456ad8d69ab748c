import { InputRow, type InputRowProps } from './FormRows';
import { useTypedFigure } from './useTypedFigure';

/** An `InputRow` for a quantity or an amount, which a scanned code leaves as it was. */
export function FigureRow({ value = '', onChange, onSubmitEditing, ...row }: InputRowProps) {
  const typed = useTypedFigure(value, onChange);
  return (
    <InputRow
      inputMode="decimal"
      {...row}
      value={value}
      onChange={typed.change}
      onChangeEvent={typed.noteTime}
      onSubmitEditing={(event) => typed.isScanning(event) || onSubmitEditing?.(event)}
    />
  );
}
