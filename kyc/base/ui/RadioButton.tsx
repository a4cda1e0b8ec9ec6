import { Fragment, type ReactNode, useState } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon, type IconSize, SizeMap } from './Icon';
import { Breakline } from './layout';
import { Text } from './Text';

interface RadioElementProps extends ViewProps {
  isSelected?: boolean;
  /** Default "xs". */
  variant?: IconSize;
}

/** The round mark before a label, with a dot in it if the option is selected. */
function RadioElement({ isSelected, variant = 'xs', style, ...rest }: RadioElementProps) {
  const { primary } = useTheme().colors;
  return (
    <View {...rest} style={[styles.ring, SizeMap[variant], { borderColor: primary }, style]}>
      {isSelected && <View style={[styles.dot, { backgroundColor: primary }]} />}
    </View>
  );
}

export interface RadioOption {
  key: string;
  /** Identifies the option in `defaultSelectedOption`. */
  value: string;
  /** Label. If it is missing, `value` is shown. */
  text?: string;
  iconImg?: ImageSourcePropType;
}

export interface RadioButtonProps<Option extends RadioOption> extends ViewProps {
  options: readonly Option[];
  onSelectOption: (option: Option) => void;
  /** `value` of the option that is selected at first. Later changes have no effect. */
  defaultSelectedOption?: string;
  /** Renders the content of an option's row instead of the mark and label. */
  renderOption?: (option: Option, isSelected: boolean) => ReactNode;
  /** Default "xs". */
  radioBtnVariant?: IconSize;
  /** Shows the mark at the right end of the row. */
  radioOnRight?: boolean;
  optionStyle?: StyleProp<ViewStyle>;
}

/** A list of options of which the user selects one. */
export function RadioButton<Option extends RadioOption>({
  options,
  onSelectOption,
  defaultSelectedOption,
  renderOption,
  radioBtnVariant,
  radioOnRight = false,
  optionStyle,
  style,
  ...rest
}: RadioButtonProps<Option>) {
  const { halfCardBackground, stroke } = useTheme().colors;
  const [selected, setSelected] = useState(defaultSelectedOption);

  const row = (option: Option, isSelected: boolean) => {
    const mark = <RadioElement isSelected={isSelected} variant={radioBtnVariant} />;
    return (
      <View style={[styles.row, optionStyle]}>
        {!radioOnRight && mark}
        {option.iconImg && <Icon src={option.iconImg} />}
        <Text
          color={isSelected ? 'primary' : undefined}
          style={styles.label}
          variant={isSelected ? 'h3Bold' : 'h3Regular'}
        >
          {option.text ?? option.value}
        </Text>
        {radioOnRight && mark}
      </View>
    );
  };

  return (
    <View
      accessibilityRole="radiogroup"
      {...rest}
      style={[styles.frame, { borderColor: stroke, backgroundColor: halfCardBackground }, style]}
    >
      {options.map((option, index) => {
        const isSelected = option.value === selected;
        return (
          <Fragment key={option.key}>
            {index > 0 && <Breakline />}
            <TouchableOpacity
              accessibilityLabel={option.text ?? option.value}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => {
                setSelected(option.value);
                onSelectOption(option);
              }}
            >
              {renderOption ? renderOption(option, isSelected) : row(option, isSelected)}
            </TouchableOpacity>
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 100,
    padding: 1,
  },
  dot: { width: '75%', height: '75%', borderRadius: 100 },
  frame: { borderWidth: 1, borderRadius: responsivePX(12), paddingHorizontal: responsivePX(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    minHeight: responsivePX(48),
  },
  label: { flex: 1 },
});
