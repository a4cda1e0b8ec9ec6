/*
 * Shows text rows, prizes, tabs, progress rings, wallet dialogs and profile cards, most of them
 * fixed by their props. Two parts react to presses: the two rows of tabs share one selected index,
 * and a button for each kind of balance opens the wallet dialog with the content fetched for that
 * kind. Dismissing the dialog puts the state back to the value that means no dialog.
 */
import { lobbyImages } from '@app/assets/images';
import { fetchModalContent } from '@app/lobby/wallet/balanceKinds';
import { MODAL_INFO_TYPE } from '@app/lobby/wallet/vocabulary';
import { WalletModal } from '@app/lobby/wallet/WalletModal';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { Button } from '@app/ui/Button';
import { CircularProgressImage } from '@app/ui/CircularProgressImage';
import { Tabs, TabsTwoWord } from '@app/ui/dialogs/Tabs';
import { PrizeAmountWithTypeForTournaments } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { IconTwoWord, TwoWord } from '@app/ui/textRows';
import { ReferCard } from '@platform/account/profile/PerformanceCards';
import { InProgressComponent } from '@platform/location/InProgressComponent';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

/**
 * Tabs are selected by their position in this list, not by title. Just "Fast" has a picture, so
 * titles with and without one stand side by side.
 */
const TABS = [
  { title: 'All', desc: '12' },
  { title: 'Fast', desc: '8', titleImage: lobbyImages.clock },
  { title: 'Express', desc: '4' },
];

/**
 * Takes `NONE` out, so that the buttons made from `BALANCES` cover the real kinds and none of them
 * would "open" the closed state.
 */
const { NONE, ...BALANCES } = MODAL_INFO_TYPE;
/**
 * Still includes `NONE`, unlike `BALANCES`, because the state below needs it.
 */
type Balance = (typeof MODAL_INFO_TYPE)[keyof typeof MODAL_INFO_TYPE];

/**
 * Shows components for other apps of the company. The screens of this app show only `WalletModal`, in
 * the free build's wallet.
 */
export function OtherAppsComponents() {
  // Drives `Tabs` and `TabsTwoWord` together, so a press in one row moves the selection in both.
  // It starts at 0, the tab "All".
  const [tab, setTab] = useState(0);
  // `NONE` stands for a closed dialog, so no separate flag is needed. `fetchModalContent` is
  // called just for other values.
  const [balance, setBalance] = useState<Balance>(NONE);
  // The rings take 0 to 3 out of a total of 3, which covers empty, one third, two thirds and full.
  // The second prize differs from the first by its reward type and by the styles for its picture
  // and row, while the amount stays 1500.
  return (
    <>
      <Sample name="TwoWord, IconTwoWord">
        <TwoWord containerStyle={styles.start} textOne="One" textTwo="Two" />
        <View style={styles.row}>
          {[false, true].map((isVertical) => (
            <IconTwoWord
              key={String(isVertical)}
              iconStyle={styles.icon}
              iconUrl={lobbyImages.exclamation}
              isVertical={isVertical}
              textOne="One"
              textTwo="Two"
            />
          ))}
        </View>
      </Sample>
      <Sample name="PrizeAmountWithTypeForTournaments">
        <PrizeAmountWithTypeForTournaments fontSize={14} prizePool={1500} />
        <PrizeAmountWithTypeForTournaments
          battleRewardType={BATTLE_REWARD_TYPE.DISCOUNT_CREDITS}
          fontSize={14}
          imageStyle={styles.sign}
          prizePool={1500}
          viewStyle={styles.row}
        />
      </Sample>
      <Sample name="Tabs, TabsTwoWord">
        <Tabs onTabSelected={setTab} selectedTabIndex={tab} tabTitles={TABS} />
        <TabsTwoWord onTabSelected={setTab} selectedTabIndex={tab} tabTitles={TABS} />
      </Sample>
      <Sample name="CircularProgressImage">
        <View style={styles.row}>
          {[0, 1, 2, 3].map((done) => (
            <CircularProgressImage key={done} input={done} total={3}>
              <Text fontSize={8}>{done}</Text>
            </CircularProgressImage>
          ))}
        </View>
      </Sample>
      <Sample name="WalletModal, by kind of balance">
        <View style={styles.row}>
          {Object.entries(BALANCES).map(([name, kind]) => (
            <Button key={name} onPress={() => setBalance(kind)} text={name} />
          ))}
        </View>
        {balance !== NONE && (
          <WalletModal
            modalContent={fetchModalContent(balance)}
            onDismiss={() => setBalance(NONE)}
          />
        )}
      </Sample>
      <Sample name="ReferCard">
        <ReferCard />
      </Sample>
      <Sample name="InProgressComponent">
        <InProgressComponent message="Checking permission status" />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  start: { justifyContent: 'flex-start' },
  icon: { width: 20, height: 20 },
  sign: { width: 12, height: 12 },
});
