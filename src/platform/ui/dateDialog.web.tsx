import dayjs from 'dayjs';
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import type { DateDialogProps } from './dateDialog';

const fields = {
  date: { title: 'Choose a date', format: 'YYYY-MM-DD' },
  time: { title: 'Choose a time', format: 'HH:mm' },
};

export function DateDialog({ mode, value, onPick, onDismiss }: DateDialogProps) {
  const { title, format } = fields[mode];
  const [text, setText] = useState(() => dayjs(value).format(format));
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => dialog.current?.showModal(), []);

  return (
    <dialog
      ref={dialog}
      aria-label={title}
      style={styles.dialog}
      onCancel={(event) => {
        event.preventDefault();
        onDismiss();
      }}
    >
      <form
        style={styles.form}
        onSubmit={(event) => {
          event.preventDefault();
          onPick(withField(value, mode, text));
        }}
      >
        <label style={styles.label}>
          {title}
          <input
            required
            type={mode}
            value={text}
            onChange={(event) => setText(event.target.value)}
            style={styles.input}
          />
        </label>
        <div style={styles.buttons}>
          <input type="button" value="Cancel" style={styles.button} onClick={onDismiss} />
          <input type="submit" value="Select" style={styles.button} />
        </div>
      </form>
    </dialog>
  );
}

/** `value` with the date or the time of day taken from the input's text. */
function withField(value: Date, mode: 'date' | 'time', text: string): Date {
  const [first = 0, second = 0, third = 0] = text.split(/[-:]/).map(Number);
  const changed = new Date(value);
  if (mode === 'date') changed.setFullYear(first, second - 1, third);
  else changed.setHours(first, second);
  return changed;
}

const styles = {
  dialog: {
    boxSizing: 'border-box',
    width: 320,
    maxWidth: `calc(100vw - ${space(8)}px)`,
    padding: 0,
    border: 0,
    borderRadius: radius.card,
    background: colors.card,
    color: colors.text,
    font: `${FontSize.m}px/1.45 system-ui, sans-serif`,
  },
  form: { padding: `${space(6)}px ${space(6)}px ${space(3)}px` },
  label: { display: 'block', fontSize: FontSize.l, fontWeight: 600 },
  input: {
    boxSizing: 'border-box',
    width: '100%',
    height: touch.button,
    marginTop: space(3),
    padding: `0 ${space(3)}px`,
    border: `1px solid ${colors.border}`,
    borderRadius: radius.control,
    background: colors.card,
    color: colors.text,
    font: `${FontSize.l}px system-ui, sans-serif`,
  },
  buttons: { display: 'flex', justifyContent: 'flex-end', marginTop: space(4), marginRight: -space(3) },
  button: {
    minWidth: 64,
    minHeight: touch.min,
    border: 0,
    background: 'none',
    color: colors.brand,
    font: `600 ${FontSize.m}px system-ui, sans-serif`,
    cursor: 'pointer',
  },
} satisfies Record<string, CSSProperties>;
