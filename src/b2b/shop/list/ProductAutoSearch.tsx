import { StackActions, useNavigation } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { useReturn } from '@/core/focus/useReturn';
import { ScreenBody } from '@/core/frame/Screen';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { Message } from '@/core/widgets/Message';
import { searchPlaceholder } from '../../portal/Header';

/** A search box that the product list replaces. */
export function ProductAutoSearch({ right }: { right?: ReactNode }) {
  const navigation = useNavigation();
  // Undefined until something is typed, which makes the list search for its default title.
  const typed = useRef<string>(undefined);
  const [visit, setVisit] = useState(0);
  useReturn(() => {
    typed.current = undefined;
    setVisit(visit + 1);
  });

  const search = () =>
    navigation.dispatch(StackActions.replace('ProductList', { title: typed.current, flag: 'search' }));

  return (
    <ScreenBody
      header={
        <SearchHeader
          key={visit}
          navigation={navigation}
          placeholderTxt={searchPlaceholder}
          searchTextBack={(text) => {
            typed.current = text;
          }}
          onSubmitBackF={search}
          right={right}
        />
      }
    >
      <Message icon="search" text="Search for a product or a brand" />
    </ScreenBody>
  );
}
