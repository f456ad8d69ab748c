import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { NextLabel } from '@/product/public';
import { settings } from '@/settings';

/** Replaces a look-up whose code the backend refuses. */
export function DeviceNotFound({ navigation, route }: ScreenProps<'DeviceNotFound'>) {
  const { searchingFor, reason, fromFlag } = route.params ?? {};
  return (
    <>
      {fromFlag === 'scan' && <NextLabel navigation={navigation} />}
      <Screen
        title="Not Found"
        scroll
        footer={<Button title="Try different item" onPress={() => navigation.goBack()} />}
      >
        <View style={styles.middle}>
          <View role="status" accessible style={styles.lines}>
            <Text variant="large" tone="soft" center>
              Your search for
            </Text>
            <Text variant="display" tone="brand" center selectable>
              {searchingFor || ' '}
            </Text>
            <Text variant="heading" center>
              Not Found!
            </Text>
            {reason ? <Text center>{reason}</Text> : null}
          </View>
          <Illustration />
        </View>
      </Screen>
    </>
  );
}

function Illustration() {
  const { height } = useWindowDimensions();
  if (settings.notFoundPicture) {
    return <Picture uri={settings.notFoundPicture} fit="contain" style={[styles.picture, { height: height / 2 }]} />;
  }
  return (
    <View style={styles.circle}>
      <Icon name="barcode-outline" size={88} color={colors.textSoft} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(6) },
  lines: { alignSelf: 'stretch', gap: space(2) },
  picture: { width: '100%', backgroundColor: 'transparent' },
  circle: {
    width: 160,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 80,
    backgroundColor: colors.line,
  },
});
