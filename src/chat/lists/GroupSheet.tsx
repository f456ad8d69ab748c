import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputRow } from '@/core/forms/FormRows';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { toast } from '@/platform/feedback';
import { ChatAvatar } from '../ChatAvatar';
import type { ChatContact } from '../records';

interface GroupSheetProps {
  visible: boolean;
  members: ChatContact[];
  onRemove: (member: ChatContact) => void;
  onCreate: (name: string) => void;
  onClose: () => void;
}

/** Names a new group and shows its members. The name stays while the sheet is closed. */
export function GroupSheet({ visible, members, onRemove, onCreate, onClose }: GroupSheetProps) {
  const [name, setName] = useState('');
  const create = () => (name ? onCreate(name) : toast('Please, enter group name'));

  return (
    <BottomSheet
      visible={visible}
      title="New group"
      onClose={onClose}
      footer={<Button title="Create Group" onPress={create} />}
    >
      <InputRow
        autoFocus
        aria-label="Group name"
        placeholder="Type group name here.."
        returnKeyType="done"
        submitBehavior="submit"
        value={name}
        onChange={setName}
        onSubmitEditing={create}
      />
      <View style={styles.members}>
        {members.map((member) => (
          <Touchable
            key={member.id}
            aria-label={`Remove ${member.Name}`}
            onPress={() => onRemove(member)}
            style={styles.member}
          >
            <ChatAvatar uri={member.ImageURL} size={50} mark="removable" />
            <Text variant="caption" center numberOfLines={2}>
              {member.Name}
            </Text>
          </Touchable>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  members: { flexDirection: 'row', flexWrap: 'wrap' },
  member: { width: '25%', alignItems: 'center', gap: space(1), padding: space(1) },
});
