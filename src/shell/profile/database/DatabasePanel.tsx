import { StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { log } from '@/core/log';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { databaseTrials } from './databaseTrials';

/** Tries out the device's own database. Results go to the log. */
export function DatabasePanel() {
  return (
    <View style={styles.panel}>
      {Object.entries(databaseTrials).map(([title, run]) => (
        <Trial key={title} title={title} run={run} />
      ))}
    </View>
  );
}

function Trial({ title, run }: { title: string; run: () => Promise<unknown> }) {
  const { submit } = useSubmit();
  return <Button title={title} onPress={() => submit(async () => log(title, JSON.stringify(await run())))} />;
}

const styles = StyleSheet.create({ panel: { gap: space(2) } });
