import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark } from '@/core/forms/Option';
import { colors, radius, shadow, space } from '@/core/theme';
import { type BadgeProps, LineWithBadge } from '@/core/widgets/Badge';
import { Chevron, Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** A plain text, or a soft label (which may be empty) with its dark value. */
export type RecordLine = string | readonly [label: string, value: string | number];

interface RecordRowProps {
  title: string;
  /** For a title in free text that can't be read anywhere else: it isn't cut after two lines. */
  fullTitle?: boolean;
  /** A small line above the title, for an id that is too long to be read. */
  reference?: string;
  /** Empty texts and pairs without a value are left out. */
  lines?: readonly (RecordLine | false | null | undefined)[];
  /** The record's status, at the end of its first line. */
  badge?: BadgeProps;
  /** A date or time, at the right end before the chevron. */
  time?: string;
  /** Rendered on a tile while there is no picture. */
  icon?: string;
  /** Address of a picture; '' renders the icon or else the placeholder, undefined no picture. */
  picture?: string;
  /** Rendered at the right end, in place of the chevron. */
  right?: ReactNode;
  /** One icon button before the chevron or `right`. Buttons with a title go in `footer`, as `RowActions`. */
  action?: ReactNode;
  /** For lists to choose from: whether this row is chosen. */
  selected?: boolean;
  onPress?: () => void;
  /** For long lines: the picture, the badge and the chevron go beside the title, and the lines get the whole width. */
  wide?: boolean;
  /** Rendered under the lines, such as a progress bar. */
  children?: ReactNode;
  /** Buttons of the record's own, in the same card below what `onPress` covers. */
  footer?: ReactNode;
}

/** One record of a list, as a card. */
export function RecordRow({
  title,
  fullTitle = false,
  reference,
  lines,
  badge,
  time,
  icon,
  picture,
  right,
  action,
  selected,
  onPress,
  wide = false,
  children,
  footer,
}: RecordRowProps) {
  const hasButtons = Boolean(footer || action);
  const look = [styles.row, !hasButtons && styles.card, selected && styles.selected];
  const thumbnail = <Thumbnail picture={picture} icon={icon} />;
  const ending = (
    <>
      {time ? (
        <Text variant="caption" tone="soft" maxFontSizeMultiplier={1.2} style={onPress && styles.timeBeforeChevron}>
          {time}
        </Text>
      ) : null}
      {action ? <View style={styles.actionSpace} /> : null}
      {right ?? <Ending selected={selected} opens={Boolean(onPress)} />}
    </>
  );
  const content = (
    <>
      {wide ? null : thumbnail}
      <View style={styles.texts}>
        {reference ? (
          <LineWithBadge badge={badge}>
            <Text variant="caption" tone="soft" numberOfLines={1}>
              {reference}
            </Text>
          </LineWithBadge>
        ) : null}
        <View style={styles.top}>
          {wide ? thumbnail : null}
          <View style={styles.title}>
            <LineWithBadge badge={reference ? undefined : badge}>
              <Text variant="title" numberOfLines={fullTitle ? undefined : 2}>
                {title}
              </Text>
            </LineWithBadge>
          </View>
          {wide ? ending : null}
        </View>
        {lines?.map((line, place) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: a line has no identity but its position
          line ? <Line key={place} line={line} /> : null,
        )}
        {children}
      </View>
      {wide ? null : ending}
    </>
  );
  const row = onPress ? (
    <Touchable
      role={selected === undefined ? 'button' : 'checkbox'}
      aria-checked={selected}
      onPress={onPress}
      style={look}
    >
      {content}
    </Touchable>
  ) : (
    <View style={look}>{content}</View>
  );
  return hasButtons ? (
    <View style={styles.card}>
      {row}
      {/* Laid over the row, since a button must not contain another. */}
      {action ? <View style={styles.action}>{action}</View> : null}
      {footer}
    </View>
  ) : (
    row
  );
}

function Thumbnail({ picture, icon }: Pick<RecordRowProps, 'picture' | 'icon'>) {
  if (icon && !picture) {
    return (
      <View style={styles.tile}>
        <Icon name={icon} size={22} color={colors.brand} />
      </View>
    );
  }
  return picture === undefined ? null : <Picture uri={picture} size={thumbnailSize} />;
}

const thumbnailSize = 44;

function Line({ line }: { line: RecordLine }) {
  if (line[1] === '') return null;
  return (
    <Text tone="soft" numberOfLines={2}>
      {typeof line === 'string' ? (
        line
      ) : (
        <>
          {line[0] && `${line[0]} `}
          <Text>{line[1]}</Text>
        </>
      )}
    </Text>
  );
}

function Ending({ selected, opens }: { selected?: boolean; opens: boolean }) {
  if (selected !== undefined) return <CheckMark checked={selected} multiple />;
  return opens ? <Chevron /> : null;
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
  timeBeforeChevron: { marginRight: -space(2) },
  actionSpace: { width: space(8) },
  action: { position: 'absolute', top: 0, bottom: 0, right: space(10), justifyContent: 'center' },
  selected: { backgroundColor: colors.brandSoft },
  tile: {
    width: thumbnailSize,
    height: thumbnailSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  title: { flex: 1 },
  texts: { flex: 1, gap: space(1) },
});
