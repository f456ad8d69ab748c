import { Screen } from '@/core/frame/Screen';
import { DetailCard } from '@/core/widgets/DetailRows';
import { settings } from '@/settings';

export function B2BManageContact() {
  const { email, mobile, fax } = settings.contact;
  return (
    <Screen title="Contact" scroll>
      <DetailCard
        rows={[
          ['Email: ', email],
          ['Mobile: ', mobile],
          ['Fax: ', fax],
        ]}
      />
    </Screen>
  );
}
