import { Image, type ImageSource } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/core/frame/AboveKeyboard';
import { colors, FontSize, radius, shadow, space, touch } from '@/core/theme';

export type Brand = { logo?: string; companyName?: string; caption?: string };

interface EntryFrameProps {
  /** Whose app it is, once that is read. */
  brand?: Brand;
  /** Draws the brand dark on white, for logos that need it. */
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
            <Text style={styles.greeting}>{' 😷 Wear Mask! Stay Safe!'}</Text>
            {children}
          </View>
          <View style={styles.links}>
            {links.map(({ title, onPress }) => (
              <Pressable
                key={title}
                role="link"
                onPress={onPress}
                style={({ pressed }) => [styles.link, pressed && styles.faint]}
              >
                <Text style={styles.linkText}>{title}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
}

/** The open keyboard leaves about half a phone: the brand then stands in one line. */
function BrandPanel({ brand, light, flat }: { brand?: Brand; light: boolean; flat: boolean }) {
  const { logo, companyName, caption } = brand ?? {};
  const ink = light ? colors.text : colors.onBrand;
  return (
    <View style={[styles.brand, flat && styles.flatBrand]}>
      {brand ? <Logo uri={logo} name={companyName} light={light} height={flat ? 40 : 72} /> : null}
      <View style={flat && styles.flatTexts}>
        {companyName ? (
          <Text
            role="heading"
            style={[styles.company, { color: ink }, flat && styles.flatText]}
            numberOfLines={flat ? 1 : 2}
          >
            {companyName}
          </Text>
        ) : null}
        {caption ? (
          <Text style={[styles.caption, { color: ink }, flat && styles.flatText]} numberOfLines={flat ? 1 : 2}>
            {caption}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const productLogo: ImageSource = require('../../../assets/icon-foreground.png');

/** As wide as the picture asks for. A logo that doesn't load leaves the company's initial; without any, the product's shows. */
function Logo({ uri, name, light, height }: { uri?: string; name?: string; light: boolean; height: number }) {
  const [failed, setFailed] = useState<string>();
  const [ratio, setRatio] = useState(1);
  const width = height * Math.min(Math.max(ratio, 1), 3);
  return (
    <View style={[styles.logo, { width, height }, light && styles.lightLogo]}>
      {uri && uri === failed && name ? (
        <Text style={[styles.initial, { color: light ? colors.brand : colors.onBrand }]} maxFontSizeMultiplier={1}>
          {name.charAt(0).toUpperCase()}
        </Text>
      ) : (
        <Image
          source={uri || productLogo}
          tintColor={light && !uri ? colors.brand : undefined}
          contentFit="contain"
          transition={120}
          onLoad={({ source }) => setRatio(source.width / source.height || 1)}
          onError={() => setFailed(uri)}
          style={styles.picture}
        />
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
  flatText: { textAlign: 'left' },
  company: { fontSize: FontSize.xl, fontWeight: '600', textAlign: 'center' },
  caption: { marginTop: 2, fontSize: FontSize.s, opacity: 0.85, textAlign: 'center' },
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: 'rgba(255,255,255,0.14)',
    overflow: 'hidden',
  },
  lightLogo: { backgroundColor: 'transparent' },
  picture: { width: '100%', height: '100%' },
  initial: { fontSize: 28, fontWeight: '700' },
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
  greeting: { color: colors.text, fontSize: FontSize.m, fontWeight: '700' },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingTop: space(2) },
  link: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(3) },
  linkText: { color: colors.brand, fontSize: FontSize.m, fontWeight: '600' },
  faint: { opacity: 0.6 },
});
