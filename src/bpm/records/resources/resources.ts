import { post } from '@/core/backend/requests';
import { asPage, listUnder, type PageOf } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import type { PreviewFile } from '@/core/files/FilePreview';
import * as s from '@/core/values/shape';
import type { ResourceLevel } from '../screens';

const { ModuleDepartments, DepartmentSections, SectionDivisions } = QOVStringConsts;

const levelRow = s.record({ guid_id: s.text, name: s.text, code: s.text, voucher_type: s.number, itemCount: s.number });
export type LevelRow = s.Of<typeof levelRow>;

const documentRow = s.record({
  guid_id: s.text,
  file_name: s.text,
  created_date: s.text,
  /** The document's address, also for a PDF. */
  image_url: s.text,
  type: s.number,
});
export type DocumentRow = s.Of<typeof documentRow>;

const childLevels: Record<number, number> = {
  [ModuleDepartments]: DepartmentSections,
  [DepartmentSections]: SectionDivisions,
};

/** The first 20 sections of a department, or divisions of a section. */
export async function loadChildren({ type = 0, dataRow }: ResourceLevel = {}): Promise<PageOf<LevelRow>> {
  const voucher_type = childLevels[type];
  if (!voucher_type) return { rows: [] };
  const body = {
    master_type: 2,
    voucher_type,
    guid: dataRow?.guid_id,
    search_text: '',
    page_number: 1,
    page_limit: 20,
  };
  return asPage(await post('voucher_list_data', body, listUnder('Data', levelRow)));
}

/** The first 10 documents. The request names no division, so all of them show the same ones. */
export async function loadDocuments({ type }: ResourceLevel = {}): Promise<PageOf<DocumentRow>> {
  if (type !== SectionDivisions) return { rows: [] };
  const body = { page_number: 1, page_limit: 10, search_text: '' };
  return asPage(await post('bring_documents_by_search', body, listUnder('Data', documentRow)));
}

export const previewOf = (address: string): PreviewFile => ({
  name: 'Resource',
  uri: address,
  type: address.toLowerCase().includes('.pdf') ? 'pdf' : 'image',
});

/** The cloud file store encodes its folders into the last segment, so the path is decoded before it is split. */
export function fileNameOf(address: string) {
  const [path = ''] = address.split(/[#?]/);
  return decoded(path).split(/[/\\]/).at(-1) ?? '';
}

function decoded(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
