import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FilePreview } from '@/core/files/FilePreview';
import { FileTile } from '@/core/files/FileTile';
import { space } from '@/core/theme';
import { isWebAddress } from '@/platform/links';
import type { InputProps } from './kinds';
import { clearing } from './state';

/** Documents to read. The answer records when the last one was read, and for how long. */
export function Documents({ question, change }: InputProps) {
  const { attachments, file_name: name } = question;
  const [open, setOpen] = useState<{ uri?: string; from: number }>();

  const close = () => {
    if (open) change({ reading: { from: open.from, to: Date.now() } });
    setOpen(undefined);
  };

  return (
    <>
      <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
        {attachments.map(({ id, attachment_url }, place) => {
          const uri = isWebAddress(attachment_url) ? attachment_url : undefined;
          return (
            <FileTile
              key={id}
              label={`Read document ${place + 1}`}
              caption={name}
              {...(uri ? { icon: 'document-text' } : { text: 'No Image' })}
              onPress={() => {
                setOpen({ uri, from: Date.now() });
                change(clearing('answer'));
              }}
            />
          );
        })}
      </ScrollView>
      <FilePreview file={open && { uri: open.uri, name, type: 'application/pdf' }} onClose={close} />
    </>
  );
}

const styles = StyleSheet.create({ strip: { gap: space(3) } });
