/*
 * Chooses the level by `flag`: 'Styles' lists an audit's styles, and otherwise the params
 * themselves are the style whose SKUs are listed. The key makes another audit start with fresh
 * state, including its button locks.
 */
import type { ScreenProps } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { AuditStyles } from './AuditStyles';
import { AuditVariants } from './AuditVariants';

/** A cycle count. A style opens this screen again, one level down. */
export function StockAudit({ navigation, route: { params } }: ScreenProps<'BPMStockAudit'>) {
  return (
    <>
      <StrayCodes />
      {params.flag === 'Styles' ? (
        <AuditStyles
          key={params.guid_id}
          guid={params.guid_id}
          name={params.name}
          onOpenStyle={(style) => navigation.push('BPMStockAudit', style)}
        />
      ) : (
        <AuditVariants style={params} />
      )}
    </>
  );
}
