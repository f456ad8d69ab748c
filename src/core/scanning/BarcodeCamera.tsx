import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, shadow, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { BarcodeLens, useCameraAccess } from '@/platform/camera/barcodeCamera';
import { ask, tell } from '@/platform/feedback';
import { Finder, LockPanel, NoCamera } from './CameraOverlays';
import { ScanField } from './ScanField';
import { FailedScans, PendingScans } from './ScanStatus';
import { useLive } from './useLive';
import { type QueueOptions, type ScanCountResult, type ScanHandler, useScanQueue } from './useScanQueue';

type CameraSwitch = 'showCode' | 'flip' | 'torch';

interface BarcodeCameraProps extends QueueOptions {
  /** A line above the camera: what the codes are for. */
  message?: string;
  /** Called once per code, in order: the next call waits for this one. */
  onCode: ScanHandler;
  /** What to do with a leading "0" that the camera reads: labels carry one that the tenant's codes don't have. */
  leadingZero?: 'keep' | 'drop' | 'ask';
  /** Milliseconds from the result to the next read, so that a code held still isn't taken twice. */
  rearmAfter?: number;
  switches?: readonly CameraSwitch[];
  isOn?: boolean;
  /** Adds a lock that turns the camera off and on, and puts the switches behind a settings button. */
  onTurn?: (isOn: boolean) => void;
  /** Shows the lock while a code is handled too. */
  locksWhileHandling?: boolean;
  /** Further tabs, above the one for typed entry. */
  tabs?: readonly SideTabProps[];
  /**
   * Closes the entry box after every typed code. Otherwise only a counted "Submit" closes it: a hardware scanner's next
   * code would be lost.
   */
  closesEntry?: boolean;
  /**
   * Keeps the entry box open, with the last typed code in it. A text from before opens the box at the start; pass '' when
   * there is none yet.
   */
  lastEntry?: string;
  /** The "showCode" switch starts on. */
  showsCode?: boolean;
  /** Shows a failure in an alert. Not for a hardware scanner's codes: the alert would swallow the next one. */
  alertsFailures?: boolean;
  /** Rendered over the camera, such as a back button. */
  children?: ReactNode;
}

