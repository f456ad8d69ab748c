import { useRef, useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { StatusStringConsts } from '@/core/constants/enums';
import { useFocus } from '@/core/focus/useFocus';
import { useRendered } from '@/core/focus/useRendered';
import { InputRow } from '@/core/forms/FormRows';
import { logError } from '@/core/log';
import { useAuth } from '@/core/session/auth';
import { readBinding } from '@/core/session/binding';
import { Button } from '@/core/widgets/Button';
import { tell, toast } from '@/platform/feedback';
import { isComplete, requestAppConfig, storeBinding } from './binding';
import { EntryFrame } from './EntryFrame';
import { webStartOf } from './launch';
import type { AuthScreenProps } from './screens';

const product = { companyName: 'KORVANTIS' };

/** Binds the device to the tenant of an app key. */
export function Configuration({ navigation }: AuthScreenProps<'Configuration'>) {
  const auth = useAuth();
  const { busy, submit } = useSubmit();
  const [secretCode, setSecretCode] = useState('');
  /** Leaving the field sends a request only for an app key other than this one. */
  const lastRequested = useRef('');

  useFocus(() => {
    readBinding().then(({ secretCode: stored }) => {
      lastRequested.current = stored;
      setSecretCode((typed) => typed || stored);
    });
  });

  const apply = () =>
    submit(async () => {
      if (!secretCode) return toast('Please enter AppKey!');
      lastRequested.current = secretCode;

      const tenant = await requestAppConfig(secretCode).catch(reportFailure);
      if (!tenant || !navigation.isFocused()) return;
      if (tenant.api_status_id !== StatusStringConsts.successStatusId) {
        return toast(tenant.status_message || StatusStringConsts.errorMessage);
      }
      if (!tenant.DatabaseName) return toast('Invalid app secret key');
      if (!isComplete(tenant)) return void tell('Fill mandatory fields');

      const { AppType, InterfaceType } = await storeBinding(secretCode, tenant);
      const start = InterfaceType.toUpperCase() === 'RNW' ? webStartOf(AppType) : 'SignIn';
      if (start === 'webHome') return auth.signIn({ appType: AppType });
      // Opens the screen that says so.
      if (!start) return auth.signIn({ appType: '' });
      // As after a launch, or "Back" couldn't leave this screen when it opens again. With a fresh sign-in screen: one
      // further down holds the previous tenant's credentials, and may await its response.
      navigation.reset({ index: 1, routes: [{ name: 'WebAuthLoading' }, { name: start }] });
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
        onBlur={useRendered(() => {
          if (secretCode && secretCode !== lastRequested.current && navigation.isFocused()) apply();
        })}
      />
      <Button title="APPLY" busy={busy} onPress={apply} />
    </EntryFrame>
  );
}

function reportFailure(error: unknown) {
  logError(error, 'Configuration');
  toast(error instanceof SyntaxError ? StatusStringConsts.errorMessage : StatusStringConsts.networkErrorMessage);
}
