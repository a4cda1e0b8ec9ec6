/*
 * Registers the guide screen as a side effect of being imported; the dynamic `import()` puts off
 * loading the component until `load` is called.
 */
import { GuideRoute } from '@platform/core/routes';
import { screens } from '@platform/core/screenRegister';

screens.add(GuideRoute.GUIDE, { load: () => import('./guide/Guide') });
