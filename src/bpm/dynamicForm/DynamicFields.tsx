/*
 * Draws a form's fields as rows and reports each edit as a new form, keeping no copy of its own. A
 * choice field opens a picker screen and waits for its option; any other field takes typed text.
 * The caller must pass the changed form back in for the edit to show.
 */
import { useNavigation } from '@react-navigation/native';
import { InputRow, PickRow } from '@/core/forms/FormRows';
import { pick } from '@/core/navigation/pick';
import {
  choiceOf,
  type DynamicForm,
  type FormUse,
  isChoice,
  type LOSFormAttribute,
  withOption,
  withText,
} from './fields';

interface DynamicFieldsProps {
  form: DynamicForm;
  /**
   * Decides whether a choice is stored as an option id or as its value.
   */
  use: FormUse;
  onChange: (form: DynamicForm) => void;
}

/** One form row for each field. None is mandatory. */
export function DynamicFields({ form, use, onChange }: DynamicFieldsProps) {
  const navigation = useNavigation();

  const choose = async (field: LOSFormAttribute) => {
    const option = await pick(navigation, 'BPMAdminLOSCommonList', {
      pageTitle: field.attribute_name,
      flag: 'DynamicFields',
      attributeId: field.attribute_id,
      dynamicLOSFormId: form.id,
      current: choiceOf(field, use).Value,
    });
    // Leaving the picker without an option changes nothing. A choice is set by id and so reaches
    // every field that shares it, while typed text goes by position to one field.
    if (option) onChange(withOption(form, field.attribute_id, option, use));
  };

  return form.fields.map((field, position) => {
    // Fields can share an id.
    const key = `${form.id}-${position}`;
    return isChoice(field) ? (
      <PickRow
        key={key}
        label={field.attribute_name}
        value={choiceOf(field, use).Text}
        icon="chevron-forward"
        onPress={() => choose(field)}
      />
    ) : (
      <InputRow
        key={key}
        label={field.attribute_name}
        placeholder="Please Enter"
        value={field.attribute_value ?? ''}
        onChange={(text) => onChange(withText(form, position, text))}
      />
    );
  });
}
