export type MenuEntry = { name: string; category: string; description: string; family: string; icon: string };

const delivered = 'Orders shipments that have been delivered back to you';

const departments: readonly MenuEntry[] = [
  { name: 'All Process', category: 'Process', description: '', family: 'FontAwesome', icon: 'files-o' },
  { name: 'Sales', category: 'Departments', description: delivered, family: 'AntDesign', icon: 'check-circle' },
  {
    name: 'HR',
    category: 'Departments',
    description: 'Check your ongoing/resolved disputes',
    family: 'Feather',
    icon: 'truck',
  },
  {
    name: 'Marketing',
    category: 'Departments',
    description: 'Orders settled from seller ledger',
    family: 'Feather',
    icon: 'slash',
  },
];

const byCategory: Readonly<Record<string, readonly MenuEntry[]>> = {
  Departments: [
    { name: 'Stores', category: 'Sections', description: delivered, family: 'FontAwesome', icon: 'files-o' },
  ],
  Sections: [
    { name: 'VM Guidelines', category: 'Divisions', description: delivered, family: 'FontAwesome', icon: 'files-o' },
  ],
};

/** The entries of the level that an entry opens. */
export const submenuOf = ({ name, category = '' }: { name: string; category?: string }) =>
  name === 'Create Task' ? departments : (byCategory[category] ?? []);
