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

/** Reads the position once, within the timeout. Fails with an error that carries a `code` and a message. */
export function readPosition({ timeout, ...options }: PositionOptions): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(Object.assign(new Error('Location request timed out'), { code: 3 })), timeout);
  });
  return Promise.race([knownOrCurrent(options), tooLate]).finally(() => clearTimeout(timer));
}

const knownOrCurrent = async ({ highAccuracy, maximumAge, silent }: Omit<PositionOptions, 'timeout'>) =>
  (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
  getCurrentPositionAsync({
    accuracy: highAccuracy ? Accuracy.High : Accuracy.Balanced,
    mayShowUserSettingsDialog: !silent,
  });
