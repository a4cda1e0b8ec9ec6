import { lobbyImages } from '@app/assets/images';
import { IS_FREE_APP } from '@app/config/environment';
import { Button } from '@app/ui/Button';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { battleCardStyles } from '../cards/battleCardStyles';
import { handleAddCash, handleGetApp, isAdButton } from './limitReached';

interface Props {
  battleId: number;
  isGlobalLimit: boolean;
  fontSize: number;
}

/**
 * Replaces the play button when no free games are left. Offers to add cash or, in the free build,
 * the paid app.
 */
export function LimitReachedButtonContent({ battleId, isGlobalLimit, fontSize }: Props) {
  if (IS_FREE_APP && isAdButton()) {
    return (
      <TouchableView accessibilityLabel="Get App" onPress={() => handleGetApp(battleId)}>
        <Image source={lobbyImages.getApp} width={normalize(88)} height={normalize(28)} />
      </TouchableView>
    );
  }
  return (
    <Button
      text={IS_FREE_APP ? 'Get App' : 'Add Cash'}
      fontSize={fontSize}
      height={normalize(40)}
      borderRadius={normalize(6)}
      style={battleCardStyles.playButton}
      onPress={() =>
        IS_FREE_APP ? handleGetApp(battleId) : handleAddCash(battleId, isGlobalLimit)
      }
    />
  );
}
