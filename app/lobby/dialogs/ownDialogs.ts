/*
 * Adds this folder's dialogs to the shared register as a side effect of being imported. The import
 * must run before one of these kinds is looked up.
 */
import { MODAL_TYPE } from '@app/config/constants';
import { CancelSearch } from './CancelSearch';
import { GSTLowBalance } from './GSTLowBalance';
import { HowToPlay } from './HowToPlay';
import { lobbyDialogs } from './lobbyDialogs';
import { SearchTimeout } from './SearchTimeout';

lobbyDialogs.add(MODAL_TYPE.CANCEL_SEARCH, CancelSearch);
lobbyDialogs.add(MODAL_TYPE.CASH_GAME_HOW_TO_PLAY, HowToPlay);
lobbyDialogs.add(MODAL_TYPE.LOW_BALANCE, GSTLowBalance);
lobbyDialogs.add(MODAL_TYPE.SEARCH_TIMEOUT, SearchTimeout);
