import { Text } from './Text';

interface FactProps {
  /** With its colon. */
  label: string;
  value: string | number | undefined;
  strong?: boolean;
}

/** A soft label and its value on one line. */
export function Fact({ label, value, strong }: FactProps) {
  return (
    <Text tone="soft">
      {label} <Text strong={strong}>{value}</Text>
    </Text>
  );
}
