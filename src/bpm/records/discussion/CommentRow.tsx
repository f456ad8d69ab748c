import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StarRating } from '@/core/forms/Stars';
import { colors, space, touch } from '@/core/theme';
import { useClock } from '@/core/values/useClock';
import { Avatar } from '@/core/widgets/Avatar';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { ageOf, type Comment, type Vote, type Votes } from './thread';
import { sendVote } from './writes';

interface CommentRowProps {
  threadGuid: string;
  comment: Comment;
  votes: Votes;
  /** Replies have none. */
  rating?: number;
  isEdited?: boolean;
  /** Rendered after the votes. */
  action?: ReactNode;
}

/** An entry or a reply. */
export function CommentRow({ threadGuid, comment, votes: [like, dislike], rating, isEdited, action }: CommentRowProps) {
  const { user_name, user_url, date, comments } = comment;
  const age = useClock(() => ageOf(date));
  const vote = (tapped: Vote) => sendVote(threadGuid, comment, tapped);
  return (
    <View role="article" aria-label={user_name} style={styles.row}>
      <Avatar name={user_name} uri={user_url} size={36} />
      <View style={styles.texts}>
        <Text strong>
          {user_name}
          <Text variant="caption" tone="soft" style={styles.age}>
            {` . ${age}${isEdited ? ' (edited)' : ''}`}
          </Text>
        </Text>
        {rating === undefined ? null : <StarRating value={rating} />}
        {comments ? <Text selectable>{comments}</Text> : null}
        <View style={styles.actions}>
          <VoteButton label="Like" icon="thumbs-up-outline" vote={like} onPress={vote} />
          <VoteButton label="Dislike" icon="thumbs-down-outline" vote={dislike} onPress={vote} />
          <View style={styles.end}>{action}</View>
        </View>
      </View>
    </View>
  );
}

type VoteButtonProps = { label: string; icon: string; vote: Vote; onPress: (vote: Vote) => void };

function VoteButton({ label, icon, vote, onPress }: VoteButtonProps) {
  return (
    <Touchable aria-label={`${label}, ${vote.count}`} onPress={() => onPress(vote)} style={styles.vote}>
      <Icon name={icon} size={18} color={colors.textSoft} />
      <Text tone="soft">{vote.count}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(3) },
  texts: { flex: 1, gap: space(1) },
  age: { fontWeight: '400' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space(2) },
  vote: { minWidth: touch.button, minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(1) },
  end: { marginLeft: 'auto', marginRight: -space(3) },
});
