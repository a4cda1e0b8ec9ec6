export { standIn as serviceStandIn } from '../phone/standIn';
