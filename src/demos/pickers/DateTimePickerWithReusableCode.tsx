/*
 * Shows the shared date row for a date and a time, or for both in one when the route carries the
 * "datetime" flag. The button pushes this same screen again with that flag. Each field keeps its
 * own value, so nothing passes between the two copies.
 */
import { useState } from 'react';
import { DateRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';

const fields = {
  datetime: { label: 'Date Time', placeholder: 'YYYY/MM/DD hh:mm:ss A' },
  date: { label: 'Date', placeholder: 'YYYY/MM/DD' },
  time: { label: 'Time', placeholder: 'hh:mm:ss A' },
};

/** Shows the shared date and time picker in its three modes. */
export function DateTimePickerWithReusableCode({ navigation, route }: ScreenProps<'DateTimePickerWithReusableCode'>) {
  // It has to be a push: a new copy goes on the stack although the route is the same, and going
  // back returns to the first one.
  const showDateTime = () => navigation.push('DateTimePickerWithReusableCode', { flag: 'datetime' });
  return (
    <Screen title="DateTime" scroll>
      {route.params?.flag === 'datetime' ? (
        <Card>
          <Field mode="datetime" />
        </Card>
      ) : (
        <Card>
          <Button kind="text" title="Show Date&Time" onPress={showDateTime} />
          <Field mode="date" />
          <Field mode="time" />
        </Card>
      )}
    </Screen>
  );
}

/**
 * The mode picks the label and placeholder and also goes to the row itself, so a new mode needs an
 * entry in the fields above.
 */
function Field({ mode }: { mode: keyof typeof fields }) {
  const [value, setValue] = useState<Date>();
  return <DateRow {...fields[mode]} mode={mode} value={value} onChange={setValue} />;
}
