import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { failure } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { ScreenBody } from '@/core/frame/Screen';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { noDataMessage } from '@/core/lists/listState';
import { OptionRow } from '@/core/lists/OptionRow';
import type { ScreenProps } from '@/core/navigation/navigation';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { toast } from '@/platform/feedback';
import type { Coordinate } from '@/platform/position';
import { settings } from '@/settings';
import { findPosition } from '../position';
import { loadNearby, loadPredictions, locate, type Suggestion } from './mapsService';

const typingPause = 200;
const shortestSearch = 2;

const savedPlaces = [
  { label: 'Home', icon: 'home', ...settings.maps.home },
  { label: 'Office', icon: 'business', ...settings.maps.office },
];

type Search = { text: string } | 'nearby';

async function loadSuggestions(search: Search) {
  if (search !== 'nearby') return loadPredictions(search.text);
  const position = await findPosition();
  return position ? loadNearby(position) : failure('refused', 'Location not available');
}

/** The address search. It passes the chosen place to its opener and closes. */
export function AutoComplete({ navigation, route }: ScreenProps<'AutoComplete'>) {
  const { flag, address = '', addressBackF } = route.params;
  const [text, setText] = useState(address);
  const [search, setSearch] = useState<Search>({ text });
  const isSearching = search === 'nearby' || search.text.length >= shortestSearch;
  const suggestions = useRequest(loadSuggestions, search, { enabled: isSearching });
  const { busy, submit } = useSubmit();

  useEffect(() => {
    const timer = setTimeout(() => setSearch({ text }), typingPause);
    return () => clearTimeout(timer);
  }, [text]);

  function choose(description: string, coordinate: Coordinate) {
    // The user may have gone back while the details loaded.
    if (!navigation.isFocused()) return;
    addressBackF(flag, description, coordinate);
    navigation.goBack();
  }

  const chooseSuggestion = (suggestion: Suggestion) =>
    submit(async () => {
      const coordinate = await locate(suggestion);
      if (coordinate) choose(suggestion.description, coordinate);
      else toast('Please, try again!');
    });

  return (
    <ScreenBody
      header={
        <SearchHeader
          navigation={navigation}
          placeholderTxt="Search"
          initialText={address}
          searchTextBack={setText}
          onSubmitBackF={() => setSearch({ text })}
        />
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled">
        <PlaceRow label="Current location" icon="locate" onPress={() => setSearch('nearby')} />
        {savedPlaces.map(({ label, icon, address, position }) =>
          address && position ? (
            <PlaceRow key={label} label={label} icon={icon} onPress={() => choose(address, position)} />
          ) : null,
        )}
        {suggestions.data?.map((suggestion) => (
          <PlaceRow
            key={suggestion.place_id}
            label={suggestion.description}
            icon="location"
            onPress={() => chooseSuggestion(suggestion)}
          />
        ))}
        {suggestions.data?.length === 0 ? <Message icon="search-outline" text={noDataMessage} /> : null}
        {busy || (isSearching && !suggestions.data) ? (
          <LoadingOrError message={suggestions.message} onRetry={suggestions.reload} />
        ) : null}
      </ScrollView>
    </ScreenBody>
  );
}

const PlaceRow = (row: { label: string; icon: string; onPress: () => void }) => (
  <OptionRow {...row} isCurrent={false} />
);
