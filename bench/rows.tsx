import { registerRootComponent } from 'expo';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { PagedList } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';

const rows = Array.from({ length: 5000 }, (_, index) => ({ id: index, title: `Opening checklist ${index + 1}` }));

/** The app's own list and rows, with everything loaded at once. */
function Rows() {
  const list = usePagedList(async () => ({ rows, total: rows.length }));
  return (
    <SafeAreaProvider>
      <View style={{ flex: 1 }}>
        <PagedList
          list={list}
          keyOf={(row) => row.id}
          renderRow={(row) => (
            <RecordRow
              title={row.title}
              lines={['Riverside(S014)', 'Due today, 10:00 AM']}
              badge={{ text: 'Pending', tone: 'warning' }}
              onPress={() => {}}
            />
          )}
        />
      </View>
    </SafeAreaProvider>
  );
}

registerRootComponent(Rows);
