/*
 * Shows a product form whose picture strip asks for a source, checks the camera permission, and
 * then takes or picks a photo and uploads it. The sheet is turned into a promise: getPhoto opens
 * it and waits, and choose settles the wait with a tile or with nothing. The text fields keep no
 * value.
 */
import { request_camera_runtime_permission } from '@/core/device/permissions';
import { type PickOptions, storeFile } from '@/core/files/attachments';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { uploadImageF } from '@/core/files/uploads';
import { usePhotos } from '@/core/files/usePhotos';
import { InputRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { type HomeTile, TileGrid } from '@/core/homes/TileGroup';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { useModal } from '@/core/modals/useModal';
import { Card } from '@/core/widgets/Card';
import { pickPhoto, takePhoto } from '@/platform/files/pickFile';
import { noEffect } from '../noEffect';

const fields = ['Item Name', 'Price ₹ (Optional)', 'Description', 'Link', 'Item Code'];

/**
 * The two tiles are constants because getPhoto later compares the chosen one with camera by
 * identity.
 */
const camera: HomeTile = { name: 'Camera', icon: 'camera-outline', navigateTo: '' };
const gallery: HomeTile = { name: 'Gallery', icon: 'images-outline', navigateTo: '' };

/** A form for a new product. Its pictures are uploaded, but nothing is saved. */
export function AddProduct() {
  const { photos, onAdd } = usePhotos();
  // What the modal holds is the resolve function of the waiting promise. While there is one, the
  // sheet is visible.
  const sheet = useModal<(source?: HomeTile) => void>();

  // Closing the sheet without a choice must come through here too. Otherwise the promise would
  // never settle and getPhoto would wait for ever.
  const choose = (source?: HomeTile) => {
    sheet.close();
    sheet.subject?.(source);
  };

  const getPhoto = async (options: PickOptions) => {
    // The promise calls sheet.open with its resolve function, which becomes the sheet's subject.
    const source = await new Promise<HomeTile | undefined>(sheet.open);
    // The gallery is behind the camera permission too.
    if (!source || !(await request_camera_runtime_permission())) return;
    // Reached only with a source and the permission. In the other cases getPhoto gives undefined
    // and nothing is uploaded.
    return storeFile(source === camera ? takePhoto : pickPhoto, ({ uri }) => uploadImageF(uri), options);
  };

  return (
    <Screen title="Add Product" scroll>
      <Card>
        <PhotoStrip addText="Add Images" photos={photos} onAdd={onAdd} getPhoto={getPhoto} />
      </Card>
      <Card>
        {fields.map((placeholder) => (
          <InputRow key={placeholder} placeholder={placeholder} underlined value={undefined} onChange={noEffect} />
        ))}
      </Card>
      <BottomSheet title="Add image" visible={sheet.subject !== undefined} onClose={() => choose()} ignoresOutside>
        <TileGrid tiles={[camera, gallery]} columns={2} onPress={choose} />
      </BottomSheet>
    </Screen>
  );
}
