import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSearchKey } from '@/core/focus/useSearchKey';
import { colors, noFocusRing, radius, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { inputText } from '@/core/widgets/Text';

interface SearchBoxProps {
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  /** Called for the magnifier and the search key. */
  onSubmit: () => void;
  onFocus?: () => void;
  /** Also called after the search key. */
  onBlur?: () => void;
  /** Focuses the field once, as soon as this is true. */
  autoFocus?: boolean;
}

/** The search field above a list. */
export function SearchBox({ placeholder, value, onChange, onSubmit, onFocus, onBlur, autoFocus }: SearchBoxProps) {
  const hasFocused = useRef(false);
  const searchKey = useSearchKey(value, onSubmit);
  const input = searchKey.ref;
  useEffect(() => {
    if (!autoFocus || hasFocused.current) return;
    hasFocused.current = true;
    input.current?.focus();
  }, [autoFocus, input]);

  return (
    <View style={styles.box}>
      <View style={styles.magnifier}>
        <IconButton icon="search" label="Search" size={20} color={colors.textSoft} onPress={onSubmit} />
      </View>
      <TextInput
        {...searchKey}
        role="searchbox"
        aria-label={placeholder}
        style={styles.input}
        value={value}
        onChangeText={onChange}
        onFocus={() => {
          searchKey.onFocus();
          onFocus?.();
        }}
        onBlur={onBlur}
        placeholder={placeholder}
        placeholderTextColor={colors.textSoft}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        underlineColorAndroid="transparent"
      />
      {value ? (
        <IconButton
          icon="close-circle"
          label="Clear search"
          size={20}
          color={colors.textSoft}
          onPress={() => onChange('')}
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
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
  magnifier: { marginRight: -space(3) },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingHorizontal: space(2),
    ...inputText,
    ...noFocusRing,
  },
});
