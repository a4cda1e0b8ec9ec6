/*
 * Draws a framed list of options and keeps the choice in its own state, as the `value` of the
 * selected option. A press stores that value and then passes the whole option to the parent, which
 * learns of the choice but doesn't control it. On each render the stored value decides which of
 * two sets of text and mark styles an option gets, and whether its content for a selection
 * appears.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { Icon, type IconSize } from '@kyc/base/ui/Icon';
import { Breakline } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { Fragment, type ReactNode, useState } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

export interface DocumentOption {
  /**
   * React key of the option, so it must be unique in the list. The selection doesn't use it.
   */
  key: string;
  /** Identifies the option in `defaultSelectedOption`. */
  value: string;
  /** Label. If it is missing, `value` is shown. */
  text?: string;
  /** The option is translucent and can't be selected. */
  disabled?: boolean;
  /** Short text after the label. */
  tag?: string;
  /** URL of an image that replaces the round mark. */
  displayIconUri?: string;
  /** Shown below the row, or above it with `displayCustomComponentOnTop`. */
  customComponent?: ReactNode;
  /**
   * Moves only `customComponent`. The content for a selected option stays below the row.
   */
  displayCustomComponentOnTop?: boolean;
  /** Shown below the row while the option is selected. */
  customComponentOnSelect?: ReactNode;
}

/**
 * `Option` may have more fields than `DocumentOption`. The callback then gets the caller's own
 * type back, without a cast.
 */
export interface RadioButtonProps<Option extends DocumentOption> {
  options: readonly Option[];
  /**
   * Gets the same object that is in `options`, also when the user presses the option that is
   * already selected. It is not called for the default option.
   */
  onSelectOption: (option: Option) => void;
  /** `value` of the option that is selected at first. Later changes have no effect. */
  defaultSelectedOption?: string;
  containerStyle?: StyleProp<ViewStyle>;
  optionContainerStyle?: StyleProp<ViewStyle>;
  /** Default "p1Medium", also for unselected options. */
  selectedOptionTextVariant?: TextVariant;
  unselectedOptionTextVariant?: TextVariant;
  selectedOptionTextStyle?: StyleProp<TextStyle>;
  unselectedOptionTextStyle?: StyleProp<TextStyle>;
  /** Default "xs". */
  radioBtnVariant?: IconSize;
  /**
   * Applies only to the theme's round mark. An image from `displayIconUri` doesn't get it.
   */
  selectedRadioBtnStyle?: StyleProp<ImageStyle>;
  unselectedRadioBtnStyle?: StyleProp<ImageStyle>;
}

/**
 * A list of options of which the user selects one. Options can have additional content above or
 * below their row.
 */
export function RadioButton<Option extends DocumentOption>({
  options,
  onSelectOption,
  defaultSelectedOption,
  containerStyle,
  optionContainerStyle,
  selectedOptionTextVariant = 'p1Medium',
  unselectedOptionTextVariant = 'p1Medium',
  selectedOptionTextStyle,
  unselectedOptionTextStyle,
  radioBtnVariant = 'xs',
  selectedRadioBtnStyle,
  unselectedRadioBtnStyle,
}: RadioButtonProps<Option>) {
  const { colors, icons } = useTheme();
  // Without a default, or with one that matches no option, nothing is marked until the first
  // press.
  const [selected, setSelected] = useState(defaultSelectedOption);
  const appearances = {
    selected: {
      variant: selectedOptionTextVariant,
      style: selectedOptionTextStyle,
      mark: icons.selectedRadioOption,
      markStyle: selectedRadioBtnStyle,
    },
    unselected: {
      variant: unselectedOptionTextVariant,
      style: unselectedOptionTextStyle,
      mark: icons.unselectedRadioOption,
      markStyle: unselectedRadioBtnStyle,
    },
  };
  return (
    <View
      accessibilityRole="radiogroup"
      style={[styles.frame, { borderColor: colors.stroke }, containerStyle]}
    >
      {options.map((option, index) => {
        const { disabled = false, displayIconUri, customComponent } = option;
        // Compared by `value`, so two options with the same value would both look selected, even
        // if their keys differ.
        const isSelected = option.value === selected;
        const appearance = isSelected ? appearances.selected : appearances.unselected;
        // The fading goes on the label and the mark, but not on the row itself, so the tag and the
        // custom content of a disabled option keep their full opacity.
        const fading = disabled && styles.faded;
        return (
          <Fragment key={option.key}>
            {index > 0 && <Breakline style={styles.line} />}
            {option.displayCustomComponentOnTop && customComponent}
            <TouchableOpacity
              accessibilityLabel={option.text || option.value}
              accessibilityRole="radio"
              aria-checked={isSelected}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => {
                // The row shows its selection from this state, without waiting for the parent to
                // pass anything back.
                setSelected(option.value);
                onSelectOption(option);
              }}
              style={[styles.row, optionContainerStyle]}
            >
              <Text style={[fading, appearance.style]} variant={appearance.variant}>
                {option.text || option.value}
              </Text>
              {option.tag ? (
                <Text color="primary" style={styles.tag} variant="h4Bold">
                  {option.tag}
                </Text>
              ) : null}
              <View style={[styles.mark, fading]}>
                {displayIconUri ? (
                  <Icon src={{ uri: displayIconUri }} variant={radioBtnVariant} />
                ) : (
                  <Icon
                    imageStyle={appearance.markStyle}
                    src={appearance.mark}
                    variant={radioBtnVariant}
                  />
                )}
              </View>
            </TouchableOpacity>
            {!option.displayCustomComponentOnTop && customComponent}
            {isSelected && option.customComponentOnSelect}
          </Fragment>
        );
      })}
    </View>
  );
}

/**
 * `mark` takes the rest of the row and aligns its content to the end, so the marks of all options
 * line up there whatever the length of the labels.
 */
const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: responsivePX(12) },
  line: { marginVertical: responsivePX(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: responsivePX(24),
  },
  faded: { opacity: 0.3 },
  tag: { marginLeft: responsivePX(10) },
  mark: { flex: 1, alignItems: 'flex-end' },
});
