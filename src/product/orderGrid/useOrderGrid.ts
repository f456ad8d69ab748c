import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { GetGlobalB2BVariables } from '../portal/variables';
import { type AttributeChoice, variantMatrix } from './matrix';
import type { OrderFormProps } from './VariantOrderForm';

type Opening = { round: number; parentId?: number; choices?: readonly AttributeChoice[] };

/** Opens the order grid on a parent product and loads its matrix. The host renders `<VariantOrderForm {...form} />`. */
export function useOrderGrid() {
  const [{ round, parentId, choices }, setOpening] = useState<Opening>({ round: 0 });
  const show = parentId !== undefined;
  // Each opening is a new argument, so the grid never shows the matrix of the one before.
  const matrix = useRequest(loadMatrix, { round, parentId }, { enabled: show });

  const form: OrderFormProps = {
    show,
    variantsInfo: matrix.data,
    selectedSizeColorArray: choices,
    isLoading: matrix.isLoading,
    failure: matrix.message ? { message: matrix.message, onRetry: matrix.reload } : undefined,
    // An add that finishes after its grid was closed must not close the next one.
    cancelBtnHandle: () => setOpening((current) => (current.round === round ? { round } : current)),
  };

  const open = (parentId: number, choices?: readonly AttributeChoice[]) =>
    setOpening((before) => ({ round: before.round + 1, parentId, choices }));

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
