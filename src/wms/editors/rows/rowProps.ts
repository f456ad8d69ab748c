import type { usePhotos } from '@/core/files/usePhotos';
import type { Editor } from '../editors';
import type { Field } from '../fieldTypes';
import type { Form } from '../form';
import type { usePicker } from '../usePicker';

export type ValueProps<Kind extends Field> = { field: Kind; form: Form; change: (values: Form) => void };

export type RowProps<Kind extends Field = Field> = ValueProps<Kind> & {
  editor: Editor;
  openPicker: ReturnType<typeof usePicker>;
  attachments: ReturnType<typeof usePhotos>;
};
