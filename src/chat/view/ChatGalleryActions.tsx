import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { request_read_external_storage_runtime_permission } from '@/core/device/permissions';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { colors, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Touchable } from '@/core/widgets/Touchable';
import { CameraRoll } from './CameraRoll';

export interface ChatGalleryActionsProps {
  onSend?: (pictures: { image: string }[]) => void;
  icon?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** These three are accepted and have no effect. */
  options?: object;
  wrapperStyle?: StyleProp<ViewStyle>;
  iconTextStyle?: StyleProp<TextStyle>;
}

const choices = [
  { id: 'gallery', name: 'Choose From Gallery' },
  { id: 'cancel', name: 'Cancel' },
] as const;

/** A composer action that sends pictures from the gallery. */
export function ChatGalleryActions({ onSend, icon, containerStyle, disabled }: ChatGalleryActionsProps) {
  const [step, setStep] = useState<'choices' | 'gallery'>();
  const close = () => setStep(undefined);

  async function offerChoices() {
    if (await request_read_external_storage_runtime_permission()) setStep('choices');
  }

  return (
    <>
      <Touchable
        aria-label="Add pictures"
        disabled={disabled}
        onPress={offerChoices}
        style={[styles.button, containerStyle]}
      >
        {icon ? icon() : <Icon name="camera" color={colors.brand} />}
      </Touchable>
      <ChoiceSheet
        visible={step === 'choices'}
        options={choices}
        onClose={close}
        onPick={(choice) => choice === 'gallery' && setStep(choice)}
      />
      {step === 'gallery' ? (
        <CameraRoll onClose={close} onSend={(uris) => onSend?.(uris.map((image) => ({ image })))} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: touch.min, height: touch.min, alignItems: 'center', justifyContent: 'center' },
});
