import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

function Choice() {
  const [isChosen, setChosen] = useState(false);
  return (
    <Pressable
      role="radio"
      aria-label="Yes"
      aria-checked={isChosen}
      onPress={() => setChosen(true)}
      style={{ height: 120 }}
    >
      <Text selectable={false}>{isChosen ? 'Chosen' : 'Yes'}</Text>
    </Pressable>
  );
}

/** What a tap costs the browser and the bench with next to no app behind it. */
registerRootComponent(() => (
  <View style={{ paddingTop: 160 }}>
    {[1, 2, 3, 4, 5].map((number) => (
      <Choice key={number} />
    ))}
  </View>
));
