import type { Editor } from '../editors';
import type { Field } from '../fieldTypes';
import type { Form } from '../form';
import type { usePhotos } from '../photos';
import type { usePicker } from '../usePicker';

export type RowProps<Kind extends Field = Field> = {
  field: Kind;
  editor: Editor;
  form: Form;
  change: (values: Form) => void;
  openPicker: ReturnType<typeof usePicker>;
  attachments: ReturnType<typeof usePhotos>;
};
