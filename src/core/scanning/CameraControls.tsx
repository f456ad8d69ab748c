import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { BarcodeCameraState } from './useBarcodeCamera';

/** The column at the right edge of a camera. */
export function CameraControls({ children }: { children: ReactNode }) {
  return (
    <View style={styles.column} pointerEvents="box-none">
      {children}
    </View>
  );
}

type CameraTabProps = { title: string; icon: string; onPress: () => void; label?: string; isOpen?: boolean };

export function CameraTab({ title, icon, onPress, label, isOpen }: CameraTabProps) {
  return (
    <Touchable aria-label={label} aria-expanded={isOpen} onPress={onPress} style={styles.tab}>
      <Icon name={icon} size={26} />
      <Text variant="caption" center>
        {title}
      </Text>
    </Touchable>
  );
}

/** Opens and closes the `EntryBox`. */
export function EntryTab({ camera: { entry } }: { camera: BarcodeCameraState }) {
  const isOpen = entry.value !== 'closed';
  return (
    <CameraTab
      title={'Enter \n Barcode'}
      label="Enter Barcode"
      icon="barcode"
      isOpen={isOpen}
      onPress={() => entry.set(isOpen ? 'closed' : 'open')}
    />
  );
}

/** A dark disc keeps the white icon visible on a bright picture. */
export function CameraButton(props: Pick<ComponentProps<typeof IconButton>, 'icon' | 'family' | 'label' | 'onPress'>) {
  return (
    <View style={styles.disc}>
      <IconButton {...props} color={colors.onBrand} size={30} />
    </View>
  );
}

export function TorchButton({ camera: { light, toggle } }: { camera: BarcodeCameraState }) {
  return (
    <CameraButton
      icon={light.torch ? 'flash' : 'flash-off'}
      label={light.torch ? 'Turn the light off' : 'Turn the light on'}
      onPress={() => toggle('torch')}
    />
  );
}

export function FlipButton({ camera: { light, toggle } }: { camera: BarcodeCameraState }) {
  return (
    <CameraButton
      icon="atom-variant"
      family="MaterialCommunityIcons"
      label={light.front ? 'Back camera' : 'Front camera'}
      onPress={() => toggle('front')}
    />
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', top: space(3), right: 0, alignItems: 'flex-end', gap: space(3) },
  disc: { marginRight: space(3), borderRadius: touch.min, padding: 2, backgroundColor: colors.dim },
  tab: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingVertical: space(1),
    paddingHorizontal: space(3),
    borderTopLeftRadius: radius.control,
    borderBottomLeftRadius: radius.control,
    backgroundColor: colors.card,
  },
});
