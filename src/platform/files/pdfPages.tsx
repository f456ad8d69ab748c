import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';
import { log } from '@/core/log';
import { colors } from '@/core/theme';

export interface PdfPagesProps {
  uri: string;
  onError?: () => void;
}

/** The pages of a PDF document, one below the other. */
export function PdfPages({ uri, onError }: PdfPagesProps) {
  return (
    <View style={styles.box}>
      <Pdf
        source={{ uri }}
        // The package would take any certificate.
        trustAllCerts={false}
        onLoadComplete={(pages) => log(`number of pages: ${pages}`)}
        onPageChanged={(page) => log(`current page: ${page}`)}
        onError={(error) => {
          log('PDF not loaded:', error);
          onError?.();
        }}
        style={styles.pages}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  pages: { flex: 1, backgroundColor: colors.page },
});
