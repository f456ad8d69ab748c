import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { uploadImageF } from '@/core/files/uploads';
import { SignaturePad } from '@/core/forms/SignaturePad';
import { Stars } from '@/core/forms/Stars';
import { colors } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Panel } from '@/core/widgets/Panel';
import { Picture } from '@/core/widgets/Picture';
import type { FormProps } from './UpdateFields';

/** The signature and the rating. */
export function SignOff({ draft, controls, edit }: FormProps) {
  const [isSigning, setSigning] = useState(false);

  const upload = async (uri: string) => {
    const url = await uploadImageF(uri);
    if (!url) return false;
    edit({ newSignature: url });
    setSigning(false);
    return true;
  };

  return (
    <>
      {controls.signature && (
        <Button kind="outline" icon="create-outline" title="Sign here" onPress={() => setSigning(true)} />
      )}
      {draft.savedSignature ? <Signature url={draft.savedSignature} label="Saved signature" /> : null}
      {draft.newSignature ? <Signature url={draft.newSignature} label="New signature" /> : null}
      {controls.rating && (
        <Card title="Rate the job">
          <Stars value={draft.rating} onChange={(rating) => edit({ rating })} />
        </Card>
      )}
      <Panel visible={isSigning} title="Signature" scroll onClose={() => setSigning(false)}>
        <SignaturePad style={styles.pad} onSave={upload} />
      </Panel>
    </>
  );
}

function Signature({ url, label }: { url: string; label: string }) {
  return (
    <Card title="Signature">
      <Picture uri={url} label={label} fit="contain" style={styles.signature} />
    </Card>
  );
}

const styles = StyleSheet.create({
  /** Landscape, so that the picture is still legible in its card. */
  pad: { height: 'auto', aspectRatio: 4 / 3 },
  signature: { height: 200, backgroundColor: colors.card },
});
