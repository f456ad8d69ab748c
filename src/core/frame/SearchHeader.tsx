import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSearchKey } from '@/core/focus/useSearchKey';
import { colors, noFocusRing, radius, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { inputText } from '@/core/widgets/Text';
import { BackButton, type BackProps, renderSlot, type Slot, TopBar } from './TopBar';

interface SearchHeaderProps extends BackProps {
  placeholderTxt?: string;
  isAutoFocus?: boolean;
  initialText?: string;
  /** Called after every change of the text. */
  searchTextBack?: (text: string) => void;
  /** Called for the search key and the magnifier. */
  onSubmitBackF?: (text: string) => void;
  right?: Slot;
}

/** The top bar of searchable lists. It owns its text. */
export function SearchHeader({
  placeholderTxt = 'Search..',
  isAutoFocus = true,
  initialText = '',
  searchTextBack,
  onSubmitBackF,
  right,
  ...back
}: SearchHeaderProps) {
  const [searchText, setSearchText] = useState(initialText);
  const submit = () => onSubmitBackF?.(searchText);
  const searchKey = useSearchKey(searchText, submit);

  return (
    <TopBar>
      <View style={styles.left}>
        <BackButton {...back} />
      </View>
      <View style={[styles.box, !right && styles.last]}>
        <TextInput
          {...searchKey}
          role="searchbox"
          aria-label={placeholderTxt}
          style={styles.input}
          value={searchText}
          onChangeText={(text) => {
            setSearchText(text);
            searchTextBack?.(text);
          }}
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
        <IconButton icon="search" label="Search" size={22} color={colors.textSoft} onPress={submit} />
      </View>
      {right ? <View style={styles.right}>{renderSlot(right)}</View> : null}
    </TopBar>
  );
}

const styles = StyleSheet.create({
  left: { width: '12%', minWidth: touch.min, alignItems: 'center' },
  box: {
    flex: 1,
    height: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  last: { marginRight: space(4) },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    ...inputText,
    ...noFocusRing,
  },
  right: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4) },
});
