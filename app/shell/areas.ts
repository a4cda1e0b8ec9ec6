// What registers itself when its module is loaded: the store, the navigation, and each area's
// screens.
import '@app/gametable/register';
import '@app/lobby/register';
import '@app/matchmaking/register';
import '@app/store/rootStore';
import '@platform/login/register';
import '@platform/ui/register';
import './navigation/actions';
import './register';
