/** For pages that show banners of any build; the platform's own test asks for the store's, too. */
export { isBannerDue as validateBanner } from '@platform/core/utils/validateBanner';
