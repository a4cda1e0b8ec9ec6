import type { TableData } from '@app/store/slices/leaderboardTournament';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { tableStyles } from './tableStyles';

type Cell = string | number;

interface Props {
  table: TableData;
  /** Functions that render the cells of a column, by the index of the column. */
  customDataProcessor?: Readonly<Record<number, (value: Cell, row: number) => ReactNode>>;
  customStyles?: Readonly<Record<number, StyleProp<ViewStyle>>>;
}

/** Returns the width of each column before the free space is shared, by its longest text. */
function columnBases({ header = [], body = [] }: TableData): number[] {
  const bases = header.map((title) => title.length);
  for (const row of body) {
    for (const [column, cell] of row.entries()) {
      bases[column] = Math.max(bases[column] ?? 0, String(cell).length * normalize(2));
    }
  }
  return bases;
}

const alignment = (column: number, columns: number): TextStyle['textAlign'] =>
  column === 0 ? 'left' : column === columns - 1 ? 'right' : 'center';

/** Table whose columns and cells come from the server. */
export function TableComponent({ table, customDataProcessor, customStyles }: Props) {
  const { header = [], body = [] } = table;
  const bases = columnBases(table);
  const cellBox = (column: number): ViewStyle => ({ flexBasis: bases[column], flexGrow: 1 });
  return (
    <View style={tableStyles.box}>
      <Row style={tableStyles.header}>
        {header.map((title, column) => (
          <View key={title} style={cellBox(column)}>
            <Text color={COLORS.White6} textAlign={alignment(column, header.length)}>
              {title}
            </Text>
          </View>
        ))}
      </Row>
      <View style={tableStyles.rows}>
        {body.map((cells, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change their order.
          <Row key={row}>
            {cells.map((cell, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: as above.
              <View key={column} style={[cellBox(column), customStyles?.[column]]}>
                {customDataProcessor?.[column]?.(cell, row) ?? (
                  <Text fontSize={14} textAlign={alignment(column, cells.length)}>
                    {cell}
                  </Text>
                )}
              </View>
            ))}
          </Row>
        ))}
      </View>
    </View>
  );
}
