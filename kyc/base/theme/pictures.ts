import loader from '../../assets/animations/loader.json';
import type { Theme } from './theme';

/** Pictures of the built-in themes. A theme from the server has its own. */
export const pictures: Theme['icons'] = {
  modalCloseButton: require('../../assets/pictures/modalCloseButton.webp'),
  unselectedRadioOption: require('../../assets/pictures/unselectedRadioOption.webp'),
  selectedRadioOption: require('../../assets/pictures/selectedRadioOption.webp'),
  checked: require('../../assets/pictures/checked.webp'),
  unchecked: require('../../assets/pictures/unchecked.webp'),
  back: require('../../assets/pictures/back.webp'),
  cross: require('../../assets/pictures/cross.webp'),
  toastIcon: require('../../assets/pictures/toastIcon.webp'),
  error: require('../../assets/pictures/somethingWrong.webp'),
  arrow: require('../../assets/pictures/arrow.webp'),
  downArrow: require('../../assets/pictures/downArrow.webp'),
  gallery: require('../../assets/pictures/gallery.webp'),
  loader,
};

/** The same pictures, but with controls in neutral colours, which fit every brand. */
export const neutralPictures: Theme['icons'] = {
  ...pictures,
  unselectedRadioOption: require('../../assets/pictures/neutralUnselectedRadioOption.webp'),
  selectedRadioOption: require('../../assets/pictures/neutralSelectedRadioOption.webp'),
  checked: require('../../assets/pictures/neutralChecked.webp'),
  unchecked: require('../../assets/pictures/neutralUnchecked.webp'),
  back: require('../../assets/pictures/neutralBack.webp'),
  toastIcon: require('../../assets/pictures/neutralToastIcon.webp'),
};
