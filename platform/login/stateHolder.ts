export { createStateHolder, type StateHolder } from '@device/stateHolder';
