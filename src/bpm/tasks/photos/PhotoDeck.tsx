import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { unknownOutcomeMessage } from '@/core/backend/write';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { tell, toast } from '@/platform/feedback';
import { DeckCard, stages } from './DeckCard';
import { PhotoFrame } from './PhotoFrame';
import { loadTaskPhotos, openPhotoThread, sendVote, type TaskPhoto, votes } from './photos';

/** The photos of a task dealt one by one, to like or dislike. */
export function PhotoDeck({ route }: ScreenProps<'BPMVMDeckSwipe'>) {
  const photos = useRequest((taskId: number) => loadTaskPhotos(taskId, 'deck'), route.params?.params?.item.id ?? 0);
  return (
    <PhotoFrame title="VM Swipe" photos={photos}>
      <Deck photos={photos.data ?? []} />
    </PhotoFrame>
  );
}

const verdicts = {
  dislike: {
    vote: votes.dislike,
    side: -1,
    label: 'Dislike',
    stamp: 'NOPE',
    icon: 'thumbs-down',
    tone: 'danger',
    color: colors.danger,
    tint: colors.dangerSoft,
  },
  like: {
    vote: votes.like,
    side: 1,
    label: 'Like',
    stamp: 'LIKE',
    icon: 'thumbs-up',
    tone: 'good',
    color: colors.goodText,
    tint: colors.goodSoft,
  },
} as const;

type Verdict = (typeof verdicts)[keyof typeof verdicts];

const nothingLeft = 'No images to review';

function Deck({ photos }: { photos: readonly TaskPhoto[] }) {
  /** A photo whose vote was refused is dealt again, once. */
  const [again, setAgain] = useState<TaskPhoto[]>([]);
  const [given, setGiven] = useState<Verdict[]>([]);
  /** How many cards have finished leaving. */
  const [gone, setGone] = useState(0);
  /** The positions of the cards whose votes are in flight. */
  const [sending, setSending] = useState<number[]>([]);

  const cards = [...photos, ...again];
  const top = given.length;
  const photo = cards[top];
  const stamp = given[sending.at(-1) ?? -1];

  /** A tap while a card leaves would judge a photo that nobody has seen. */
  const isMoving = gone < top;
  const isEmpty = gone === cards.length && sending.length === 0;
  useEffect(() => {
    if (isEmpty) tell(nothingLeft);
  }, [isEmpty]);

  const judge = async (verdict: Verdict) => {
    if (!photo) return;
    setGiven([...given, verdict]);
    setSending((places) => [...places, top]);
    const { outcome } = await sendVote(photo, verdict.vote);
    if (outcome === 'unknown') toast(unknownOutcomeMessage);
    if (outcome === 'refused') {
      const isFirstTry = top < photos.length;
      toast(isFirstTry ? 'Vote failed! You will see this photo again.' : 'Vote failed!');
      if (isFirstTry) setAgain((before) => [...before, photo]);
    }
    setSending((places) => places.filter((place) => place !== top));
  };

  const renderCard = (place: number) => {
    const card = cards[place];
    return card ? (
      <DeckCard
        key={place}
        uri={card.attachment_url}
        label={`Photo ${place + 1} of ${cards.length}`}
        stage={place < top ? stages.dealt : place === top ? stages.top : stages.beneath}
        side={given[place]?.side ?? 0}
        onLeft={() => setGone(place + 1)}
      />
    ) : null;
  };

  return (
    <View style={styles.deck}>
      {photo ? (
        <Text tone="soft" strong center style={styles.position}>{`Photo ${top + 1} of ${cards.length}`}</Text>
      ) : null}
      <View style={styles.cards}>
        {isEmpty ? <Message icon="checkmark-done-outline" text={nothingLeft} /> : null}
        {/* Lowest first: one that loads ahead, the one beneath, the one on top, and the one that leaves. */}
        {[top + 2, top + 1, top, top - 1].map(renderCard)}
        {stamp ? (
          <Text
            variant="display"
            tone={stamp.tone}
            style={[styles.stamp, { borderColor: stamp.color }, stamps[stamp.side]]}
          >
            {stamp.stamp}
          </Text>
        ) : null}
      </View>
      <View style={styles.buttons}>
        {photo ? (
          <>
            <VoteButton verdict={verdicts.dislike} photo={photo} disabled={isMoving} onPress={judge} />
            <IconButton
              icon="information-circle-outline"
              label="Discuss this photo"
              size={32}
              color={colors.brand}
              onPress={() => openPhotoThread(photo)}
            />
            <VoteButton verdict={verdicts.like} photo={photo} disabled={isMoving} onPress={judge} />
          </>
        ) : null}
      </View>
    </View>
  );
}

interface VoteButtonProps {
  verdict: Verdict;
  photo: TaskPhoto;
  disabled: boolean;
  onPress: (verdict: Verdict) => void;
}

/** Tinted while the photo has this vote from an earlier review. */
function VoteButton({ verdict, photo, disabled, onPress }: VoteButtonProps) {
  const isChosen = photo.is_liked === verdict.vote;
  return (
    <Touchable
      aria-label={verdict.label}
      aria-pressed={isChosen}
      disabled={disabled}
      onPress={() => onPress(verdict)}
      style={[styles.vote, { borderColor: verdict.color }, isChosen && { backgroundColor: verdict.tint }]}
    >
      <Icon name={isChosen ? verdict.icon : `${verdict.icon}-outline`} size={28} color={verdict.color} />
      <Text variant="title" tone={verdict.tone}>
        {verdict.label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  deck: { flex: 1 },
  position: { paddingTop: space(3) },
  cards: { flex: 8, alignItems: 'center', justifyContent: 'center', paddingVertical: space(3), overflow: 'hidden' },
  stamp: {
    position: 'absolute',
    top: '70%',
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    borderWidth: 3,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  buttons: { flex: 2, flexDirection: 'row', alignItems: 'center', gap: space(4), paddingHorizontal: space(6) },
  vote: {
    flex: 1,
    alignItems: 'center',
    gap: space(1),
    paddingVertical: space(2),
    borderWidth: 1,
    borderRadius: radius.card,
    backgroundColor: colors.card,
  },
});

const stamps = StyleSheet.create({
  [-1]: { left: space(6), transform: [{ rotate: '-12deg' }] },
  1: { right: space(6), transform: [{ rotate: '12deg' }] },
});
