import { backendOrigin } from '@device/network/backendOrigin';

// biome-ignore format: a list of words
const NAMES = [
  'rocPayProof', 'successTick', 'rocKyc', 'cardType', 'paytmHigh', 'verifyDuplicateUser',
  'missionDashboardHeader', 'missionTrophy', 'expiryClock', 'emptyStar', 'youtubeCreate',
  'youtubeBottom', 'referCardIcon', 'referralCasual', 'youtubeShare', 'shareTeam', 'privateTable',
  'icInternalBlock', 'tdsInsurance', 'rightArrow', 'icKey', 'icToggle', 'deadlinePassedModalIcon',
  'rakebackHeader', 'locationIdCard', 'rewardIdCard', 'errorInfoCard', 'shimmerCard', 'aadhar',
  'emblem', 'bgCircle', 'voterBlurredFront', 'voterBlurredBack', 'voterIdGuidelines',
  'profilePatternBg', 'trustImage', 'icGear', 'referralScreenAd',
] as const;

/** URLs of images that are not part of the app and are downloaded when a screen shows them. */
export const CdnImages = Object.fromEntries(
  NAMES.map((name) => [name, `${backendOrigin}/images/${name}.webp`]),
) as Readonly<Record<(typeof NAMES)[number], string>>;
