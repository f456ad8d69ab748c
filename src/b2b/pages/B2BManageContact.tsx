import { Screen } from '@/core/frame/Screen';
import { Card } from '@/core/widgets/Card';
import { DetailRows } from '@/core/widgets/DetailRows';
import { settings } from '@/settings';

export function B2BManageContact() {
  const { email, mobile, fax } = settings.contact;
  return (
    <Screen title="Contact" scroll>
      <Card>
        <DetailRows
          rows={[
            ['Email: ', email],
            ['Mobile: ', mobile],
            ['Fax: ', fax],
          ]}
        />
      </Card>
    </Screen>
  );
}
