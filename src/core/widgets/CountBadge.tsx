import { StyleSheet, Text, useWindowDimensions } from 'react-native';

/** The red number over a button's corner; `max` draws it as "99+". */
export function CountBadge({ count = 0, max = count > 99 }: { count?: number; max?: boolean }) {
  const { width, height } = useWindowDimensions();
  const box = max ? styles.pill : { minWidth: width / 25, height: height / 45, lineHeight: height / 45 };
  return (
    <Text style={[styles.badge, box]} allowFontScaling={false} numberOfLines={1}>
      {max ? '99+' : Math.trunc(count) || 0}
    </Text>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 5,
    right: 5,
    overflow: 'hidden',
    paddingHorizontal: 2,
    borderRadius: 10,
    backgroundColor: '#ff0000',
    color: '#ffffff',
    fontSize: 10,
    fontWeight: 'bold',
    textAlign: 'center',
    textAlignVertical: 'center',
  },
  pill: { minWidth: 22, height: 15, lineHeight: 15, borderRadius: 8 },
});
