import { Children, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { IconButton } from '@/core/widgets/IconButton';
import { PageDots } from '@/core/widgets/PicturePager';

/** Swiped slides as wide as the window, for a scrolling `Screen`. `arrows` adds previous and next buttons. */
export function Carousel({ arrows = false, children }: { arrows?: boolean; children: ReactNode }) {
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const count = Children.count(children);

  const arrow = (label: string, icon: string, slide: number) =>
    arrows && (
      <IconButton
        label={label}
        icon={icon}
        color={colors.brand}
        disabled={slide < 0 || slide >= count}
        onPress={() => strip.current?.scrollTo({ x: slide * width })}
      />
    );

  return (
    <View style={styles.carousel}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {Children.map(children, (slide) => (
          <View style={[styles.slide, { width }]}>{slide}</View>
        ))}
      </ScrollView>
      <View style={styles.controls}>
        {arrow('Previous', 'chevron-back', current - 1)}
        <PageDots count={count} current={current} />
        {arrow('Next', 'chevron-forward', current + 1)}
      </View>
    </View>
  );
}

/** A card as high as the other slides, with its content in the middle. */
export const CentredSlide = ({ children }: { children: ReactNode }) => <Card style={styles.centred}>{children}</Card>;

const styles = StyleSheet.create({
  carousel: { gap: space(1), marginHorizontal: -space(4) },
  slide: { flexGrow: 1, paddingHorizontal: space(4), paddingVertical: space(1) },
  controls: { flexDirection: 'row', justifyContent: 'center', gap: space(4) },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
