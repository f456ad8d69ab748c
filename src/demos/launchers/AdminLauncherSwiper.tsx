import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Screen } from '@/core/frame/Screen';
import { TileGrid } from '@/core/homes/TileGroup';
import { colors, space } from '@/core/theme';
import { PageDots } from '@/core/widgets/PageDots';
import { SwipePager } from '@/core/widgets/SwipePager';
import { Text } from '@/core/widgets/Text';
import { frequentUseData, slidesData } from './launcherPages';

/** The store's forms, laid out like a phone's home screen. No screen links to it. */
export function AdminLauncherSwiper() {
  return (
    <Screen title="Admin">
      <Wallpaper />
      <SwipePager
        style={styles.pages}
        renderFooter={(current) => <PageDots count={slidesData.length} current={current} onBrand />}
      >
        {slidesData.map(({ name, data }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names repeat, and pages are never reordered
          <ScrollView key={index} contentContainerStyle={styles.page}>
            <Text role="heading" variant="title" tone="onBrand" center>
              {name}
            </Text>
            <TileGrid tiles={data} onBrand />
          </ScrollView>
        ))}
      </SwipePager>
      <View style={styles.dock}>
        <TileGrid tiles={frequentUseData} onBrand />
      </View>
    </Screen>
  );
}

function Wallpaper() {
  return (
    <View style={styles.wallpaper} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 100 200" preserveAspectRatio="xMidYMid slice">
        <Circle cx={105} cy={45} r={42} fill={colors.brandRaised} opacity={0.5} />
        <Circle cx={0} cy={150} r={60} fill={colors.brandRaised} opacity={0.5} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  wallpaper: { ...StyleSheet.absoluteFill, backgroundColor: colors.brand },
  pages: { flex: 1, paddingBottom: space(3) },
  page: { gap: space(4), padding: space(4) },
  dock: { paddingHorizontal: space(4), paddingVertical: space(3), backgroundColor: colors.onBrandWash },
});
