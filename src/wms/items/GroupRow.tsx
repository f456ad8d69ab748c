import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Chevron, Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { rowStyles } from './LineRow';
import type { Group } from './records';

interface GroupRowProps {
  group: Group;
  title: string;
  isChosen: boolean;
  /** The text always chooses the row; the picture of the chosen one clears the choice. */
  onChoose: (group: Group | undefined) => void;
}

/** A box or a storage location. */
export function GroupRow({ group, title, isChosen, onChoose }: GroupRowProps) {
  return (
    <Card inList style={[rowStyles.card, isChosen && styles.chosen]}>
      <Touchable
        role="checkbox"
        aria-label={title}
        aria-checked={isChosen}
        onPress={() => onChoose(isChosen ? undefined : group)}
      >
        <Picture uri={group.image_url} />
        {isChosen && (
          <View style={styles.mark}>
            <Icon name="checkmark" size={32} color={colors.onBrand} />
          </View>
        )}
      </Touchable>
      <Touchable onPress={() => onChoose(group)} style={styles.opener}>
        <View style={styles.texts}>
          <Text variant="title" numberOfLines={1}>
            {title}
          </Text>
          <View style={rowStyles.facts}>
            <Fact label="Items:" value={group.total_items} />
            <Fact label="Qty:" value={group.quantity} />
          </View>
        </View>
        <Chevron />
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  chosen: { backgroundColor: colors.brandSoft },
  mark: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.dim,
  },
  opener: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingLeft: space(1) },
  texts: { flex: 1, gap: 2 },
});
