import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { InputRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { colors, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import type { AuthScreenProps } from './screens';

/** One programme's sign-in by phone. Its codes have no service yet: these screens only collect and move on. */
export function OlvaneNumber({ navigation }: AuthScreenProps<'OlvaneNumber'>) {
  const [number, setNumber] = useState('');
  return (
    <Screen title="Verify Number" scroll>
      <PhoneIntro title="OTP Login" />
      <InputRow
        underlined
        icon="call-outline"
        placeholder="Enter Phone no."
        value={number}
        onChange={setNumber}
        keyboardType="number-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
      />
      <Button title="GET OTP" onPress={() => navigation.navigate('OlvaneOTP')} />
      <Button kind="text" title="Email Login" onPress={() => navigation.goBack()} />
    </Screen>
  );
}

export function OlvaneOTP() {
  return (
    <Screen title="Enter OTP" scroll>
      <PhoneIntro title="Enter your OTP" />
      <CodeInput />
      <Button title="Submit" />
      <Button kind="text" title="Resend OTP" />
    </Screen>
  );
}

function PhoneIntro({ title }: { title: string }) {
  return (
    <View style={styles.intro}>
      <View style={[styles.disc, styles.outer]}>
        <View style={[styles.disc, styles.middle]}>
          <View style={[styles.disc, styles.inner]}>
            <Icon name="phone-portrait-outline" size={36} color={colors.onBrand} />
          </View>
        </View>
      </View>
      <Text role="heading" variant="display" center style={styles.title}>
        {title}
      </Text>
      <Text tone="soft" center style={styles.promise}>
        Don't worry, we do not spam call!
      </Text>
    </View>
  );
}

const places = [0, 1, 2, 3];

/** Four boxes over one field, so that a code from a message fills them all. */
function CodeInput() {
  const [code, setCode] = useState('');
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.code}>
      {places.map((place) => (
        <View key={place} style={[styles.box, focused && place === Math.min(code.length, 3) && styles.current]}>
          <Text variant="figure">{code[place]}</Text>
        </View>
      ))}
      <TextInput
        aria-label="One-time code"
        value={code}
        onChangeText={(text) => setCode(text.replace(/\D/g, ''))}
        maxLength={places.length}
        keyboardType="phone-pad"
        autoComplete="sms-otp"
        textContentType="oneTimeCode"
        caretHidden
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { alignItems: 'center', paddingVertical: space(4) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.textSoft,
  },
  outer: { width: 136, height: 136, backgroundColor: colors.text },
  middle: { width: 108, height: 108 },
  inner: { width: 80, height: 80 },
  title: { marginTop: space(5) },
  promise: { marginTop: space(1) },
  code: { flexDirection: 'row', justifyContent: 'center', gap: space(3), marginBottom: space(3) },
  box: {
    width: 52,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.brand,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  current: { borderWidth: 2 },
  field: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0 },
});
