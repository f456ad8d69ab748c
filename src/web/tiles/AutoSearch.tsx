import { ProductAutoSearch } from '@/b2b/public';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

/** The shop's search, with a scan button. */
export function AutoSearch({ navigation }: ScreenProps<'AutoSearch'>) {
  return (
    <ProductAutoSearch
      right={
        <IconButton
          icon="qr-code-outline"
          label="Scan a code"
          color={colors.onBrand}
          onPress={() => navigation.navigate('HomeScan')}
        />
      }
    />
  );
}
