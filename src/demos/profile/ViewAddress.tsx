/*
 * Lists two sample addresses as cards, each with the same three actions, and marks the default
 * one. The actions do nothing, while the footer button opens the form for a new address. The data
 * is constant, so the list never changes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { RecordRow } from '@/core/lists/RecordRow';
import { RowActions } from '@/core/lists/RowActions';
import { go } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { noEffect } from '../noEffect';

/**
 * The field names, including the capital in State, are the ones that the list destructures below.
 */
const sample = {
  name: 'Meera Nair',
  houseNumber: '12-4',
  street: 'Lake View Road',
  pinCode: '560034',
  district: 'Bengaluru',
  State: 'Karnataka',
  mobileNo: '5550100123',
};

const addresses = [
  { ...sample, id: 1, defaultAddress: true },
  { ...sample, id: 2, defaultAddress: false },
];

/**
 * Built once and shared by both cards, so an action does not know which address it belongs to.
 * "MARK AS DEFAULT", the longest title, gets 2 of the 4 shares and the others 1 each.
 */
const actions = ['EDIT', 'MARK AS DEFAULT', 'DELETE'].map((title) => ({
  shares: title === 'MARK AS DEFAULT' ? 2 : 1,
  title,
  danger: title === 'DELETE',
  onPress: noEffect,
}));

/** A sketch of an address book. */
export function ViewAddress() {
  // The sample gives the lines "H.No12-4, Lake View Road, 560034,", "Bengaluru, Karnataka," and
  // "Mobile No: 5550100123.". The screen is not told to scroll, so the list brings its own
  // ScrollView and the footer stays outside it.
  return (
    <Screen title="Address" footer={<Button title="ADD NEW ADDRESS" onPress={() => go('AddAddress')} />}>
      <ScrollView contentContainerStyle={styles.list}>
        {addresses.map(({ id, name, houseNumber, street, pinCode, district, State, mobileNo, defaultAddress }) => (
          <RecordRow
            key={id}
            wide
            title={name}
            lines={[`H.No${houseNumber}, ${street}, ${pinCode},`, `${district}, ${State},`, `Mobile No: ${mobileNo}.`]}
            right={defaultAddress ? <DefaultMark /> : null}
            footer={<RowActions actions={actions} />}
          />
        ))}
      </ScrollView>
    </Screen>
  );
}

/**
 * The icon alone says nothing to a screen reader, so the wrapper is made one accessible element
 * with a label.
 */
function DefaultMark() {
  return (
    <View accessible role="img" aria-label="Default address">
      <Icon name="checkmark-circle" size={20} color={colors.brand} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: space(1), paddingVertical: space(3) } });
