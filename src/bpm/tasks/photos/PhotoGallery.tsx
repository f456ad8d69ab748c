import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { useFocus } from '@/core/navigation/useFocus';
import { colors, FontSize, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { PhotoFrame } from './PhotoFrame';
import { loadTaskPhotos, openPhotoThread, type TaskPhoto, votes } from './photos';

/** All photos of a task at once, each in its own shape. */
export function PhotoGallery({ route }: ScreenProps<'BPMVMImagesList'>) {
  const task = route.params?.params?.item;
  const { answer: photos, message, load } = useRequest((taskId: number) => loadTaskPhotos(taskId, 'gallery'));
  const loadPhotos = () => load(task?.id ?? 0);
  useFocus(loadPhotos);

  /** By address: kept here, so that a photo scrolled back into sight has its shape at once. */
  const [shapes, setShapes] = useState<Record<string, number>>({});

  return (
    <PhotoFrame
      title="VM View"
      photos={photos}
      message={message}
      onRetry={loadPhotos}
      footer={
        <Button title="REVIEW" onPress={() => go('FeedbackReview', { reference: task && { SelectedItem: task } })} />
      }
    >
      <FlashList
        masonry
        numColumns={2}
        data={photos}
        extraData={shapes}
        keyExtractor={({ attachment_id }) => String(attachment_id)}
        contentContainerStyle={styles.grid}
        renderItem={({ item, index }) => (
          <Photo
            photo={item}
            name={`Photo ${index + 1}`}
            shape={shapes[item.attachment_url]}
            onShape={(shape) => setShapes((known) => ({ ...known, [item.attachment_url]: shape }))}
          />
        )}
      />
    </PhotoFrame>
  );
}

interface PhotoProps {
  photo: TaskPhoto;
  name: string;
  shape?: number;
  onShape: (shape: number) => void;
}

function Photo({ photo, name, shape = 0.75, onShape }: PhotoProps) {
  const mark = marks[photo.is_liked ?? 0];
  return (
    <Pressable
      role="button"
      aria-label={mark ? `${name}, ${mark.label}` : name}
      onPress={() => openPhotoThread(photo)}
      style={({ pressed }) => [styles.photo, pressed && styles.pressed]}
    >
      <Picture uri={photo.attachment_url} onShape={onShape} style={[styles.picture, { aspectRatio: shape }]} />
      {mark ? (
        <View style={[styles.mark, { backgroundColor: mark.color }]}>
          <Icon name={mark.icon} size={16} color={colors.onBrand} />
        </View>
      ) : null}
      {photo.comments ? (
        <Text style={styles.comment} numberOfLines={2}>
          {photo.comments}
        </Text>
      ) : null}
    </Pressable>
  );
}

const marks: Record<number, { icon: string; label: string; color: string }> = {
  [votes.like]: { icon: 'thumbs-up', label: 'liked', color: colors.goodText },
  [votes.dislike]: { icon: 'thumbs-down', label: 'disliked', color: colors.danger },
};

const styles = StyleSheet.create({
  grid: { padding: space(3) },
  photo: { margin: space(1), borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.card },
  pressed: { opacity: 0.7 },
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
  comment: { padding: space(2), color: colors.textSoft, fontSize: FontSize.s },
});
