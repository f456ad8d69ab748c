import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/core/frame/AboveKeyboard';
import { colors, radius, shadow, space, touch } from '@/core/theme';
import { Logo, ProductLogo } from '@/core/widgets/Logo';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type Brand = { logo?: string; companyName?: string; caption?: string };

interface EntryFrameProps {
  /** Undefined until the binding is read. */
  brand?: Brand;
  /** Renders the brand dark on white, for logos that need it. */
  light?: boolean;
  links?: { title: string; onPress: () => void }[];
  children: ReactNode;
}

/** The frame of the screens before a home: the brand's band and a card over its edge. */
export function EntryFrame({ brand, light = false, links = [], children }: EntryFrameProps) {
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(roomyHeight);
  const room = height >= roomyHeight ? 'roomy' : height >= 480 ? 'small' : 'tight';

  return (
    <AboveKeyboard top={insets.top} foot={insets.bottom} style={styles.page}>
      <ScrollView
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={{ paddingBottom: insets.bottom }}
        keyboardShouldPersistTaps="handled"
      >
        <View style={[styles.band, bands[room], light && styles.lightBand]}>
          <BrandPanel brand={brand} light={light} flat={room === 'tight'} />
        </View>
        <View style={styles.content}>
          <View style={[styles.card, room === 'tight' && styles.tightCard]}>
            <Text strong>{' 😷 Wear Mask! Stay Safe!'}</Text>
            {children}
          </View>
          <View style={styles.links}>
            {links.map(({ title, onPress }) => (
              <Touchable key={title} role="link" onPress={onPress} style={styles.link}>
                <Text tone="brand" strong>
                  {title}
                </Text>
              </Touchable>
            ))}
          </View>
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
}

/** The open keyboard leaves about half a phone: the brand then takes one line. */
function BrandPanel({ brand, light, flat }: { brand?: Brand; light: boolean; flat: boolean }) {
  const { logo, companyName, caption } = brand ?? {};
  const tone = light ? 'default' : 'onBrand';
  return (
    <View style={[styles.brand, flat && styles.flatBrand]}>
      {brand ? <BrandLogo uri={logo} name={companyName} light={light} height={flat ? 40 : 72} /> : null}
      <View style={flat && styles.flatTexts}>
        {companyName ? (
          <Text role="heading" variant="heading" tone={tone} strong center={!flat} numberOfLines={flat ? 1 : 2}>
            {companyName}
          </Text>
        ) : null}
        {caption ? (
          <Text variant="caption" tone={tone} center={!flat} style={styles.caption} numberOfLines={flat ? 1 : 2}>
            {caption}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/** The tenant's logo, its initial if that fails to load, or the product's logo if it has none. */
function BrandLogo({ uri, name, light, height }: { uri?: string; name?: string; light: boolean; height: number }) {
  const [failed, setFailed] = useState<string>();
  const [ratio, setRatio] = useState(1);
  const width = height * Math.min(Math.max(uri ? ratio : 1, 1), 3);
  return (
    <View style={[styles.logo, { width, height }, light && styles.lightLogo]}>
      {uri && uri === failed && name ? (
        <Text variant="display" tone={light ? 'brand' : 'onBrand'} maxFontSizeMultiplier={1}>
          {name.charAt(0).toUpperCase()}
        </Text>
      ) : uri ? (
        <Logo
          uri={uri}
          onLoad={(size) => setRatio(size.width / size.height || 1)}
          onError={() => setFailed(uri)}
          style={styles.picture}
        />
      ) : (
        <ProductLogo label="Logo" color={light ? colors.brand : undefined} style={styles.picture} />
      )}
    </View>
  );
}

const roomyHeight = 680;

/** High enough for a name and a caption, so that the card stays in its place while they load. */
const bands = StyleSheet.create({
  roomy: { minHeight: 264, paddingTop: space(16), paddingBottom: space(18) },
  small: { minHeight: 216, paddingTop: space(6), paddingBottom: space(16) },
  tight: { minHeight: 84, paddingTop: space(2), paddingBottom: space(8) },
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  band: { alignItems: 'center', paddingHorizontal: space(6), backgroundColor: colors.brand },
  lightBand: { backgroundColor: colors.card },
  brand: { alignItems: 'center', gap: space(3) },
  flatBrand: { width: '100%', maxWidth: 440, flexDirection: 'row' },
  flatTexts: { flex: 1 },
  caption: { marginTop: 2 },
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.onBrandWash,
    overflow: 'hidden',
  },
  lightLogo: { backgroundColor: 'transparent' },
  picture: { width: '100%', height: '100%' },
  content: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: space(4) },
  card: {
    marginTop: -space(11),
    padding: space(5),
    gap: space(5),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
  tightCard: { marginTop: -space(6), paddingVertical: space(3), gap: space(2) },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingTop: space(2) },
  link: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(3) },
});
