/*
 * Generates the resource library: a flat list of departments, sections and divisions, and the
 * documents to show for them. The tree is walked from the top down, because each level needs the
 * guid of its parent, which `add` returns. Levels therefore stand right after their parent or its
 * earlier descendants, and the hierarchy lives only in `parent`.
 */
import dayjs from 'dayjs';
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { here } from '../../server/http';
import { moduleData } from '../../server/module';

const { ModuleDepartments, DepartmentSections, SectionDivisions } = QOVStringConsts;

/** Departments, their sections, and the divisions of each. */
const structure: Record<string, Record<string, string[]>> = {
  'Store operations': {
    Safety: ['Fire safety', 'First aid'],
    'Cash desk': ['Opening and closing', 'Returns', 'Gift vouchers'],
    Housekeeping: [],
  },
  'Visual merchandising': { Windows: ['Seasonal', 'Festive'], 'Sales floor': ['Tables', 'Walls'] },
};

const files = [
  ['Fire safety manual', 'fire-safety.pdf'],
  ['Winter window guideline', 'window-winter.jpg'],
  ['Festive window guideline', 'window-festive.jpg'],
  ['Spring window guideline', 'window-spring.jpg'],
] as const;

/**
 * `parent` is undefined for a department. `itemCount` counts the direct children, or the files in
 * the case of a division.
 */
type Level = { guid_id: string; parent?: string; voucher_type: number; name: string; code: string; itemCount: number };

export const resourcesOf = moduleData(32, (random) => {
  const levels: Level[] = [];
  const add = (voucher_type: number, prefix: string, name: string, itemCount: number, parent?: string) => {
    const guid_id = random.guid();
    // One running number serves all three kinds, read before the new level is added: DEP-101,
    // SEC-102, DIV-103, DIV-104, then SEC-105 for the cash desk.
    levels.push({ guid_id, parent, voucher_type, name, code: `${prefix}-${101 + levels.length}`, itemCount });
    return guid_id;
  };
  for (const [name, sections] of Object.entries(structure)) {
    const department = add(ModuleDepartments, 'DEP', name, Object.keys(sections).length);
    for (const [name, divisions] of Object.entries(sections)) {
      const section = add(DepartmentSections, 'SEC', name, divisions.length, department);
      // A section without divisions, such as Housekeeping, adds nothing here and keeps a count of
      // 0.
      for (const name of divisions) add(SectionDivisions, 'DIV', name, files.length, section);
    }
  }

  // The files aren't tied to a division. Their dates lie 2, 11, 20 and 29 days back, newest first.
  const documents = files.map(([file_name, file], age) => ({
    guid_id: random.guid(),
    file_name,
    created_date: dayjs()
      .subtract(age * 9 + 2, 'day')
      .format('DD MMM YYYY'),
    image_url: `${here}/files/${file}`,
    type: 1,
  }));
  return { levels, documents };
});
