import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Screen } from '@/core/frame/Screen';
import { colors, radius, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

const groups = {
  UpSync: ['Order sync', 'Return sync'],
  DownSync: ['Discount sync', 'Sales person sync'],
};

/** The backend has no sync operations: a tapped tile only spins. */
export function POSSync() {
  return (
    <Screen scroll title="Sync">
      {Object.entries(groups).map(([title, names]) => (
        <Card key={title} title={title}>
          <View style={styles.tiles}>
            {names.map((name) => (
              <SyncTile key={name} name={name} />
            ))}
          </View>
        </Card>
      ))}
    </Screen>
  );
}

const spinning = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 2000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

function SyncTile({ name }: { name: string }) {
  const [isSpinning, setSpinning] = useState(false);
  return (
    <Touchable aria-busy={isSpinning} onPress={() => setSpinning(true)} style={styles.tile}>
      <View style={styles.picture}>
        <Icon name="color-filter-outline" size={30} color={colors.brand} />
        <Animated.View style={[styles.mark, isSpinning && spinning]}>
          <Icon name="sync-sharp" size={22} color={colors.goodText} />
        </Animated.View>
      </View>
      <Text variant="caption" center>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row' },
  tile: { width: '25%', alignItems: 'center', gap: space(1), paddingTop: space(2) },
  picture: { padding: space(3), borderRadius: radius.card, backgroundColor: colors.brandSoft },
  mark: { position: 'absolute', top: -space(2), right: -space(2), borderRadius: 11, backgroundColor: colors.card },
});
