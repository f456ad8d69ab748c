import { StackActions } from '@react-navigation/native';
import { type ModuleRow, modulesData } from '@/core/constants/modules';
import { openByName } from '@/core/navigation/navigation';
import { SetGlobalVariables, useModuleVariables } from '@/core/session/variables';
import { ModuleBar } from './ModuleBar';

interface ModuleStripProps {
  navigation: { dispatch(action: ReturnType<typeof StackActions.replace>): void };
}

/** The modules side by side. A module replaces the dashboard; any other row opens on top of it. */
export function ModuleStrip({ navigation }: ModuleStripProps) {
  const selected = useModuleVariables((vars) => vars.selectedModuleObject.label);

  const open = (row: ModuleRow) => {
    const { module, navigateTo = '', link } = row;
    if (module) {
      SetGlobalVariables({ selectedModuleObject: row });
      navigation.dispatch(StackActions.replace(navigateTo));
    } else {
      openByName(navigateTo, { link });
    }
  };

  return (
    <ModuleBar
      rows={modulesData.data}
      keyOf={(row) => row.row_id}
      isSelected={(row) => row.label === selected}
      onPress={open}
    />
  );
}
