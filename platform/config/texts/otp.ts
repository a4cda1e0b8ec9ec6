/**
 * Holds the texts for confirming a mobile number; `enterOTPInstruction2` ends in the country code,
 * so the number follows it.
 */
export const otp = {
  title: 'Verify Mobile Number',
  enterOTPInstruction1: 'One Time Password (OTP) has been sent',
  enterOTPInstruction2: 'to +91',
  resendTimerPrefix: 'Resend OTP in',
  second: 'Sec',
  resendOTP: 'Resend OTP',
  verify: 'Verify',
  edit: 'Edit',
} as const;
