import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { Icon } from './Icon';
import { IconButton } from './IconButton';

export interface SearchBoxProps {
  placeholder: string;
  /** Called once the user pauses, and at once for the search key. */
  onSearch: (text: string) => void;
  initialText?: string;
}

const pause = 350;

export function SearchBox({ placeholder, onSearch, initialText = '' }: SearchBoxProps) {
  const [text, setText] = useState(initialText);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  const search = (next: string, delay: number) => {
    setText(next);
    clearTimeout(waiting.current);
    if (delay) waiting.current = setTimeout(() => onSearch(next), delay);
    else onSearch(next);
  };

  return (
    <View style={styles.box}>
      <Icon name="search" size={20} color={colors.textSoft} />
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        style={styles.input}
        value={text}
        onChangeText={(next) => search(next, pause)}
        onSubmitEditing={() => search(text, 0)}
        placeholder={placeholder}
        placeholderTextColor={colors.textSoft}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        underlineColorAndroid="transparent"
      />
      {text ? (
        <IconButton
          icon="close-circle"
          label="Clear search"
          size={20}
          color={colors.textSoft}
          onPress={() => search('', 0)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touch.min,
    paddingLeft: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingHorizontal: space(2),
    color: colors.text,
    fontSize: FontSize.l,
    outlineStyle: 'none' as never,
  },
});
