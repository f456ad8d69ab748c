import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';

type IconSet = ComponentType<{ name: string; size: number; color: string; allowFontScaling: boolean }> & {
  getRawGlyphMap(): Record<string, unknown>;
};

/** The families that menus can name. Each adds a font to the bundle, and loads with its first icon. */
const families: Record<string, () => IconSet> = {
  AntDesign: () => require('@expo/vector-icons/AntDesign').default,
  Feather: () => require('@expo/vector-icons/Feather').default,
  FontAwesome: () => require('@expo/vector-icons/FontAwesome').default,
  FontAwesome5: () => require('@expo/vector-icons/FontAwesome5').default,
  Fontisto: () => require('@expo/vector-icons/Fontisto').default,
  Ionicons: () => require('@expo/vector-icons/Ionicons').default,
  MaterialCommunityIcons: () => require('@expo/vector-icons/MaterialCommunityIcons').default,
  MaterialIcons: () => require('@expo/vector-icons/MaterialIcons').default,
  SimpleLineIcons: () => require('@expo/vector-icons/SimpleLineIcons').default,
};

/** Ionicons that menus and tables still call by an older name. */
const renamed: Record<string, string> = {
  chatboxes: 'chatbubbles',
  more: 'ellipsis-horizontal',
  undo: 'arrow-undo',
};

const neutral = 'ellipse-outline';

export interface IconProps {
  name: string;
  family?: string;
  size?: number;
  color?: string;
}

/** An icon by the name that a screen or its data gives; an unknown one renders as a plain circle. */
export function Icon({ name, family = 'Ionicons', size = 24, color = colors.text }: IconProps) {
  const { Family, glyph } = findIcon(family, name);
  return (
    // The box keeps the icon's place while its font loads.
    <View style={[styles.box, { width: size, height: size }]} aria-hidden>
      <Family name={glyph} size={size} color={color} allowFontScaling={false} />
    </View>
  );
}

/** Marks a row that opens something. */
export const Chevron = () => <Icon name="chevron-forward" size={18} color={colors.textSoft} />;

function findIcon(family: string, name: string) {
  const load = families[family];
  if (load && family !== 'Ionicons') {
    const Family = load();
    if (Object.hasOwn(Family.getRawGlyphMap(), name)) return { Family, glyph: name };
  }

  const Family = require('@expo/vector-icons/Ionicons').default as IconSet;
  const bare = name.replace(/^(ios|md)-/, '');
  const glyph = renamed[bare] ?? bare;
  return { Family, glyph: Object.hasOwn(Family.getRawGlyphMap(), glyph) ? glyph : neutral };
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
