import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { InputRow } from '@/core/forms/FormRows';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { colors, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { InputProps } from './kinds';
import { showsPictures } from './question';
import { clearing } from './state';

/** The question's pictures, each with a text that the user writes for it. */
export function PictureTexts({ question, state, change }: InputProps) {
  const { width } = useWindowDimensions();
  const { attachments } = question;
  const [draft, setDraft] = useState({ id: 0, text: '' });
  const [isWriting, setIsWriting] = useState(false);

  const edit = (id: number) => {
    setDraft({ id, text: state.pictureTexts[id] ?? '' });
    setIsWriting(true);
    change(clearing('answer', showsPictures(question) ? { chosen: [{ label: '', value: id }] } : {}));
  };
  const save = () => {
    setIsWriting(false);
    change(({ pictureTexts }) => ({ pictureTexts: { ...pictureTexts, [draft.id]: draft.text } }));
  };

  return (
    <>
      <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
        {attachments.map(({ id, attachment_url }, place) => {
          const text = state.pictureTexts[id];
          return (
            <Touchable
              key={id}
              aria-label={`Write for picture ${place + 1}`}
              onPress={() => edit(id)}
              style={{ width: width / 2.35 }}
            >
              {attachment_url ? (
                <Picture
                  uri={attachment_url}
                  style={[styles.picture, state.chosen[0]?.value === id && styles.chosen]}
                />
              ) : (
                <View style={[styles.picture, styles.empty]}>
                  <Text tone="soft">No Image</Text>
                </View>
              )}
              <Text numberOfLines={2} tone={text ? 'default' : 'soft'} style={styles.text}>
                {text || 'Tap to write'}
              </Text>
            </Touchable>
          );
        })}
      </ScrollView>
      <BottomSheet visible={isWriting} onClose={() => setIsWriting(false)} title={question.question} ignoresOutside>
        <InputRow
          multiline
          autoFocus
          placeholder="Enter Answer"
          value={draft.text}
          onChange={(text) => setDraft({ ...draft, text })}
        />
        <Button title="Submit" onPress={save} />
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { gap: space(3) },
  picture: { width: '100%', height: 180, borderRadius: radius.control },
  chosen: { borderWidth: 3, borderColor: colors.brand },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.field },
  text: { marginTop: space(1) },
});
