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
  key: string;
  /** What a selection keeps and compares. */
  value: string;
  /** The label, where it isn't `value`. */
  text?: string;
  /** Faded, and deaf to presses. */
  disabled?: boolean;
  /** A few words after the label. */
  tag?: string;
  /** Address of a picture in place of the mark. */
  displayIconUri?: string;
  /** Below the row, unless told otherwise. */
  customComponent?: ReactNode;
  displayCustomComponentOnTop?: boolean;
  /** Below the row while it is selected. */
  customComponentOnSelect?: ReactNode;
}

export interface RadioButtonProps<Option extends DocumentOption> {
  options: readonly Option[];
  onSelectOption: (option: Option) => void;
  /** The value that is selected at first; later changes of it are not followed. */
  defaultSelectedOption?: string;
  containerStyle?: StyleProp<ViewStyle>;
  optionContainerStyle?: StyleProp<ViewStyle>;
  /** Default "p1Medium", as of the next one. */
  selectedOptionTextVariant?: TextVariant;
  unselectedOptionTextVariant?: TextVariant;
  selectedOptionTextStyle?: StyleProp<TextStyle>;
  unselectedOptionTextStyle?: StyleProp<TextStyle>;
  /** Default "xs". */
  radioBtnVariant?: IconSize;
  selectedRadioBtnStyle?: StyleProp<ImageStyle>;
  unselectedRadioBtnStyle?: StyleProp<ImageStyle>;
}

/** One choice of several, each of which can bring along more than its row. */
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
  const [selected, setSelected] = useState(defaultSelectedOption);
  const looks = {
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
        const isSelected = option.value === selected;
        const look = isSelected ? looks.selected : looks.unselected;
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
                setSelected(option.value);
                onSelectOption(option);
              }}
              style={[styles.row, optionContainerStyle]}
            >
              <Text style={[fading, look.style]} variant={look.variant}>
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
                  <Icon imageStyle={look.markStyle} src={look.mark} variant={radioBtnVariant} />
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
