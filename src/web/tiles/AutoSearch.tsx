import { useRef, useState } from 'react';
import { ScreenBody } from '@/core/frame/Screen';
import { SearchHeader } from '@/core/frame/SearchHeader';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useReturn } from '@/core/navigation/useReturn';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';

/** A search box that the shop's product list replaces. */
export function AutoSearch({ navigation }: ScreenProps<'AutoSearch'>) {
  // Undefined until something is typed, which gives the product list its default title.
  const typed = useRef<string>(undefined);
  const [visit, setVisit] = useState(0);
  useReturn(() => {
    typed.current = undefined;
    setVisit(visit + 1);
  });

  return (
    <ScreenBody
      header={
        <SearchHeader
          key={visit}
          navigation={navigation}
          placeholderTxt="Search for Products, Brands and More"
          searchTextBack={(text) => {
            typed.current = text;
          }}
          onSubmitBackF={() => navigation.replace('ProductList', { title: typed.current, flag: 'search' })}
          right={
            <IconButton
              icon="qr-code-outline"
              label="Scan a code"
              color={colors.onBrand}
              onPress={() => navigation.navigate('HomeScan')}
            />
          }
        />
      }
    >
      <Message icon="search" text="Search for a product or a brand" />
    </ScreenBody>
  );
}
