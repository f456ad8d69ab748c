import { useEffect, useState } from 'react';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { GetGlobalB2BVariables } from '../portal/variables';
import { type AttributeChoice, variantMatrix } from './matrix';
import type { OrderFormProps } from './VariantOrderForm';

type Opening = { round: number; parentId?: number; choices?: readonly AttributeChoice[]; onClosed?: () => void };

/** Opens the order grid on a parent product and loads its matrix. The host renders `<VariantOrderForm {...form} />`. */
export function useOrderGrid() {
  const [{ round, parentId, choices, onClosed }, setOpening] = useState<Opening>({ round: 0 });
  const show = parentId !== undefined;
  // Each opening is a new argument, so the grid never shows the matrix of the one before.
  const matrix = useRequest(loadMatrix, { round, parentId }, { enabled: show });

  // As the clean-up, it also runs when the host closes.
  useEffect(() => onClosed, [onClosed]);

  const form: OrderFormProps = {
    show,
    variantsInfo: matrix.data,
    selectedSizeColorArray: choices,
    isLoading: matrix.isLoading,
    failure: matrix.message ? { message: matrix.message, onRetry: matrix.reload } : undefined,
    // An add that finishes after its grid was closed must not close the next one.
    cancelBtnHandle: () => setOpening((current) => (current.round === round ? { round } : current)),
  };

  /** Resolves when the grid has closed. */
  const open = (parentId: number, choices?: readonly AttributeChoice[]) =>
    new Promise<void>((onClosed) => setOpening((before) => ({ round: before.round + 1, parentId, choices, onClosed })));

  return { open, form };
}

function loadMatrix({ parentId }: Opening) {
  const { StoreId, portalGuid } = GetGlobalB2BVariables();
  return post(
    'BringVariantsForParentChildById',
    { row_id: parentId, facility_row_id: StoreId, portal_guid: portalGuid },
    envelope(variantMatrix),
  );
}
