import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { BackButton, type BackProps, drawSlot, type Slot, TopBar } from './TopBar';

export interface SearchHeaderProps extends BackProps {
  placeholderTxt?: string;
  isAutoFocus?: boolean;
  /** Called after every change of the text. */
  searchTextBack?: (text: string) => void;
  /** Called for the search key and the magnifier. */
  onSubmitBackF?: (text: string) => void;
  right?: Slot;
}

/** The top bar of searchable lists. The text is its own and starts empty. */
export function SearchHeader({
  placeholderTxt = 'Search..',
  isAutoFocus = true,
  searchTextBack,
  onSubmitBackF,
  right,
  ...back
}: SearchHeaderProps) {
  const [searchText, setSearchText] = useState('');
  const submit = () => onSubmitBackF?.(searchText);

  return (
    <TopBar>
      <View style={styles.left}>
        <BackButton {...back} />
      </View>
      <View style={[styles.box, !right && styles.last]}>
        <TextInput
          role="searchbox"
          aria-label={placeholderTxt}
          style={styles.input}
          value={searchText}
          onChangeText={(text) => {
            setSearchText(text);
            searchTextBack?.(text);
          }}
          onSubmitEditing={submit}
          placeholder={placeholderTxt}
          placeholderTextColor={colors.textSoft}
          autoFocus={isAutoFocus}
          returnKeyType="search"
          clearButtonMode="while-editing"
          autoCapitalize="none"
          autoCorrect={false}
          underlineColorAndroid="transparent"
          maxFontSizeMultiplier={1.3}
        />
        <Pressable
          role="button"
          aria-label="Search"
          onPress={submit}
          hitSlop={space(2)}
          style={({ pressed }) => [styles.magnifier, pressed && styles.pressed]}
        >
          <Icon name="search" size={24} color="rgba(0,0,0,0.6)" />
        </Pressable>
      </View>
      {right ? <View style={styles.right}>{drawSlot(right)}</View> : null}
    </TopBar>
  );
}

const styles = StyleSheet.create({
  left: { width: '12%', minWidth: touch.min, alignItems: 'center' },
  box: {
    flex: 1,
    height: '70%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.card,
  },
  last: { marginRight: 15 },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    color: colors.text,
    fontSize: 16,
    outlineStyle: 'none' as never,
  },
  magnifier: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: space(2) },
  pressed: { opacity: 0.5 },
  right: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15 },
});
