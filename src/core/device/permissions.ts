import { logError } from '@/core/log';
import { type RuntimePermission, requestPermission } from '@/platform/runtimePermission';

/** True or false as the user decides, nothing when the request itself fails. */
const requestOf = (permission: RuntimePermission) => async (): Promise<boolean | undefined> => {
  try {
    return await requestPermission(permission);
  } catch (error) {
    logError(error, permission);
  }
};

export const request_read_external_storage_runtime_permission = requestOf('readStorage');
export const request_write_external_storage_runtime_permission = requestOf('writeStorage');
export const request_camera_runtime_permission = requestOf('camera');
export const request_access_fine_location_runtime_permission = requestOf('fineLocation');
export const request_access_coarse_location_runtime_permission = requestOf('coarseLocation');
