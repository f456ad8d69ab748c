import type { PickedFile } from '@/platform/files/pickFile';
import type { CaptureResult } from '../screens';

const noDimensions = { size: 0, height: 0, width: 0, isVertical: 0, originalRotation: 0 };

export const cancelled: CaptureResult = { isSuccess: false };

export const codeResult = (code: string): CaptureResult => ({
  isSuccess: true,
  fileData: { fileName: '', fileType: 'barcode', url: code, ...noDimensions },
});

export const fileResult = ({ name, type, size = 0, height, width }: PickedFile, url: string): CaptureResult => ({
  isSuccess: true,
  fileData: { fileName: name, fileType: type, url, size, height, width },
});

/** Portals expect this name and type, whatever the pad produced. */
export const signatureResult = (url: string, sendBackData: unknown): CaptureResult => ({
  isSuccess: true,
  sendBackData,
  fileData: { fileName: 'Signature', fileType: 'image/jpg', url, ...noDimensions },
});
