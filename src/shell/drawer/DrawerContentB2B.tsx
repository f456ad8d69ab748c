import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { modulesDataSource } from '@/core/constants/modules';
import { DrawerFrame } from './DrawerFrame';
import { drawerB2BRows } from './drawerRows';

/** The distributors' drawer, with the ways to their cart and the bot. */
export function DrawerContentB2B({ navigation }: DrawerContentComponentProps) {
  return (
    <DrawerFrame
      navigation={navigation}
      modules={modulesDataSource.data}
      rows={drawerB2BRows}
      caption={({ EmailId }) => EmailId}
      iconSize={28}
    />
  );
}
