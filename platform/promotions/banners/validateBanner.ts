/**
 * Name under which the company's apps use this function. The platform's own `validateBanner` also
 * checks whether a store build may show the banner.
 */
export { isBannerDue as validateBanner } from '@platform/core/utils/validateBanner';
