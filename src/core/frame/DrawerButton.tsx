import { DrawerActions } from '@react-navigation/native';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

export type DrawerOpener = { dispatch(action: ReturnType<typeof DrawerActions.openDrawer>): void };

/** The menu button of a home's top bar. */
export function DrawerButton({ navigation }: { navigation?: DrawerOpener }) {
  return (
    <IconButton
      icon="menu-outline"
      label="Open menu"
      size={30}
      color={colors.onBrand}
      onPress={() => navigation?.dispatch(DrawerActions.openDrawer())}
    />
  );
}
