import { StyleSheet, TextInput, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { Icon } from './Icon';
import { IconButton } from './IconButton';

export interface SearchBoxProps {
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  onSubmit?: () => void;
}

/** The search field above a list. */
export function SearchBox({ placeholder, value, onChange, onSubmit }: SearchBoxProps) {
  return (
    <View style={styles.box}>
      <Icon name="search" size={20} color={colors.textSoft} />
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        style={styles.input}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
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
