import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';
import { Badge, type BadgeProps } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';

export interface RecordRowProps {
  title: string;
  /** Further lines; empty ones are left out. */
  lines?: (string | false | null | undefined)[];
  badge?: BadgeProps;
  /** Address of a picture; '' draws the stand-in, absent draws none. */
  picture?: string;
  /** Stands at the right end, in place of the chevron. */
  right?: ReactNode;
  /** For lists to choose from: whether this row is chosen. */
  selected?: boolean;
  onPress?: () => void;
  /** Stands under the lines, such as a progress bar. */
  children?: ReactNode;
  /** Buttons of the record's own, in the same card below what `onPress` covers. */
  footer?: ReactNode;
}

/** One record of a list, as a card. */
export function RecordRow({
  title,
  lines,
  badge,
  picture,
  right,
  selected,
  onPress,
  children,
  footer,
}: RecordRowProps) {
  const state = badge?.text ? <Badge {...badge} /> : null;
  const isStateBelow = (badge?.text.length ?? 0) > shortState;
  const shown = lines?.filter((line) => typeof line === 'string' && line !== '') as string[] | undefined;
  const row = (
    <Pressable
      role={onPress && (selected === undefined ? 'button' : 'checkbox')}
      aria-checked={selected}
      disabled={!onPress}
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [
        styles.row,
        !footer && styles.card,
        selected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      {picture === undefined ? null : <Picture uri={picture} size={56} />}
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        {shown?.map((line, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
          <Text key={place} style={styles.line} numberOfLines={2}>
            {line}
          </Text>
        ))}
        {isStateBelow ? <View style={styles.below}>{state}</View> : null}
        {children}
      </View>
      {isStateBelow ? null : state}
      {right ?? <Ending selected={selected} opens={Boolean(onPress)} />}
    </Pressable>
  );
  return footer ? (
    <View style={styles.card}>
      {row}
      {footer}
    </View>
  ) : (
    row
  );
}

/** Letters that fit beside the texts; a longer state stands below them. */
const shortState = 12;

function Ending({ selected, opens }: { selected?: boolean; opens: boolean }) {
  if (selected !== undefined) {
    const name = selected ? 'checkmark-circle' : 'ellipse-outline';
    return <Icon name={name} size={24} color={selected ? colors.brand : colors.textSoft} />;
  }
  return opens ? <Icon name="chevron-forward" size={18} color={colors.textSoft} /> : null;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderRadius: radius.card,
  },
  card: {
    marginHorizontal: space(4),
    marginVertical: space(1),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
  selected: { backgroundColor: colors.brandSoft },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
  line: { color: colors.textSoft, fontSize: FontSize.m },
  below: { alignItems: 'flex-start', marginTop: 2 },
});
