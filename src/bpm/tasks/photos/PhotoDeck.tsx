import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useRequest } from '@/core/backend/legacy/useRequest';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useOpening } from '@/core/navigation/useOpening';
import { colors, FontSize, shadow, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Message } from '@/core/widgets/Message';
import { tell, toast } from '@/platform/feedback';
import { DeckCard, stages } from './DeckCard';
import { PhotoFrame } from './PhotoFrame';
import { loadTaskPhotos, openPhotoThread, sendVote, type TaskPhoto, votes } from './photos';

/** The photos of a task dealt one by one, to like or dislike. */
export function PhotoDeck({ route }: ScreenProps<'BPMVMDeckSwipe'>) {
  const { answer: photos, message, load } = useRequest((taskId: number) => loadTaskPhotos(taskId, 'deck'));
  const loadPhotos = () => load(route.params?.params?.item.id ?? 0);
  useOpening(loadPhotos);

  return (
    <PhotoFrame title="VM Swipe" photos={photos} message={message} onRetry={loadPhotos}>
      <Deck photos={photos ?? []} />
    </PhotoFrame>
  );
}

const verdicts = {
  dislike: {
    vote: votes.dislike,
    side: -1,
    stamp: 'NOPE',
    ink: '#ff0000',
    icon: 'arrow-undo',
    color: '#ec3a62',
    tint: 'rgba(253,73,107,0.5)',
  },
  like: {
    vote: votes.like,
    side: 1,
    stamp: 'LIKE',
    ink: '#027822',
    icon: 'arrow-redo',
    color: '#0d9f76',
    tint: 'rgba(60,232,189,0.5)',
  },
} as const;

type Verdict = (typeof verdicts)[keyof typeof verdicts];

const nothingLeft = 'No images to review';

function Deck({ photos }: { photos: readonly TaskPhoto[] }) {
  /** A photo whose vote was lost is dealt again. */
  const [again, setAgain] = useState<TaskPhoto[]>([]);
  const [given, setGiven] = useState<Verdict[]>([]);
  /** How many cards are out of sight. */
  const [gone, setGone] = useState(0);
  /** The places of the cards whose votes are under way. */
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
    if (!(await sendVote(photo, verdict.vote))) {
      toast('Vote failed! The photo comes again.');
      setAgain((before) => [...before, photo]);
    }
    setSending((places) => places.filter((place) => place !== top));
  };

  const drawCard = (place: number) => {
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
      <View style={styles.cards}>
        {isEmpty ? <Message icon="checkmark-done-outline" text={nothingLeft} /> : null}
        {/* Lowest first: one that loads ahead, the one beneath, the one on top, and the one that leaves. */}
        {[top + 2, top + 1, top, top - 1].map(drawCard)}
        {stamp ? (
          <Text style={[styles.stamp, { color: stamp.ink, borderColor: stamp.ink }, stamps[stamp.side]]}>
            {stamp.stamp}
          </Text>
        ) : null}
      </View>
      <View style={styles.buttons}>
        {photo ? (
          <>
            <VoteButton label="Dislike" verdict={verdicts.dislike} photo={photo} disabled={isMoving} onPress={judge} />
            <Pressable
              role="button"
              aria-label="Discuss this photo"
              onPress={() => openPhotoThread(photo)}
              style={({ pressed }) => [styles.round, styles.info, pressed && styles.pressed]}
            >
              <Icon name="information" size={28} color="#a550e1" />
            </Pressable>
            <VoteButton label="Like" verdict={verdicts.like} photo={photo} disabled={isMoving} onPress={judge} />
          </>
        ) : null}
      </View>
    </View>
  );
}

interface VoteButtonProps {
  label: string;
  verdict: Verdict;
  photo: TaskPhoto;
  disabled: boolean;
  onPress: (verdict: Verdict) => void;
}

/** Tinted while the photo has this vote from an earlier review. */
function VoteButton({ label, verdict, photo, disabled, onPress }: VoteButtonProps) {
  const isChosen = photo.is_liked === verdict.vote;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={isChosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onPress(verdict)}
      style={({ pressed }) => [
        styles.round,
        styles.vote,
        isChosen && [styles.flat, { backgroundColor: verdict.tint }],
        pressed && styles.pressed,
      ]}
    >
      <Icon name={verdict.icon} size={34} color={verdict.color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  deck: { flex: 1, backgroundColor: colors.card },
  cards: { flex: 8, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  stamp: {
    position: 'absolute',
    top: '70%',
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    borderWidth: 3,
    borderRadius: 6,
    backgroundColor: colors.card,
    fontSize: FontSize.headerIcon,
    fontWeight: '700',
  },
  buttons: { flex: 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(7) },
  round: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.card, ...shadow },
  vote: { width: 76, height: 76, borderRadius: 38, boxShadow: '0 3px 10px rgba(38,40,58,0.22)' },
  info: { width: 48, height: 48, borderRadius: 24 },
  flat: { boxShadow: 'none' },
  pressed: { opacity: 0.6 },
});

const stamps = StyleSheet.create({
  [-1]: { left: space(6), transform: [{ rotate: '-12deg' }] },
  1: { right: space(6), transform: [{ rotate: '12deg' }] },
});
