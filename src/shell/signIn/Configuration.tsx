import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { StatusStringConsts } from '@/core/constants/enums';
import { InputRow } from '@/core/forms/FormRows';
import { logError } from '@/core/log';
import { SetGlobalConstantsAppType, SetGlobalConstantsOAuth } from '@/core/session/persistence';
import { Button } from '@/core/widgets/Button';
import { tell, toast } from '@/platform/feedback';
import { type AuthScreenProps, useAuth } from '../auth';
import { askForTenant, isComplete, readBinding, storeBinding } from './binding';
import { EntryFrame } from './EntryFrame';

const product = { companyName: 'KORVANTIS' };

/** Binds the device to the tenant of an app key. */
export function Configuration({ navigation }: AuthScreenProps<'Configuration'>) {
  const auth = useAuth();
  const { busy, submit } = useSubmit();
  const [secretCode, setSecretCode] = useState('');
  /** The app key last asked for: leaving the field asks only for a new one. */
  const asked = useRef('');

  useFocusEffect(
    useCallback(() => {
      readBinding().then(({ secretCode: stored = '' }) => {
        asked.current = stored;
        setSecretCode((typed) => typed || stored);
      });
    }, []),
  );

  const apply = () =>
    submit(async () => {
      if (!secretCode) return toast('Please enter AppKey!');
      asked.current = secretCode;

      const tenant = await askForTenant(secretCode).catch((error) => logError(error, 'Configuration'));
      if (!navigation.isFocused()) return;
      if (!tenant) return toast(StatusStringConsts.networkErrorMessage);
      if (tenant.api_status_id !== StatusStringConsts.successStatusId) {
        return toast(tenant.status_message || StatusStringConsts.errorMessage);
      }
      if (!tenant.DatabaseName) return toast('Invalid app secret key');
      if (!isComplete(tenant)) return void tell('Fill mandatory fields');

      const { AppType, InterfaceType } = await storeBinding(secretCode, tenant);
      await Promise.all([SetGlobalConstantsOAuth(), SetGlobalConstantsAppType()]);
      if (InterfaceType.toUpperCase() === 'RNW') auth.signIn({ appType: AppType });
      else navigation.navigate('SignIn', undefined, { pop: true });
    });

  return (
    <EntryFrame brand={product}>
      <InputRow
        underlined
        icon="key-outline"
        label="APP KEY"
        placeholder="Please enter app key here"
        value={secretCode}
        onChange={(text) => setSecretCode(text.trim())}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="go"
        onSubmitEditing={apply}
        onBlur={() => {
          if (secretCode && secretCode !== asked.current && navigation.isFocused()) apply();
        }}
      />
      <Button title="APPLY" busy={busy} onPress={apply} />
    </EntryFrame>
  );
}
