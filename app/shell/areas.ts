// Each area adds its screens, dialogs and texts when its module here is loaded.
import '@app/gametable/register';
import '@app/lobby/register';
import '@app/matchmaking/register';
import '@platform/login/register';
import '@platform/promotions/register';
import '@platform/ui/register';
import './register';
