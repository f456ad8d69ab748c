/*
 * Draws a home-screen-like launcher from the lists in launcherPages: a wallpaper, a pager with one
 * scrolling page per slide, and a dock of frequent tiles below it. The pager hands its current
 * position to the footer, which draws one dot per slide. Nothing is kept in state here, so pages
 * and tiles change only with those lists.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Screen } from '@/core/frame/Screen';
import { TileGrid } from '@/core/homes/TileGroup';
import { PageDots } from '@/core/pagers/PageDots';
import { SwipePager } from '@/core/pagers/SwipePager';
import { colors, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Image } from '@/platform/ui/Image';
import { noEffect } from '../noEffect';
import { backgroundImageUrl, frequentUseData, type Slide, slides, slidesData } from './launcherPages';

/** The store's forms, laid out like a phone's home screen. No screen links to it. */
export function AdminLauncherSwiper() {
  // The wallpaper comes first because later siblings are painted over it, and it fills its parent
  // by absolute position instead of taking a share of the column.
  return (
    <Screen title="Admin">
      <Wallpaper />
      <SwipePager
        style={styles.pages}
        renderFooter={(current) => <PageDots count={slides.length} current={current} onBrand />}
      >
        {slides.map(({ id, index }) => {
          // The lookup by position can give undefined as far as the types know, so a slide without
          // data renders nothing. The key is the id, since two slides are both named "Useful
          // Forms".
          const slide = slidesData.data[index];
          return slide && <Page key={id} {...slide} />;
        })}
      </SwipePager>
      <View style={styles.dock}>
        <TileGrid tiles={frequentUseData} onBrand />
      </View>
    </Screen>
  );
}

/**
 * A slide with an empty list still gives a page, with its heading above an empty grid.
 */
function Page({ name, data }: Slide) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="heading" variant="title" tone="onBrand" center>
        {name}
      </Text>
      <TileGrid tiles={data} onBrand />
    </ScrollView>
  );
}

/** The build's photograph, dimmed for the white labels, or a pattern when there is none. */
function Wallpaper() {
  // "slice" scales the 100 by 200 drawing until it covers the screen and crops the rest, so no
  // edge stays bare.
  return (
    <View style={styles.wallpaper} aria-hidden>
      {backgroundImageUrl ? (
        <Image uri={backgroundImageUrl} fit="cover" onError={noEffect} style={styles.photo} />
      ) : (
        <Svg width="100%" height="100%" viewBox="0 0 100 200" preserveAspectRatio="xMidYMid slice">
          <Circle cx={105} cy={45} r={42} fill={colors.brandRaised} opacity={0.5} />
          <Circle cx={0} cy={150} r={60} fill={colors.brandRaised} opacity={0.5} />
        </Svg>
      )}
    </View>
  );
}

/**
 * The photo is drawn at a quarter of its strength over the brand colour, which is what dims it.
 */
const styles = StyleSheet.create({
  wallpaper: { ...StyleSheet.absoluteFill, backgroundColor: colors.brand },
  photo: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  pages: { flex: 1, paddingBottom: space(3) },
  page: { gap: space(4), padding: space(4) },
  dock: { paddingHorizontal: space(4), paddingVertical: space(3), backgroundColor: colors.onBrandWash },
});
