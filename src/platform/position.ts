import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

export type Coordinate = { latitude: number; longitude: number };
export type Position = { coords: Coordinate & { accuracy: number | null }; timestamp: number };
type PositionOptions = {
  highAccuracy: boolean;
  timeout: number;
  maximumAge: number;
  /** For readings on a timer: while location is off, Android would show its "turn on" dialog for every one. */
  silent?: boolean;
};

/** Reads the position once. Fails with an error that carries a `code` and a message. */
export async function readPosition({ highAccuracy, timeout, maximumAge, silent }: PositionOptions): Promise<Position> {
  const known = await getLastKnownPositionAsync({ maxAge: maximumAge });
  if (known) {
    return known;
  }
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(Object.assign(new Error('Location request timed out'), { code: 3 })), timeout);
  });
  const found = getCurrentPositionAsync({
    accuracy: highAccuracy ? Accuracy.High : Accuracy.Balanced,
    mayShowUserSettingsDialog: !silent,
  });
  return Promise.race([found, tooLate]).finally(() => clearTimeout(timer));
}
