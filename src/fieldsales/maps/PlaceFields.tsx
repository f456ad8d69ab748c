import { StyleSheet, View } from 'react-native';
import { PickRow } from '@/core/forms/FormRows';
import { go } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import type { Coordinate } from '@/platform/position';

/** The texts of a journey's two ends. */
type Places = { from: string; to: string };

export const noPlaces: Places = { from: '', to: '' };

export type OnPlace = (flag: keyof Places, description: string, coordinate: Coordinate) => void;

const fields = [
  { flag: 'from', placeholder: 'Enter starting..', icon: 'radio-button-on-outline' },
  { flag: 'to', placeholder: 'Enter destination..', icon: 'location-outline' },
] as const;

/** The start and the destination; each opens the address search. */
export function PlaceFields({ places, onPlace }: { places: Places; onPlace: OnPlace }) {
  return (
    <View style={styles.fields}>
      {fields.map(({ flag, ...field }) => (
        <PickRow
          key={flag}
          {...field}
          value={places[flag]}
          onPress={() => go('AutoComplete', { flag, address: places[flag], addressBackF: onPlace })}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: space(2), paddingHorizontal: space(4), paddingVertical: space(3) } });
