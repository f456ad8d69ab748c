import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import { logError } from '@/core/log';
import { colors, FontSize, radius, shadow, space, touch } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { BarcodeLens, useCameraAccess } from '@/platform/barcodeCamera';
import { ask } from '@/platform/feedback';

export type CameraSwitch = 'showCode' | 'flip' | 'torch';

export interface BarcodeCameraProps {
  /** Takes a code. The next one is taken after its answer; on `false` the entry box stays open with its text. */
  onCode: (code: string, isTyped: boolean) => unknown;
  /** What becomes of a first "0" that the camera reads: labels carry one that the tenant's codes don't have. */
  leadingZero?: 'keep' | 'drop' | 'ask';
  /** Milliseconds from the answer to the next read, so that a code held still isn't taken twice. */
  rearmAfter?: number;
  switches?: readonly CameraSwitch[];
  isOn?: boolean;
  /** Adds a lock that turns the camera off and on, and puts the switches behind a settings button. */
  onTurn?: (isOn: boolean) => void;
  /** Drawn over the camera. */
  children?: ReactNode;
}

/** Reads bar codes with the camera, and always takes typed ones too. */
export function BarcodeCamera({
  onCode,
  leadingZero = 'keep',
  rearmAfter = 2000,
  switches = ['torch'],
  isOn = true,
  onTurn,
  children,
}: BarcodeCameraProps) {
  const camera = useCameraAccess();
  const [settings, setSettings] = useState({ showCode: false, flip: false, torch: false });
  const [isTucked, setTucked] = useState(onTurn !== undefined);
  const [entry, setEntry] = useState({ isOpen: false, text: '' });
  const [isHandling, setHandling] = useState(false);
  const isArmed = useRef(true);
  const rearming = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rearming.current), []);

  const handOver = async (code: string, isTyped: boolean) => {
    setHandling(true);
    try {
      if ((await onCode(code, isTyped)) !== false) setEntry({ isOpen: false, text: '' });
    } catch (error) {
      logError(error, 'Scanned code');
    }
    setHandling(false);
  };

  const read = async (seen: string) => {
    if (!isArmed.current || !isOn || isHandling || !seen) return;
    isArmed.current = false;
    const code = await withoutZero(seen, leadingZero);
    setEntry(({ isOpen }) => ({ isOpen, text: code }));
    await handOver(code, false);
    if (settings.showCode) {
      onTurn?.(false);
      await ask(code, '', [{ id: 'ok', label: 'OK' }]);
      isArmed.current = true;
    } else {
      rearming.current = setTimeout(() => {
        isArmed.current = true;
      }, rearmAfter);
    }
  };

  const flick = (name: CameraSwitch) => setSettings((before) => ({ ...before, [name]: !before[name] }));
  // Starting a camera takes its time, so it stays behind the lock while a code is handled.
  const isLive = camera.access === 'granted' && (isOn || isHandling);

  return (
    <View style={styles.box}>
      {isLive && (
        <BarcodeLens
          front={settings.flip}
          torch={settings.torch}
          onSeen={(code) => void read(code)}
          onFail={camera.fail}
        />
      )}
      {isLive && isOn && <Finder hasCorners={!entry.isOpen} />}
      {!isOn && <LockPanel onPress={() => onTurn?.(true)} />}
      {isOn && (camera.access === 'missing' || camera.access === 'refused') && (
        <Absence isRefused={camera.access === 'refused'} onAllow={camera.allow} />
      )}

      <View style={styles.controls}>
        {!isTucked &&
          switches.map((name) => {
            const { icon, family, label } = switchLooks[name](settings[name]);
            return (
              <Control key={name}>
                <IconButton {...light} icon={icon} family={family} label={label} onPress={() => flick(name)} />
              </Control>
            );
          })}
        {onTurn && (
          <Control>
            <IconButton {...light} icon="settings" label="Settings" onPress={() => setTucked(!isTucked)} />
          </Control>
        )}
        <Pressable
          role="button"
          aria-label="Enter Barcode"
          aria-expanded={entry.isOpen}
          onPress={() => setEntry({ isOpen: !entry.isOpen, text: '' })}
          style={styles.tab}
        >
          <Icon name="barcode" size={26} color="#000" />
          <Text style={styles.tabText}>{'Enter \n Barcode'}</Text>
        </Pressable>
        {onTurn && (
          <Control>
            <IconButton
              {...light}
              icon={isOn ? 'lock-open-outline' : 'lock-closed-outline'}
              label={isOn ? 'Turn the camera off' : 'Turn the camera on'}
              onPress={() => onTurn(!isOn)}
            />
          </Control>
        )}
      </View>

      {children}

      {entry.isOpen && (
        <EntryBox
          text={entry.text}
          isBusy={isHandling}
          onType={(text) => setEntry({ isOpen: true, text })}
          onCancel={() => setEntry({ isOpen: false, text: '' })}
          onSubmit={() => void handOver(entry.text, true)}
        />
      )}
    </View>
  );
}

async function withoutZero(code: string, rule: 'keep' | 'drop' | 'ask'): Promise<string> {
  if (rule === 'keep' || !code.startsWith('0')) return code;
  const isDropped =
    rule === 'drop' ||
    (await ask(`Remove '0' at starting in  ${code} ?`, '', [
      { id: 'no', label: 'NO' },
      { id: 'yes', label: 'YES' },
    ])) === 'yes';
  return isDropped ? code.slice(1) : code;
}

