/** How much of a target is reached, in per cent; 0 where there is no target. */
export function percentOf(value: number, target: number) {
  const percent = (value / target) * 100;
  return target > 0 && Number.isFinite(percent) ? Math.max(0, percent) : 0;
}
