import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { FlashList } from '@/platform/ui/FlashList';
import { PhotoFrame } from './PhotoFrame';
import { loadTaskPhotos, openPhotoThread, type TaskPhoto, votes } from './photos';

/** All photos of a task at once, each at its own aspect ratio. */
export function PhotoGallery({ route }: ScreenProps<'BPMVMImagesList'>) {
  const task = route.params?.params?.item;
  const photos = useRequest((taskId: number) => loadTaskPhotos(taskId, 'gallery'), task?.id ?? 0, {
    reloadOn: ['return'],
  });

  /** Aspect ratios by URL, cached here so that a recycled cell has its height at once. */
  const [ratios, setRatios] = useState<Record<string, number>>({});

  return (
    <PhotoFrame
      title="VM View"
      photos={photos}
      footer={
        <Button title="REVIEW" onPress={() => go('FeedbackReview', { reference: task && { SelectedItem: task } })} />
      }
    >
      <FlashList
        masonry
        numColumns={2}
        data={photos.data}
        extraData={ratios}
        keyExtractor={({ attachment_id }) => String(attachment_id)}
        contentContainerStyle={styles.grid}
        renderItem={({ item, index }) => (
          <Photo
            photo={item}
            name={`Photo ${index + 1}`}
            ratio={ratios[item.attachment_url]}
            onShape={(ratio) => setRatios((known) => ({ ...known, [item.attachment_url]: ratio }))}
          />
        )}
      />
    </PhotoFrame>
  );
}

interface PhotoProps {
  photo: TaskPhoto;
  name: string;
  ratio?: number;
  onShape: (ratio: number) => void;
}

function Photo({ photo, name, ratio = 0.75, onShape }: PhotoProps) {
  const mark = marks[photo.is_liked];
  return (
    <Touchable
      aria-label={mark ? `${name}, ${mark.label}` : name}
      onPress={() => openPhotoThread(photo)}
      style={styles.photo}
    >
      <Picture uri={photo.attachment_url} onShape={onShape} style={[styles.picture, { aspectRatio: ratio }]} />
      {mark ? (
        <View style={[styles.mark, { backgroundColor: mark.color }]}>
          <Icon name={mark.icon} size={16} color={colors.onBrand} />
        </View>
      ) : null}
      {photo.comments ? (
        <Text variant="caption" tone="soft" style={styles.comment} numberOfLines={2}>
          {photo.comments}
        </Text>
      ) : null}
    </Touchable>
  );
}

const marks: Record<number, { icon: string; label: string; color: string }> = {
  [votes.like]: { icon: 'thumbs-up', label: 'liked', color: colors.goodText },
  [votes.dislike]: { icon: 'thumbs-down', label: 'disliked', color: colors.danger },
};

const styles = StyleSheet.create({
  grid: { padding: space(3) },
  photo: { margin: space(1), borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.card },
  picture: { width: '100%', borderRadius: 0 },
  mark: {
    position: 'absolute',
    top: space(2),
    right: space(2),
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  comment: { padding: space(2) },
});