const light = { color: '#fff', size: 30 };

type SwitchLook = { icon: string; family?: string; label: string };

const switchLooks: Record<CameraSwitch, (isOn: boolean) => SwitchLook> = {
  showCode: (isOn) => ({
    icon: isOn ? 'eye-outline' : 'eye-off-outline',
    label: isOn ? "Don't show scanned codes" : 'Show scanned codes',
  }),
  flip: (isOn) => ({
    icon: 'atom-variant',
    family: 'MaterialCommunityIcons',
    label: isOn ? 'Back camera' : 'Front camera',
  }),
  torch: (isOn) => ({ icon: isOn ? 'flash' : 'flash-off', label: isOn ? 'Turn the light off' : 'Turn the light on' }),
};

/** A dark disc keeps a white icon visible on a bright picture. */
function Control({ children }: { children: ReactNode }) {
  return <View style={styles.control}>{children}</View>;
}

function Finder({ hasCorners }: { hasCorners: boolean }) {
  const { width } = useWindowDimensions();
  const size = width / 20;
  return (
    <View style={styles.middle} pointerEvents="none">
      <View style={[styles.finder, { width: width / 2, height: width / 2 }]} />
      <View style={styles.middle}>
        <View style={{ width: (width * 2) / 3, height: (width * 2) / 5 }}>
          {hasCorners &&
            Object.entries(corners).map(([place, edges]) => (
              <View key={place} style={[styles.corner, edges, { width: size, height: size }]} />
            ))}
        </View>
      </View>
    </View>
  );
}

function LockPanel({ onPress }: { onPress: () => void }) {
  const { width } = useWindowDimensions();
  return (
    <Pressable role="button" aria-label="Touch to scan" onPress={onPress} style={[styles.middle, styles.locked]}>
      <Icon name="lock-closed" size={width / 2} color="rgba(255,255,255,0.2)" />
      <Text style={styles.onDark}>Touch to scan</Text>
    </Pressable>
  );
}

function Absence({ isRefused, onAllow }: { isRefused: boolean; onAllow: () => void }) {
  return (
    <View style={[styles.middle, styles.absence]}>
      <Icon name="camera-outline" size={48} color="rgba(255,255,255,0.5)" />
      <Text style={styles.onDark}>
        {isRefused ? 'The camera may not be used yet.' : 'There is no camera to scan with.'}
      </Text>
      <Text style={styles.hint}>You can enter the barcode by hand.</Text>
      {isRefused && <Button title="Allow the camera" onPress={onAllow} />}
    </View>
  );
}

interface EntryBoxProps {
  text: string;
  isBusy: boolean;
  onType: (text: string) => void;
  onCancel: () => void;
  onSubmit: () => void;
}

function EntryBox({ text, isBusy, onType, onCancel, onSubmit }: EntryBoxProps) {
  return (
    <View style={styles.entry}>
      <TextInput
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        placeholder="Enter barcode"
        placeholderTextColor={colors.textSoft}
        aria-label="Enter barcode"
        value={text}
        onChangeText={onType}
        onSubmitEditing={() => text && !isBusy && onSubmit()}
        submitBehavior="submit"
        style={styles.input}
      />
      <View style={styles.entryButtons}>
        <Button kind="text" title="Cancel" onPress={onCancel} />
        <Button title=" Submit" busy={isBusy} disabled={!text} onPress={onSubmit} />
      </View>
    </View>
  );
}

const corners = {
  topLeft: { top: 0, left: 0, borderTopWidth: 1, borderLeftWidth: 1 },
  topRight: { top: 0, right: 0, borderTopWidth: 1, borderRightWidth: 1 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 1, borderLeftWidth: 1 },
  bottomRight: { bottom: 0, right: 0, borderBottomWidth: 1, borderRightWidth: 1 },
};

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden', backgroundColor: '#15161f' },
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  finder: { borderWidth: 5, borderColor: 'red', borderRadius: space(1) },
  corner: { position: 'absolute', borderColor: 'red' },
  locked: { gap: space(2), backgroundColor: colors.dim },
  absence: { gap: space(2), paddingHorizontal: space(16) },
  onDark: { color: '#fff', fontSize: FontSize.l, textAlign: 'center' },
  hint: { color: 'rgba(255,255,255,0.7)', fontSize: FontSize.m, textAlign: 'center', marginBottom: space(2) },
  controls: { position: 'absolute', top: space(3), right: 0, alignItems: 'flex-end', gap: space(3) },
  control: { marginRight: space(3), borderRadius: touch.min, padding: 2, backgroundColor: 'rgba(0,0,0,0.35)' },
  tab: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingVertical: space(1),
    paddingHorizontal: space(3),
    borderTopLeftRadius: radius.control,
    borderBottomLeftRadius: radius.control,
    backgroundColor: '#fff',
  },
  tabText: { color: '#000', fontSize: FontSize.s, textAlign: 'center' },
  entry: {
    ...shadow,
    position: 'absolute',
    top: space(18),
    left: space(3),
    // The controls stay in reach.
    right: space(31),
    gap: space(3),
    padding: space(3),
    borderRadius: radius.card,
    backgroundColor: colors.card,
  },
  input: {
    minHeight: touch.button,
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
    fontSize: FontSize.l,
    color: colors.text,
  },
  entryButtons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space(2) },
});
