import { StyleSheet, View } from 'react-native';
import { openByName } from '@/core/navigation/navigation';
import { useAuth } from '@/core/session/auth';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

/** Shown instead of a web page that failed to load, before a sign-in and inside a home. */
export function WebError({ onRetry }: { onRetry?: () => void }) {
  const { clearConfig } = useAuth();
  // Inside a home the reset itself leads there: the name is unknown until the sign-in side is back.
  const openConfiguration = () => clearConfig().then((isReset) => isReset && openByName('Configuration'));

  return (
    <View style={styles.panel}>
      <View style={styles.picture}>
        <View style={[styles.ring, styles.outer]}>
          <View style={[styles.ring, styles.inner]}>
            <Icon name="cloud-offline-outline" size={72} color={colors.brand} />
          </View>
        </View>
        <Text variant="title">The page could not be loaded</Text>
      </View>
      <View style={styles.buttons}>
        {onRetry && <Button title="Try again" onPress={onRetry} />}
        <Button kind={onRetry ? 'outline' : 'primary'} title="GO TO CONFIGURATION" onPress={openConfiguration} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', backgroundColor: colors.card },
  buttons: { alignSelf: 'stretch', gap: space(3), padding: space(4) },
  picture: { flex: 1, gap: space(6), alignItems: 'center', justifyContent: 'center' },
  ring: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  outer: { width: 220, height: 220, backgroundColor: colors.page },
  inner: { width: 156, height: 156, backgroundColor: colors.brandSoft },
});
