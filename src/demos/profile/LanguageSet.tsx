/*
 * Offers ten languages as a grid of radio tiles and shows the welcome sentence of the chosen one
 * on the footer button. Choosing a tile changes only local state. Confirming hands the name to the
 * caller's callback, if there is one, and goes back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, languageColors, radius, shadow, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/**
 * The name must be a key of languageColors, so a new language needs its colours there before it
 * compiles.
 */
type Language = { name: keyof typeof languageColors; nativeName?: string; welcome: string };

/**
 * Kept apart from the list so that the initial choice and the list entry are the same object.
 * Tiles are compared by identity, and with a copy no tile would be marked at the start.
 */
const english: Language = { name: 'English', welcome: 'Hello welcome to our APP' };

const languages: Language[] = [
  { name: 'Hindi', nativeName: 'हिंदी', welcome: 'नमस्कार हमारे APP में आपका स्वागत है' },
  english,
  { name: 'Bengali', nativeName: 'বাংলা', welcome: 'হ্যালো আমাদের অ্যাপ এ স্বাগতম' },
  { name: 'Telugu', nativeName: 'తెలుగు', welcome: 'హలో మా APP కి స్వాగతం' },
  { name: 'Marathi', nativeName: 'मराठी', welcome: 'नमस्कार आमच्या एपीपी मध्ये आपले स्वागत आहे' },
  { name: 'Tamil', nativeName: 'தமிழ்', welcome: 'எங்கள் APP க்கு வணக்கம்' },
  { name: 'Kannada', nativeName: 'ಕನ್ನಡ', welcome: 'ನಮ್ಮ ಎಪಿಪಿಗೆ ನಮಸ್ಕಾರ ಸ್ವಾಗತ' },
  { name: 'Malayalam', nativeName: 'മലയാളം', welcome: 'ഹലോ ഞങ്ങളുടെ APP- ലേക്ക് സ്വാഗതം' },
  { name: 'Gujarati', nativeName: 'ગુજરાતી', welcome: 'હેલો અમારા એપીપી પર આપનું સ્વાગત છે' },
  { name: 'Urdu', nativeName: 'اردو', welcome: 'ہیلو ہمارے اے پی پی میں خوش آمدید' },
];

/** Previews a language. A tap on the welcome sentence confirms it. */
export function LanguageSet({ navigation, route }: ScreenProps<'LanguageSet'>) {
  const [chosen, setChosen] = useState(english);

  const confirm = () => {
    // The caller gets the native name where there is one: "हिंदी" for Hindi, but "English" for
    // English. Both the parameters and the callback are optional, and the screen goes back in
    // either case.
    route.params?.languageBack?.(chosen.nativeName ?? chosen.name);
    navigation.goBack();
  };

  return (
    <Screen title="Language Selection" scroll footer={<Button title={chosen.welcome} onPress={confirm} />}>
      <View role="radiogroup" style={styles.grid}>
        {languages.map((language) => (
          <LanguageTile
            key={language.name}
            {...language}
            isChosen={language === chosen}
            onPress={() => setChosen(language)}
          />
        ))}
      </View>
    </Screen>
  );
}

/**
 * The label for screen readers is the English name, whatever script the tile shows. A language
 * without a native name shows its name once instead of twice. The border is there in both states
 * and changes only its colour, so choosing a tile does not shift the layout.
 */
function LanguageTile({ name, nativeName, isChosen, onPress }: Language & { isChosen: boolean; onPress: () => void }) {
  const { ground, ink } = languageColors[name];
  return (
    <Touchable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: ground, borderColor: isChosen ? ink : colors.card }]}
    >
      <Text variant="heading" style={{ color: ink }}>
        {nativeName ?? name}
      </Text>
      {nativeName ? <Text style={{ color: ink }}>{name}</Text> : null}
    </Touchable>
  );
}

/**
 * A basis of 40% puts two tiles in a row, as a third would need 120%. Growing then fills the
 * remaining width, and the stretched rows share the spare height, five rows for ten languages.
 */
const styles = StyleSheet.create({
  grid: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'stretch', gap: space(3) },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space(2),
    borderWidth: 2,
    borderRadius: radius.card,
    ...shadow,
  },
});
