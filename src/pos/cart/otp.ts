import { POSTAPICALL_otp } from '@/core/backend/requests';
import { isSuccess } from '@/core/backend/result';
import { toast } from '@/platform/feedback';

/** Resolves with whether the OTP went out, and reports a failure. */
export async function sendOtp(phone: string) {
  const result = await POSTAPICALL_otp('SendOTPtoRequestNumber', JSON.stringify({ guid_id: phone, voucher_type: 1 }));
  if (!isSuccess(result)) toast(result.StatusMessage);
  return isSuccess(result);
}

export const checkOtp = async (phone: string, otp: string) =>
  isSuccess(await POSTAPICALL_otp('check_otp', JSON.stringify({ Mobile: phone, otp, From_Login: true })));
