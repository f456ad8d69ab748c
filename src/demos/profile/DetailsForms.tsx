/*
 * Gives two screens, one for business details and one for an address, from a single form and two
 * lists of fields. To change a form, change its list, as the layout is shared.
 */
import { InputRow, type InputRowProps } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { noEffect } from '../noEffect';

/**
 * Limits an entry to the settings that the lists may vary. The value and the change handler are
 * set by the form itself.
 */
type Field = Pick<InputRowProps, 'label' | 'keyboardType' | 'autoComplete'>;

/**
 * The label is also the React key, so it must be unique within a list. The keyboard type only
 * offers suitable keys and checks nothing.
 */
const businessFields: Field[] = [
  { label: 'Brand Name' },
  { label: 'Brand Code' },
  { label: 'GSTN' },
  { label: 'Phone Number', keyboardType: 'phone-pad' },
  { label: 'Email ID', keyboardType: 'email-address', autoComplete: 'email' },
  { label: 'Pan Card' },
  { label: 'Pin Code' },
];

const addressFields: Field[] = [
  { label: 'Full Name' },
  { label: 'House No., Building Name' },
  { label: 'Road name, Area, Colony' },
  { label: 'City' },
  { label: 'State' },
  { label: 'Pincode' },
  { label: 'Phone number', keyboardType: 'phone-pad' },
];

export const MyDetails = () => <DetailsForm title="My Details" fields={businessFields} />;

export const AddAddress = () => <DetailsForm title="Add Address" fields={addressFields} />;

/** Takes any text and saves none. */
function DetailsForm({ title, fields }: { title: string; fields: Field[] }) {
  return (
    <Screen title={title} scroll footer={<Button title="Update" onPress={noEffect} />}>
      <Card>
        {fields.map((field) => (
          <InputRow key={field.label} {...field} value={undefined} onChange={noEffect} />
        ))}
      </Card>
    </Screen>
  );
}
