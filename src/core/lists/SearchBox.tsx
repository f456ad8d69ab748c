import { StyleSheet, TextInput, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

export interface SearchBoxProps {
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  /** Called for the magnifier and the search key. */
  onSubmit: () => void;
  /** Called when the user leaves the field, also after the search key. */
  onLeave?: () => void;
}

/** The search field above a list. */
export function SearchBox({ placeholder, value, onChange, onSubmit, onLeave }: SearchBoxProps) {
  return (
    <View style={styles.box}>
      <View style={styles.magnifier}>
        <IconButton icon="search" label="Search" size={20} color={colors.textSoft} onPress={onSubmit} />
      </View>
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        style={styles.input}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        onBlur={onLeave}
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
    color: colors.text,
    fontSize: FontSize.l,
    outlineStyle: 'none' as never,
  },
});
