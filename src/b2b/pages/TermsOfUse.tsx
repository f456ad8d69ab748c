import { Screen } from '@/core/frame/Screen';
import { useTenant } from '@/core/session/useTenant';
import { WebPage } from '@/platform/webView/webPage';
import { settings } from '@/settings';

export function TermsOfUse() {
  const { secretCode } = useTenant();
  const { appKey, page } = settings.scannerTest;
  const address = appKey && page && secretCode === appKey ? page : settings.privacyPolicy;
  return (
    <Screen title="Terms Of Use">
      <WebPage key={address} uri={address} scaleToFit={false} />
    </Screen>
  );
}
