import { useState } from 'react';
import { get } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { ImageConsts } from '@/core/constants/pictures';
import * as s from '@/core/values/shape';

const loadPictures = (childId: number) => get('get_images_by_sku_id', childId, listUnder('images', s.text));

/** The pictures of a child, or else the product's own. Those on screen stay while others load, and if that fails. */
export function usePictures(own: string[], childId = 0) {
  const { data } = useRequest(loadPictures, childId, { enabled: childId > 0 });
  const [loaded, setLoaded] = useState(data);
  if (data && data !== loaded) setLoaded(data);

  if (childId <= 0 || !loaded) return own;
  return loaded.length > 0 ? loaded : [ImageConsts.imgNotAvail];
}
