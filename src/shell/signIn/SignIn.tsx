import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { StatusStringConsts } from '@/core/constants/enums';
import { InputRow } from '@/core/forms/FormRows';
import { Button } from '@/core/widgets/Button';
import { tell, toast } from '@/platform/feedback';
import { settings } from '@/settings';
import { type AuthScreenProps, useAuth } from '../auth';
import { type ConfigData, readBinding } from './binding';
import { EntryFrame } from './EntryFrame';
import { openSession, requestSignIn } from './session';

export function SignIn({ navigation }: AuthScreenProps<'SignIn'>) {
  const auth = useAuth();
  const { busy, submit } = useSubmit();
  const [binding, setBinding] = useState<Partial<ConfigData>>();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInput>(null);

  useFocusEffect(
    useCallback(() => {
      readBinding().then(setBinding);
    }, []),
  );

  const signIn = () =>
    submit(async () => {
      if (!email || !password) return void tell('Enter Valid Username & Password!');
      const answer = await requestSignIn(email, password);
      if (!navigation.isFocused()) return;
      if (answer.outcome === 'refused') return void tell('InValid Credentials!', answer.reason);
      if (answer.outcome === 'unreachable') return toast(StatusStringConsts.networkErrorMessage);
      if (answer.outcome === 'late') return;
      const appType = await openSession(email, answer.user, auth.signOut, navigation.isFocused);
      if (appType !== undefined) auth.signIn({ appType });
    });

  return (
    <EntryFrame
      brand={binding}
      light={settings.lightBandAppKeys.includes(binding?.secretCode ?? '')}
      links={[
        { title: 'Configuration', onPress: () => navigation.navigate('Configuration', undefined, { pop: true }) },
        { title: 'OTP Login', onPress: () => navigation.navigate('OlvaneNumber') },
      ]}
    >
      <InputRow
        underlined
        icon="person-outline"
        label="Email / User Id"
        value={email}
        onChange={(text) => setEmail(text.trim())}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <InputRow
        ref={passwordField}
        underlined
        icon="lock-closed-outline"
        label="Password"
        value={password}
        onChange={(text) => setPassword(text.trim())}
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        onSubmitEditing={signIn}
      />
      <Button title="SignIn" busy={busy} onPress={signIn} />
    </EntryFrame>
  );
}
