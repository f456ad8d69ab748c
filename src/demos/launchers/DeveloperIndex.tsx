/*
 * Lists prototype screens as two groups of tiles, with static data and no state. A tile carries
 * the route name to open, and the drawing and the navigation are left to TileGroup.
 */
import { Screen } from '@/core/frame/Screen';
import { type HomeTile, TileGroup } from '@/core/homes/TileGroup';

/**
 * The type annotation makes the compiler check each entry as a tile. An icon from another set has
 * to name its family beside it.
 */
const supportSources: HomeTile[] = [
  { name: 'Team Chat', icon: 'chatbubbles-outline', navigateTo: 'ChatFriendsList' },
  { name: 'Bot Support', icon: 'robot-outline', family: 'MaterialCommunityIcons', navigateTo: 'VoiceChatBoot' },
];

/**
 * Shared icon settings, spread into the tiles below. They have no name or target, so they are not
 * complete tiles on their own.
 */
const file = { icon: 'file-o', family: 'FontAwesome' };
const barcode = { icon: 'barcode-scan', family: 'MaterialCommunityIcons' };

/**
 * The label and the route are separate values: "NewInsights1" opens "NewInsights". Change
 * navigateTo when a route is renamed, and name when only the text should differ. "OTPRequest" is
 * listed with no route.
 */
const usefulForms: HomeTile[] = [
  { ...file, name: 'AnimationSurvey', navigateTo: 'AnimationSurvey' },
  { ...file, name: 'SKUSearch', navigateTo: 'SKUSearch' },
  { ...file, name: 'ReferEarnEcom', navigateTo: 'ReferEarnEcom' },
  { ...file, name: 'RelatedItem', navigateTo: 'RelatedItem' },
  { ...file, name: 'ScanEcom', navigateTo: 'ScanEcom' },
  { ...file, name: 'NewInsights1', navigateTo: 'NewInsights' },
  { ...barcode, name: 'DeviceNotFound', navigateTo: 'DeviceNotFound' },
  { ...barcode, name: 'LanguageSet', navigateTo: 'LanguageSet' },
  { ...barcode, name: 'OTPRequest', navigateTo: '' },
  { ...barcode, name: 'NewDashboard', navigateTo: 'NewDashboard' },
  { ...barcode, name: 'BoxDashboard', navigateTo: 'BoxDashboard' },
  { ...barcode, name: 'LombaHome', navigateTo: 'LombaHome' },
  { ...barcode, name: 'ProfileDashboard', navigateTo: 'ProfileDashboard' },
  { ...barcode, name: 'BPMAdmin', navigateTo: 'BPMAdmin' },
];

/** Opens the prototypes by hand. No screen links to it. */
export function DeveloperIndex() {
  // The support tiles stand two to a row and the forms three to a row, and both groups scroll
  // together as one page.
  return (
    <Screen title="Admin" scroll>
      <TileGroup title="Your Support Sources" tiles={supportSources} columns={2} />
      <TileGroup title="Useful forms" tiles={usefulForms} columns={3} />
    </Screen>
  );
}
