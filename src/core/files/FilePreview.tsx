import { StyleSheet } from 'react-native';
import { Message } from '@/core/widgets/Message';
import { Panel, type PanelProps } from '@/core/widgets/Panel';
import { Picture } from '@/core/widgets/Picture';
import { PdfPages } from '@/platform/pdfPages';

export type PreviewFile = {
  uri?: string;
  /** The title; also tells what the file is where `type` doesn't. */
  name?: string;
  type?: string;
};

export interface FilePreviewProps extends Pick<PanelProps, 'right' | 'footer'> {
  /** The preview is open while there is one. */
  file?: PreviewFile;
  onClose: () => void;
}

/** A picture or a PDF document as large as the window. */
export function FilePreview({ file, onClose, ...slots }: FilePreviewProps) {
  return (
    <Panel visible={file !== undefined} onClose={onClose} title={file?.name || 'Preview'} {...slots}>
      {file ? <Content {...file} /> : null}
    </Panel>
  );
}

function Content(file: PreviewFile) {
  if (!file.uri) return <Message icon="document-outline" text="There is no file to show." />;
  if (isPdf(file)) return <PdfPages uri={file.uri} />;
  return <Picture uri={file.uri} style={styles.picture} fit="contain" label={file.name || 'Picture'} />;
}

/** By its type, or else by the extension of its name or address. */
export const isPdf = ({ type, name, uri }: PreviewFile) =>
  type ? /pdf/i.test(type) : [name, uri?.split(/[?#]/)[0]].some((text) => /\.pdf$/i.test(text ?? ''));

const styles = StyleSheet.create({
  picture: { flex: 1, width: '100%', height: 'auto', borderRadius: 0 },
});
