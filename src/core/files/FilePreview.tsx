import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Panel, type PanelProps } from '@/core/modals/Panel';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { Picture } from '@/core/widgets/Picture';
import { PdfPages } from '@/platform/files/pdfPages';

export type PreviewFile = {
  uri?: string;
  /** The title; its extension also gives the type when `type` is missing. */
  name?: string;
  type?: string;
};

interface FilePreviewProps extends Pick<PanelProps, 'right' | 'footer'> {
  /** The preview is open while there is one. */
  file?: PreviewFile;
  onClose: () => void;
}

/** A picture or a PDF document as large as the window. */
export function FilePreview({ file, onClose, ...slots }: FilePreviewProps) {
  return (
    <Panel visible={file !== undefined} onClose={onClose} title={file?.name || 'Preview'} {...slots}>
      {file ? <Content key={file.uri} {...file} /> : null}
    </Panel>
  );
}

function Content(file: PreviewFile) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const fail = () => setState('failed');
  const retry = () => setState('loading');

  if (!file.uri) return <Message icon="document-outline" text="There is no file to show." />;
  if (state === 'failed') return <LoadingOrError message="The file could not be loaded" onRetry={retry} />;
  // The PDF viewer shows its own progress.
  if (isPdf(file)) return <PdfPages uri={file.uri} onError={fail} />;
  return (
    <>
      <Picture
        uri={file.uri}
        style={styles.picture}
        fit="contain"
        label={file.name || 'Picture'}
        onShape={() => setState('shown')}
        onError={fail}
      />
      {state === 'loading' ? (
        <View style={StyleSheet.absoluteFill}>
          <LoadingOrError message="" onRetry={retry} />
        </View>
      ) : null}
    </>
  );
}

/** By its type, or else by the extension of its name or address. */
export const isPdf = ({ type, name, uri }: PreviewFile) =>
  type ? /pdf/i.test(type) : [name, uri?.split(/[?#]/)[0]].some((text) => /\.pdf$/i.test(text ?? ''));

const styles = StyleSheet.create({
  picture: { flex: 1, width: '100%', height: 'auto', borderRadius: 0 },
});
