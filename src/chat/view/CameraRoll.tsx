import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { TopBar } from '@/core/frame/TopBar';
import { Panel } from '@/core/modals/Panel';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { pickPhotos } from '@/platform/files/pickFile';

interface CameraRollProps {
  onClose: () => void;
  /** Called after `onClose`, with the pictures in the order of choice. */
  onSend: (uris: string[]) => void;
}

const title = 'Camera Roll';
const maxPictures = 10;

/** Collects pictures from the system's photo picker, to be sent together. */
export function CameraRoll({ onClose, onSend }: CameraRollProps) {
  const [chosen, setChosen] = useState<string[]>([]);

  async function add() {
    const photos = await pickPhotos({ limit: maxPictures - chosen.length });
    setChosen([...new Set([...chosen, ...photos.map(({ uri }) => uri)])].slice(0, maxPictures));
  }

  function send() {
    onClose();
    onSend(chosen);
  }

  const header = (
    <TopBar>
      <View style={styles.bar}>
        <HeaderButton title="Cancel" onPress={onClose} />
        <Text role="heading" variant="heading" tone="onBrand">
          {title}
        </Text>
        <HeaderButton title="Send" onPress={send} />
      </View>
    </TopBar>
  );

  return (
    <Panel visible scroll title={title} header={header} onClose={onClose}>
      <View style={styles.grid}>
        {chosen.map((uri, index) => (
          <Touchable
            key={uri}
            aria-label={`Remove picture ${index + 1}`}
            onPress={() => setChosen(chosen.filter((other) => other !== uri))}
            style={styles.cell}
          >
            <Picture uri={uri} style={styles.tile} />
          </Touchable>
        ))}
        {chosen.length < maxPictures ? (
          <Touchable aria-label="Choose pictures" onPress={add} style={styles.cell}>
            <View style={[styles.tile, styles.add]}>
              <Icon name="add" size={28} color={colors.brand} />
            </View>
          </Touchable>
        ) : null}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: space(2),
    paddingRight: space(4),
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space(1) },
  cell: { width: '25%', aspectRatio: 1, padding: space(1) },
  tile: { flex: 1 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
});
