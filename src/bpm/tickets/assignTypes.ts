export const assignTo = { user: 1, userGroup: 2 };

export const assignTypes = [
  { id: assignTo.user, name: 'User' },
  { id: assignTo.userGroup, name: 'User group' },
];

export const groupAssignTypes = [
  { id: 0, name: 'dependent' },
  { id: 1, name: 'Independent' },
];
