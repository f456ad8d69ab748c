import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { StyleSheet, View } from 'react-native';
import { SwitchRow } from '@/core/forms/FormRows';
import { SetAsyncIsScanDevice } from '@/core/session/persistence';
import { GetGlobalConstants, SetGlobalConstants, useSession } from '@/core/session/session';
import { colors, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { DrawerFrame } from './DrawerFrame';
import { drawerFixedRows, drawerModuleRows } from './drawerRows';

/** The drawer of nearly everyone: modules, scanner switch, privacy page, sign-out, version and updates. */
export function DrawerContent({ navigation }: DrawerContentComponentProps) {
  return (
    <DrawerFrame
      navigation={navigation}
      modules={drawerModuleRows}
      rows={drawerFixedRows}
      showsCurrent
      extraOf={({ label }) => label.toLowerCase() === 'wms' && <ScanDeviceSwitch />}
      footer={<VersionLine />}
    />
  );
}

/** On for hand-held scanners: the scan screens then take typed text instead of the camera. */
function ScanDeviceSwitch() {
  const isScanDevice = useSession((session) => session.isScanDevice);
  return (
    <View style={styles.switch}>
      <SwitchRow
        compact
        label="HHSD"
        value={isScanDevice}
        onChange={(value) => {
          SetGlobalConstants({ isScanDevice: value });
          SetAsyncIsScanDevice();
        }}
      />
    </View>
  );
}

function VersionLine() {
  const version = useSession((session) => session.AppVersion);
  return (
    <Touchable
      aria-label={`Version ${version}, check for updates`}
      onPress={() => GetGlobalConstants().GlobalUIContexts.CodePushSyncDialogUpdateF()}
      style={styles.version}
    >
      <Text variant="caption" tone="soft">
        Version {version}
      </Text>
      <Text variant="caption" tone="brand" strong>
        Check for updates
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  switch: { paddingRight: space(2) },
  version: {
    minHeight: touch.button,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
    paddingHorizontal: space(4),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
