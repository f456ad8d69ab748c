import type { ReactNode } from 'react';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { Button, type ButtonProps } from '@/core/widgets/Button';
import { ButtonRow } from '@/core/widgets/ButtonRow';

interface FormSheetProps {
  visible: boolean;
  title: string;
  onClose: () => void;
  /** The main button. It doesn't close the sheet, so that a failed save keeps the input. */
  confirm: Omit<ButtonProps, 'kind'>;
  cancelTitle?: string;
  children: ReactNode;
}

/** A short form in a sheet, with cancel and confirm buttons that stay above the keyboard. */
export function FormSheet({ confirm, cancelTitle = 'Cancel', ...sheet }: FormSheetProps) {
  const buttons = (
    <ButtonRow>
      <Button kind="outline" title={cancelTitle} onPress={sheet.onClose} />
      <Button {...confirm} />
    </ButtonRow>
  );
  return <BottomSheet {...sheet} footer={buttons} />;
}
