import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';
import { PageDots } from './PageDots';
import { SwipePager } from './SwipePager';

/** Whole pictures, one per page, with page dots. An empty address shows the placeholder. */
export function PicturePager({ uris, height }: { uris: readonly (string | null)[]; height: number }) {
  const [width, setWidth] = useState(0);
  const pages = uris.map((uri, index) => ({ uri, index }));
  const renderDots = (current: number) => (
    <View style={styles.overlay}>
      <PageDots count={pages.length} current={current} />
    </View>
  );

  return (
    <View style={[styles.frame, { height }]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <SwipePager width={width} renderFooter={renderDots}>
        {pages.map(({ uri, index }) => (
          <Picture
            key={index}
            uri={uri}
            fit="contain"
            label={`Picture ${index + 1} of ${pages.length}`}
            style={[styles.picture, { height }]}
          />
        ))}
      </SwipePager>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card },
  picture: { width: '100%', borderRadius: 0, backgroundColor: 'transparent' },
  overlay: { position: 'absolute', bottom: space(3), alignSelf: 'center' },
});
