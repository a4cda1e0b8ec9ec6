/*
 * Shows the chosen option's text in a field and, while open, draws the options in a panel laid
 * over what follows. The open flag and the shown text are the component's own state. A press on
 * the field flips the flag; a press on a row goes through `choose`, which stores the text, tells
 * the parent and closes the list. The parent sets the selection at the first render only, but can
 * close the list later through the object it passes in.
 */
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon, type IconSize } from './Icon';
import { Breakline } from './layout';
import { Text } from './Text';

export interface DropDownOption {
  /**
   * Also the React key of the row, so it must be unique within the list.
   */
  key: string;
  /** Shown in the closed field when this option is selected. */
  text: string;
  /** The option's row in the open list. */
  customComponent: ReactNode;
  disabled?: boolean;
}

interface CustomOptionComponentProps {
  customOptionComponents: readonly DropDownOption[];
  onSelectOption: (option: DropDownOption) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Passes the pressed option on as a whole and leaves the decision about `disabled` to the
 * callback, which is `choose` below. The container style comes last and can override the theme's
 * colours.
 */
function CustomOptionComponent({
  customOptionComponents,
  onSelectOption,
  containerStyle,
}: CustomOptionComponentProps) {
  const { halfCardBackground, stroke } = useTheme().colors;
  return (
    <View
      accessibilityRole="menu"
      style={[
        styles.panel,
        { borderColor: stroke, backgroundColor: halfCardBackground },
        containerStyle,
      ]}
    >
      {customOptionComponents.map((option, index) => (
        <Fragment key={option.key}>
          {index > 0 && <Breakline />}
          <TouchableOpacity
            accessibilityLabel={option.text}
            accessibilityRole="menuitem"
            aria-disabled={option.disabled === true}
            onPress={() => onSelectOption(option)}
          >
            {option.customComponent}
          </TouchableOpacity>
        </Fragment>
      ))}
    </View>
  );
}

export interface DropDownProps {
  customOptionComponents: readonly DropDownOption[];
  defaultSelectedOption?: DropDownOption;
  /**
   * Gets a new object with just these two fields, so compare by `key`, not by identity.
   */
  onSelectOption: (option: Pick<DropDownOption, 'key' | 'text'>) => void;
  /** Called when the user presses the field, to open or to close the list. */
  onClickedOption?: () => void;
  /**
   * An object of the parent. The drop-down sets `setCloseDropdown` in it, and the parent calls that
   * to close the list.
   */
  refToChildFunction: { setCloseDropdown?: () => void };
  dropDownInputStyle?: StyleProp<ViewStyle>;
  dropDownAreaStyle?: StyleProp<ViewStyle>;
  radioButtonContainerStyle?: StyleProp<ViewStyle>;
  dropDownTextStyle?: StyleProp<TextStyle>;
  /** Default "s". */
  dropDownIconVariant?: IconSize;
  /** Label for screen readers: what the user selects here. */
  accessibilityLabel?: string;
}

/**
 * A field with a list of options, which opens below the field and covers the content there. A tap
 * elsewhere doesn't close the list; the parent has to do that through `refToChildFunction`.
 */
export function DropDown({
  customOptionComponents,
  defaultSelectedOption,
  onSelectOption,
  onClickedOption,
  refToChildFunction,
  dropDownInputStyle,
  dropDownAreaStyle,
  radioButtonContainerStyle = styles.spacious,
  dropDownTextStyle,
  dropDownIconVariant = 's',
  accessibilityLabel,
}: DropDownProps) {
  const { colors, icons } = useTheme();
  const [isOpen, setOpen] = useState(false);
  // The initializer runs once, so a later default or list doesn't change this text. Without a
  // default the first option counts: for options "A" and "B" the field starts with "A", and the
  // parent gets no call for it.
  const [selected, setSelected] = useState(
    () => (defaultSelectedOption ?? customOptionComponents[0])?.text ?? 'No Option',
  );
  // Without a dependency array this runs after every render, so an object that the parent swaps
  // later gets the function too. Before the first effect the property is not set by this
  // component.
  useEffect(() => {
    refToChildFunction.setCloseDropdown = () => setOpen(false);
  });

  // A disabled option changes nothing and leaves the list open.
  const choose = ({ key, text, disabled }: DropDownOption) => {
    if (disabled !== true) {
      setSelected(text);
      onSelectOption({ key, text });
      setOpen(false);
    }
  };
  // An empty list takes precedence over the stored text, even if a default was given.
  const shown = customOptionComponents.length ? selected : 'Select something';
  return (
    <View style={isOpen && styles.raised}>
      <TouchableOpacity
        accessibilityLabel={accessibilityLabel ? `${accessibilityLabel}, ${shown}` : shown}
        accessibilityRole="combobox"
        aria-expanded={isOpen}
        activeOpacity={0.8}
        onPress={() => {
          // The parent is told first, so it may close the list in this callback. If the list was
          // closed, the updates are false and then true, and it still opens.
          onClickedOption?.();
          setOpen(!isOpen);
        }}
        style={[
          styles.field,
          { borderColor: isOpen ? colors.primary : colors.primaryText },
          dropDownInputStyle,
        ]}
      >
        <Text numberOfLines={1} style={[styles.text, dropDownTextStyle]}>
          {shown}
        </Text>
        <Icon
          imageStyle={isOpen && styles.upsideDown}
          src={icons.downArrow}
          variant={dropDownIconVariant}
        />
      </TouchableOpacity>
      {isOpen && (
        <View style={[styles.area, dropDownAreaStyle]}>
          <CustomOptionComponent
            containerStyle={radioButtonContainerStyle}
            customOptionComponents={customOptionComponents}
            onSelectOption={choose}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `area` is absolute and starts at the lower edge of the wrapper, so opening the list moves
 * nothing. `raised` lifts the wrapper above later siblings, which would otherwise be drawn over
 * the list.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: responsivePX(12) },
  spacious: { margin: 0, borderWidth: 1, padding: responsivePX(16) },
  raised: { zIndex: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    width: '100%',
    minHeight: responsivePX(48),
    borderWidth: 1,
    borderRadius: responsivePX(8),
    paddingHorizontal: responsivePX(12),
  },
  text: { flex: 1 },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  area: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    overflow: 'hidden',
    marginTop: responsivePX(10),
    borderRadius: responsivePX(12),
  },
});
