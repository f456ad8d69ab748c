import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { divider, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { ExpandHeading } from '@/core/widgets/ExpandHeading';
import { Chevron } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { TopMenuEntry, VerticalMenuEntry } from '../menu';
import { openProducts } from './openProducts';

/** One category of the top menu. Everything it shows came with that menu. */
export function EcomCategoryTree({ route }: ScreenProps<'EcomCategoryTree'>) {
  const category = route.params?.reference;
  return (
    <Screen title={category?.menu_widget_title ?? ''} scroll>
      {category ? <CategoryMenuAccordion dataRow={category} /> : null}
    </Screen>
  );
}

/** Groups of links, one open at a time. */
function CategoryMenuAccordion({ dataRow }: { dataRow: TopMenuEntry }) {
  const [opened, setOpened] = useState<number>();

  return dataRow.horizontal_menu.map(({ horizontal_menu_title, vertical_menu }, index) => {
    const isOpen = index === opened;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a group's `row_id` can be 0 or repeat
      <Card key={index} style={styles.group}>
        <ExpandHeading
          title={horizontal_menu_title}
          isOpen={isOpen}
          onPress={() => setOpened(isOpen ? undefined : index)}
          style={styles.heading}
        />
        {isOpen ? (
          <View>
            {vertical_menu.map((link, position) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: links have no id
              <Link key={position} link={link} />
            ))}
          </View>
        ) : null}
      </Card>
    );
  });
}

function Link({ link }: { link: VerticalMenuEntry }) {
  return (
    <Touchable onPress={() => openProducts(link, link.vertical_menu_title)} style={styles.link}>
      <Text style={styles.name}>{link.vertical_menu_title}</Text>
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  group: { gap: 0, padding: 0 },
  heading: { padding: space(4) },
  link: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: space(8),
    paddingRight: space(4),
    ...divider.top,
  },
  name: { flex: 1 },
});
