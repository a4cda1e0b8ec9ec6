/*
 * Gives pictures that are bundled with the app a name, so that components refer to a key instead
 * of a file path. The table is built once, when the module loads, and its keys also form the type
 * `PlatformImageName`. Each path is a literal string inside `require`, because Metro finds the
 * files while it bundles; a path put together at run time would not be found.
 */
import type { ImageSourcePropType } from 'react-native';

/**
 * Returns the table unchanged and exists for its types. `Key` is inferred from the keys that are
 * written down, while the values are checked as image sources. Annotating the table as
 * `Record<string, ImageSourcePropType>` would check the values too, but would accept any string as
 * a name. `Readonly` stops assignments in typed code only; the object isn't frozen.
 */
const pictures = <Key extends string>(
  table: Record<Key, ImageSourcePropType>,
): Readonly<Record<Key, ImageSourcePropType>> => table;

/** The platform's own pictures; the game keeps another set in its own folder. */
export const platformImages = pictures({
  backbutton: require('./assets/backbutton.webp'),
  arrow_right_white: require('./assets/arrow_right_white.webp'),
  share_purple: require('./assets/share_purple.webp'),
  'lock-restrict': require('./assets/lock-restrict.webp'),
  close_white: require('./assets/close_white.webp'),
  back_icon_with_border: require('./assets/back_icon_with_border.webp'),
  info_square: require('./assets/info_square.webp'),
  copy_grey: require('./assets/copy_grey.webp'),
  triangle: require('./assets/triangle.webp'),
  navigate_in_curved: require('./assets/navigate_in_curved.webp'),
  Report: require('./assets/Report.webp'),
  download_report: require('./assets/download_report.webp'),
  light_wo_circle: require('./assets/light_wo_circle.webp'),
  something_went_wrong_titanic: require('./assets/something_went_wrong_titanic.webp'),
  error_404_image: require('./assets/error_404_image.webp'),
  no_data_image: require('./assets/no_data_image.webp'),
  deposit_green_bg: require('./assets/deposit_green_bg.webp'),
  winnings_icon_yellow_bg: require('./assets/winnings_icon_yellow_bg.webp'),
  bonus_icon_pink_bg: require('./assets/bonus_icon_pink_bg.webp'),
  extra_cash_blue_bg: require('./assets/extra_cash_blue_bg.webp'),
  playerGameBalance: require('./assets/playerGameBalance.webp'),
  withdrawableBalance: require('./assets/withdrawableBalance.webp'),
  user_ProfileUpdate: require('./assets/user_ProfileUpdate.webp'),
  mail: require('./assets/mail.webp'),
  ic_delete_white: require('./assets/ic_delete_white.webp'),
  ic_delete_red: require('./assets/ic_delete_red.webp'),
  ic_deleted_red: require('./assets/ic_deleted_red.webp'),
  budgetIcon: require('./assets/budgetIcon.webp'),
  time: require('./assets/time.webp'),
  close_square: require('./assets/close_square.webp'),
  'update-check': require('./assets/update-check.webp'),
  dotPattern: require('./assets/dotPattern.webp'),
  missionsForYouTag: require('./assets/missionsForYouTag.webp'),
  trustRng: require('./assets/trustRng.webp'),
  trustIso: require('./assets/trustIso.webp'),
  trustSecure: require('./assets/trustSecure.webp'),
  trustInstant: require('./assets/trustInstant.webp'),
  noInternet: require('./assets/noInternet.webp'),
  dcLogo: require('./assets/dcLogo.webp'),
  defaultProfile: require('./assets/defaultProfile.webp'),
  ic_human: require('./assets/ic_human.webp'),
  watch_video_banner: require('./assets/watch_video_banner.webp'),
});

/**
 * Follows the table by itself: a new picture extends the union, and renaming a key is a type error
 * wherever the old name is still used. The spelling has to match exactly, so `'lock-restrict'` is
 * accepted and `'lock_restrict'` isn't.
 */
export type PlatformImageName = keyof typeof platformImages;
