import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { Card } from '@/core/widgets/Card';
import { DetailCard, DetailRows } from '@/core/widgets/DetailRows';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Text } from '@/core/widgets/Text';
import { hoursKind } from '../choices';
import { breakRows, dayRows, hoursRows, type ShiftRecord, shiftRecord } from './shiftRecord';

const loadShift = (guid: string) => get('get_shift_by_id', guid, envelope(shiftRecord));

/** A shift's working hours and breaks. */
export function ShiftDetails({ route }: ScreenProps<'BPMAdminShiftDetails'>) {
  const { data, message, reload } = useRequest(loadShift, route.params?.guid_id ?? '');
  return (
    <Screen title="Shift Details" scroll>
      {data ? <Sections shift={data} /> : <LoadingOrError message={message} onRetry={reload} />}
    </Screen>
  );
}

function Sections({ shift }: { shift: ShiftRecord }) {
  const names = [
    ['Shift Name : ', shift.shift_name],
    ['Shift Code : ', shift.shift_code],
  ] as const;
  return (
    <>
      <HeaderBand facts={names} />
      <DetailCard title="DETAILS" rows={names} />
      <Card title="SHIFT HOURS">
        <DetailRows rows={hoursRows(shift)} />
        {shift.shift_hrs === hoursKind.different.id ? (
          <>
            <Text role="heading" strong>
              Shift hours day wise
            </Text>
            <DetailRows rows={dayRows(shift)} />
          </>
        ) : null}
      </Card>
      <DetailCard title="BREAK HOURS" rows={breakRows(shift)} />
    </>
  );
}
