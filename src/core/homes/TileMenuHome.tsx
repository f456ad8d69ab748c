import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useDeferredValue, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useUser } from '@/core/session/session';
import { placeOf } from '@/core/session/user';
import { useTenant } from '@/core/session/useTenant';
import { colors, space } from '@/core/theme';
import { Logo } from '@/core/widgets/Logo';
import { Text } from '@/core/widgets/Text';
import { settings } from '@/settings';
import { MainHomeHeader } from './MainHomeHeader';
import { TileGroup, type TileSection } from './TileGroup';

interface TileMenuHomeProps {
  /** The module, under the company's name. */
  title: string;
  sections: readonly TileSection[];
  /** Replaces the user's name and store. */
  footer?: ReactNode;
  showBell?: boolean;
}

/** The start screen of a module: the company, cards of tiles, and who is signed in. */
export function TileMenuHome({ title, sections, footer, showBell = false }: TileMenuHomeProps) {
  const navigation = useNavigation();
  // Two fill the first screen; the rest needn't delay it.
  const rendered = useDeferredValue(sections, sections.slice(0, 2));

  return (
    <View style={styles.page}>
      <MainHomeHeader navigation={navigation} showBell={showBell} />
      <ScrollView>
        <TenantBand title={title} />
        <View style={styles.sections}>
          {rendered.map((section) => (
            <TileGroup key={section.title} {...section} />
          ))}
        </View>
      </ScrollView>
      {footer === undefined ? <UserBand /> : footer}
    </View>
  );
}

function TenantBand({ title }: { title: string }) {
  const { secretCode = '', logo, companyName, caption } = useTenant();
  const [missing, setMissing] = useState<string>();
  const { width, height } = useWindowDimensions();
  const isLight = settings.lightBandAppKeys.includes(secretCode);
  const tone = isLight ? 'default' : 'onBrand';
  return (
    <View style={[styles.band, isLight && styles.light]}>
      {logo === missing ? null : (
        <Logo
          uri={logo}
          onError={() => setMissing(logo)}
          style={{ width: width / 2, height: height / 10, marginBottom: space(2) }}
        />
      )}
      {companyName ? (
        <Text role="heading" variant="heading" tone={tone} center>
          {companyName}
        </Text>
      ) : null}
      {caption ? (
        <Text variant="caption" tone={tone} center>
          {caption}
        </Text>
      ) : null}
      <Text tone={isLight ? 'brand' : 'onBrandSoft'}>{title}</Text>
    </View>
  );
}

/** Who is signed in, and where. */
export function UserBand() {
  const user = useUser();
  return (
    <View style={styles.user}>
      <Text tone="onBrand" strong numberOfLines={1}>
        {user.UserName}
      </Text>
      <Text variant="caption" tone="onBrandSoft" numberOfLines={1}>
        {placeOf(user)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  sections: { gap: space(3), padding: space(4) },
  band: {
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: space(4),
    paddingTop: space(2),
    paddingBottom: space(4),
    backgroundColor: colors.brand,
  },
  light: { backgroundColor: colors.card },
  user: { gap: 2, paddingHorizontal: space(4), paddingVertical: space(2), backgroundColor: colors.brand },
});
