import type { UserData } from '@/core/session/user';
import { dateTimeText } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';

export const shipmentLeg = s.record({
  sourceLocId: s.text,
  sourceLocName: s.text,
  destinationLocId: s.text,
  destinationLocName: s.text,
  pickedAt: s.text,
  deliveredAt: s.text,
  numberOfCartons: s.text,
  status: s.text,
});
type ShipmentLeg = s.Of<typeof shipmentLeg>;

/** One location on a shipment's timeline. */
export type Stop = { place: string; isDelivered: boolean; details: [label: string, value: string][] };

type Store = Pick<UserData, 'StoreCode' | 'StoreName'>;

const longestTrack = 3;

/** The timelines of a shipment: one of all legs if a single leg leaves the source, or else one for each that does. */
export function tracksOf(legs: ShipmentLeg[], sourceId: string, store: Store): Stop[][] {
  const origins = legs.filter(({ sourceLocId }) => sourceLocId === sourceId);
  const tracks = origins.length === 1 ? [legs] : follow(origins, legs);
  return tracks.map((track) => withStore(track, store).map((leg, position) => stopOf(leg, position, store)));
}

/** Each origin with its onward legs. A leg that one track has taken isn't offered to the next. */
function follow(origins: ShipmentLeg[], legs: ShipmentLeg[]) {
  const pool = new Set(legs);
  return origins.map((origin) => {
    const track: ShipmentLeg[] = [];
    for (let leg: ShipmentLeg | undefined = origin; leg && track.length < longestTrack; leg = onwardFrom(leg, pool)) {
      track.push(leg);
      pool.delete(leg);
    }
    return track;
  });
}

const onwardFrom = ({ destinationLocId }: ShipmentLeg, pool: Set<ShipmentLeg>) =>
  [...pool].find(({ sourceLocId }) => sourceLocId === destinationLocId);

const isStore = (code: string, { StoreCode }: Store) => code !== '' && code === StoreCode;

/** A leg is shown where it starts, so a track that reaches the store needs one more entry. */
function withStore(track: ShipmentLeg[], store: Store) {
  const last = track.at(-1);
  if (!last || !isStore(last.destinationLocId, store)) return track;
  const arrival = { ...last, sourceLocId: last.destinationLocId, pickedAt: last.deliveredAt };
  return track.length === 1 && !last.sourceLocId
    ? [{ ...arrival, sourceLocName: store.StoreName }]
    : [...track, { ...arrival, sourceLocName: last.destinationLocName }];
}

function stopOf(leg: ShipmentLeg, position: number, store: Store): Stop {
  const atStore = isStore(leg.sourceLocId, store);
  const details: Stop['details'] = [
    ['Delivery On:', atStore ? dateTimeText(leg.pickedAt) : ''],
    ['Received On:', !atStore && position > 0 ? dateTimeText(leg.pickedAt) : ''],
    ['Dispatched On:', atStore ? '' : dateTimeText(leg.deliveredAt)],
    ['No of Cartons:', leg.numberOfCartons],
  ];
  return {
    place: withCode(leg.sourceLocName, leg.sourceLocId),
    isDelivered: leg.status === 'DELIVERED',
    details: details.filter(([, value]) => value),
  };
}
