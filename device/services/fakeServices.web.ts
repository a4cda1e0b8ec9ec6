export { fakeDevice as fakeServices } from '../phone/fakeDevice';
