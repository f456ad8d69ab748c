import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { useSession } from '@/core/session/session';
import { useTenant } from '@/core/session/useTenant';
import { colors, FontSize, space } from '@/core/theme';
import { settings } from '@/settings';
import { MainHomeHeader } from './MainHomeHeader';
import { TileGroup, type TileSection } from './TileGroup';

export interface TileMenuHomeProps {
  /** The module, under the company's name. */
  title: string;
  sections: readonly TileSection[];
  /** Stands in place of the user's name and store. */
  footer?: ReactNode;
}

/** The start screen of a module: the company, cards of tiles, and who is signed in. */
export function TileMenuHome({ title, sections, footer = <UserFooter /> }: TileMenuHomeProps) {
  const navigation = useNavigation();
  // The header's height may be a fraction; one point less leaves no light seam under it.
  const top = Math.floor(useTopBarHeight()) - 1;
  return (
    <View style={styles.page}>
      <MainHomeHeader navigation={navigation} />
      <ScrollView style={{ marginTop: top }}>
        <TenantBand title={title} />
        <View style={styles.sections}>
          {sections.map((section) => (
            <TileGroup key={section.title} {...section} />
          ))}
        </View>
      </ScrollView>
      {footer}
    </View>
  );
}

function TenantBand({ title }: { title: string }) {
  const { secretCode = '', logo, companyName, caption } = useTenant();
  const [missing, setMissing] = useState<string>();
  const { width, height } = useWindowDimensions();
  const isLight = settings.lightBandAppKeys.includes(secretCode);
  const ink = isLight ? { color: '#000000' } : null;
  return (
    <View style={[styles.band, isLight && styles.light]}>
      {logo && logo !== missing ? (
        <Image
          source={logo}
          onError={() => setMissing(logo)}
          contentFit="contain"
          style={{ width: width / 2, height: height / 10 }}
          accessible
          accessibilityLabel="Logo"
        />
      ) : null}
      {companyName ? (
        <Text role="heading" style={[styles.company, ink]}>
          {companyName}
        </Text>
      ) : null}
      {caption ? <Text style={[styles.caption, ink]}>{caption}</Text> : null}
      <Text style={[styles.module, isLight && { color: colors.brand }]}>{title}</Text>
    </View>
  );
}

function UserFooter() {
  const user = useSession((session) => session.UserData);
  return (
    <View style={styles.footer}>
      <Text style={[styles.user, styles.name]} numberOfLines={1}>
        {user?.UserName}
      </Text>
      <Text style={styles.user} numberOfLines={1}>
        {user ? `${user.Designation} @ ${user.StoreName}(${user.StoreCode})` : ''}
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
  company: { color: colors.onBrand, fontSize: FontSize.xl, fontWeight: '500', textAlign: 'center' },
  caption: { color: colors.onBrand, fontSize: FontSize.s, textAlign: 'center' },
  module: { color: colors.onBrand, fontSize: FontSize.m },
  footer: { gap: 2, paddingHorizontal: space(4), paddingVertical: space(2), backgroundColor: colors.brand },
  name: { fontWeight: '500' },
  user: { color: colors.onBrand, fontSize: FontSize.m },
});
