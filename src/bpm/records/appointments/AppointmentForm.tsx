import { useState } from 'react';
import { useCreation } from '@/core/backend/useCreation';
import { useSubmit } from '@/core/backend/useSubmit';
import { DateRow, InputRow, PickRow } from '@/core/forms/FormRows';
import { useFormValues } from '@/core/forms/useFormValues';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { toast } from '@/platform/feedback';
import { bookingBody, emptyBooking } from './booking';
import { SlotGrid } from './SlotGrid';

/** Books an appointment. It always opens empty, and keeps its values after a booking. */
export function AppointmentForm({ navigation }: ScreenProps<'BPMAdminAppointment'>) {
  const { values: booking, change, field } = useFormValues(emptyBooking);
  const [showsErrors, setShowsErrors] = useState(false);
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries(booking, busy);
  const create = useCreation();

  const choose = async (field: 'store' | 'customer', flag: 'Store' | 'Customer') => {
    const current = booking[field]?.parent_option_id;
    const row = await pick(navigation, 'BPMAdminAppointmentCommonList', {
      pageTitle: flag,
      flag,
      current,
    });
    if (row) change({ [field]: row });
  };

  const book = async () => {
    const body = bookingBody(booking);
    if (body) {
      const { outcome } = await create('the_appointment_insert', body, {
        done: 'Submit Success!',
        failed: 'Submission Failed!',
      });
      if (outcome === 'done') markSaved(booking);
    } else {
      setShowsErrors(true);
      // On a small phone both fields are below the fold.
      toast('Please select the date and time');
    }
  };

  return (
    <Screen title="Appointment" scroll footer={<Button title="Submit" busy={busy} onPress={() => submit(book)} />}>
      <Card>
        <InputRow label="Appointment for" placeholder="Please Enter" {...field('name')} />
        <PickRow
          label="Facility"
          icon="chevron-forward"
          value={booking.store?.name}
          onPress={() => choose('store', 'Store')}
        />
        <PickRow
          label="Customer"
          icon="chevron-forward"
          value={booking.customer?.name}
          onPress={() => choose('customer', 'Customer')}
        />
        <InputRow label="Requirements" placeholder="Please Enter.." multiline {...field('requirements')} />
      </Card>
      <Card>
        <DateRow
          label="Select date(DD/MM/YYYY) of your appointment"
          placeholder="YYYY/MM/DD"
          error={showsErrors && !booking.day ? 'Choose a date' : undefined}
          {...field('day')}
        />
        <DateRow
          label="Select time of your appointment"
          mode="time"
          placeholder="hh:mm A"
          error={showsErrors && !booking.time ? 'Choose a time' : undefined}
          {...field('time')}
        />
        <SlotGrid time={booking.time} onChange={(time) => change({ time })} />
      </Card>
    </Screen>
  );
}
