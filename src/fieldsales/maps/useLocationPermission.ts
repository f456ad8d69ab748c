import { useEffect, useState } from 'react';
import { request_access_fine_location_runtime_permission } from '@/core/device/permissions';
import { log } from '@/core/log';

/** Requests the permission when the screen opens; true once it is granted. */
export function useLocationPermission() {
  const [isGranted, setGranted] = useState(false);
  useEffect(() => {
    request_access_fine_location_runtime_permission().then((granted) =>
      granted ? setGranted(true) : log('Location permission denied'),
    );
  }, []);
  return isGranted;
}
