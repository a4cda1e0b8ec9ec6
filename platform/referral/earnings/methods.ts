/*
 * Defines the referral types and builds the texts for three of them, in a fixed order, with the
 * brand name filled in where the text needs it.
 */
import { textsOf } from '@platform/config/languages';
import { getBrandName } from '@platform/core/utils/text';

export const REFER_TYPE = {
  WHATSAPP: 'WHATSAPP',
  YOUTUBE: 'YOUTUBE',
  KIVORA_REFERRAL: 'KIVORA_REFERRAL',
  INVITE_FRIENDS: 'INVITE_FRIENDS',
} as const;
/**
 * Derived from the keys, so a new entry above extends the type by itself.
 */
export type ReferType = keyof typeof REFER_TYPE;

interface Method {
  highlightTxt: string;
  normalTxt: string;
  referType: ReferType;
}

const text = textsOf('newReferral');

/**
 * INVITE_FRIENDS has no entry here, although it is a valid ReferType.
 */
export function getMethodsToReferOnKivora(): Method[] {
  return [
    {
      highlightTxt: text('shareLink'),
      normalTxt: text('shareWhatsapp'),
      referType: REFER_TYPE.WHATSAPP,
    },
    {
      highlightTxt: text('postYoutubeVideo'),
      normalTxt: getBrandName(text('talkAboutKivoraDCS')),
      referType: REFER_TYPE.YOUTUBE,
    },
    {
      highlightTxt: getBrandName(text('postKivoraReferral')),
      normalTxt: text('inFacebookTelegram'),
      referType: REFER_TYPE.KIVORA_REFERRAL,
    },
  ];
}
