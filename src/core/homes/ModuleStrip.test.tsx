import { StackActions } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import * as navigation from '@/core/navigation/navigation';
import { ModuleStrip } from './ModuleStrip';

jest.mock('@/settings', () => {
  const { settings } = jest.requireActual('@/settings');
  return { settings: { ...settings, pages: { ...settings.pages, makerSite: 'https://maker.test' } } };
});

test.each([
  ['POS, new', { replaces: [[StackActions.replace('POSHome')]], opens: [], isSelected: true }],
  ['HOME', { replaces: [], opens: [['WebLinkView', { link: 'https://maker.test' }]], isSelected: false }],
  ['Add Product', { replaces: [], opens: [['AddProduct', { link: undefined }]], isSelected: false }],
])('a module replaces the dashboard, any other tile opens above it: %s', (name, expected) => {
  const dispatch = jest.fn();
  const open = jest.spyOn(navigation, 'openByName').mockClear();
  render(<ModuleStrip navigation={{ dispatch }} />);
  fireEvent.press(screen.getByRole('tab', { name }));
  expect({
    replaces: dispatch.mock.calls,
    opens: open.mock.calls,
    isSelected: screen.queryByRole('tab', { name, selected: true }) !== null,
  }).toEqual(expected);
});