/** Reads bar codes with the camera, with typed entry beside it. */
export function BarcodeCamera({
  message,
  onCode,
  changes,
  onlyLooksUp,
  leadingZero = 'keep',
  rearmAfter = 2000,
  switches = ['torch'],
  isOn = true,
  onTurn,
  locksWhileHandling = false,
  tabs = [],
  closesEntry = false,
  lastEntry,
  showsCode = false,
  alertsFailures = false,
  children,
}: BarcodeCameraProps) {
  const camera = useCameraAccess();
  const [settings, setSettings] = useState({ showCode: showsCode, flip: false, torch: false });
  const [areSwitchesHidden, setSwitchesHidden] = useState(onTurn !== undefined);
  /** A hardware scanner has the goods to itself: the camera would count whatever label it sees beside them. */
  const entry = useLive<'closed' | 'open' | 'scanner'>(lastEntry ? 'open' : 'closed');
  const keepsEntry = lastEntry !== undefined;
  const queue = useScanQueue(onCode, { changes, onlyLooksUp });
  const isHandling = queue.pending > 0;
  const unsentText = useRef('');
  const isArmed = useRef(true);
  const rearming = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rearming.current), []);

  const alertFailure = async (result: ScanCountResult | undefined) => {
    if (alertsFailures && result?.isCounted === false) await tell(result.message);
  };

  const read = async (seen: string) => {
    // A label may have been seen just before the camera stopped.
    if (!isArmed.current || !isLive || entry.now() === 'scanner' || !queue.isIdle() || !seen) return;
    isArmed.current = false;
    const code = await withoutZero(seen, leadingZero);
    await alertFailure(await queue.add(code, false));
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

  const enter = (code: string) => {
    entry.set(closesEntry ? 'closed' : 'scanner');
    return queue.add(code);
  };

  const enterByButton = async (code: string) => {
    if (closesEntry) entry.set('closed');
    const result = await queue.add(code);
    if (!keepsEntry && result?.isCounted && queue.isIdle() && !unsentText.current) entry.set('closed');
    await alertFailure(result);
  };

  const toggle = (name: CameraSwitch) => setSettings((before) => ({ ...before, [name]: !before[name] }));
  const isEntryOpen = entry.value !== 'closed';
  const isWaiting = entry.value === 'scanner';
  const isLive = camera.access === 'granted' && isOn && !isWaiting;
  // The camera is slow to start, so it keeps running behind the lock while a code is handled.
  const isLocked = !isOn || (locksWhileHandling && isHandling && !isWaiting);

  return (
    <>
      {message ? (
        <Text variant="title" style={styles.message}>
          {message}
        </Text>
      ) : null}
      <View style={styles.box}>
        {isLive && (
          <BarcodeLens
            front={settings.flip}
            torch={settings.torch}
            onSeen={(code) => void read(code)}
            onFail={camera.fail}
          />
        )}
        {isLive && !isLocked && <Finder hasCorners={!isEntryOpen} />}
        {isLocked && onTurn && <LockPanel onPress={() => onTurn(true)} />}
        {isOn && (camera.access === 'missing' || camera.access === 'refused') && (
          <NoCamera isRefused={camera.access === 'refused'} onAllow={camera.allow} />
        )}

        <View style={styles.controls} pointerEvents="box-none">
          <View style={onTurn ? styles.settingsRow : styles.switches}>
            {!areSwitchesHidden &&
              switches.map((name) => {
                const { icon, family, label } = switchLooks[name](settings[name]);
                return (
                  <Control key={name}>
                    <IconButton {...light} icon={icon} family={family} label={label} onPress={() => toggle(name)} />
                  </Control>
                );
              })}
            {onTurn && (
              <Control>
                <IconButton
                  {...light}
                  icon="settings"
                  label="Settings"
                  onPress={() => setSwitchesHidden(!areSwitchesHidden)}
                />
              </Control>
            )}
          </View>
          {tabs.map((tab) => (
            <SideTab key={tab.title} {...tab} />
          ))}
          <SideTab
            title={'Enter \n Barcode'}
            label="Enter Barcode"
            icon="barcode"
            isOpen={isEntryOpen}
            onPress={() => entry.set(isEntryOpen ? 'closed' : 'open')}
          />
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

        {(isEntryOpen || queue.failures.length > 0) && (
          <View style={styles.entry}>
            {isEntryOpen && (
              <ScanField
                initialText={lastEntry}
                keepsCode={keepsEntry}
                onScan={enter}
                onButtonScan={enterByButton}
                onTextChange={(text) => {
                  unsentText.current = text;
                }}
                onCancel={() => entry.set('closed')}
              />
            )}
            {isOn && isWaiting && camera.access === 'granted' && (
              <Text variant="caption" tone="soft">
                The camera waits until the entry box is closed.
              </Text>
            )}
            <FailedScans failures={queue.failures} onDismiss={queue.clearFailures} />
            <PendingScans count={queue.pending} />
          </View>
        )}
      </View>
    </>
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

const light = { color: colors.onBrand, size: 30 };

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

type SideTabProps = { title: string; icon: string; onPress: () => void; label?: string; isOpen?: boolean };

function SideTab({ title, icon, onPress, label, isOpen }: SideTabProps) {
  return (
    <Touchable aria-label={label} aria-expanded={isOpen} onPress={onPress} style={styles.tab}>
      <Icon name={icon} size={26} />
      <Text variant="caption" center>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  message: { padding: space(3), backgroundColor: colors.card },
  box: { flex: 1, overflow: 'hidden', backgroundColor: colors.dark },
  controls: { position: 'absolute', top: space(3), right: 0, alignItems: 'flex-end', gap: space(3) },
  switches: { gap: space(3) },
  settingsRow: { flexDirection: 'row' },
  control: { marginRight: space(3), borderRadius: touch.min, padding: 2, backgroundColor: colors.dim },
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
});
