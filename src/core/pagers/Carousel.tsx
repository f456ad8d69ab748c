import { Children, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { IconButton } from '@/core/widgets/IconButton';
import { PageDots } from './PageDots';
import { SwipePager, type SwipePagerHandle } from './SwipePager';

/** Swiped slides as wide as the window, in a padded page. `arrows` adds previous and next buttons. */
export function Carousel({ arrows = false, children }: { arrows?: boolean; children: ReactNode }) {
  const pager = useRef<SwipePagerHandle>(null);
  const count = Children.count(children);

  const arrow = (label: string, icon: string, slide: number) =>
    arrows && (
      <IconButton
        label={label}
        icon={icon}
        color={colors.brand}
        disabled={slide < 0 || slide >= count}
        onPress={() => pager.current?.show(slide)}
      />
    );

  return (
    <SwipePager
      ref={pager}
      style={styles.carousel}
      pageStyle={styles.slide}
      renderFooter={(current) => (
        <View style={styles.controls}>
          {arrow('Previous', 'chevron-back', current - 1)}
          <PageDots count={count} current={current} />
          {arrow('Next', 'chevron-forward', current + 1)}
        </View>
      )}
    >
      {children}
    </SwipePager>
  );
}

/** A card as high as the other slides, with its content in the middle. */
export const CentredSlide = ({ children }: { children: ReactNode }) => <Card style={styles.centred}>{children}</Card>;

const styles = StyleSheet.create({
  carousel: { gap: space(1), marginHorizontal: -space(4) },
  slide: { paddingHorizontal: space(4), paddingVertical: space(1) },
  controls: { flexDirection: 'row', justifyContent: 'center', gap: space(4) },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
