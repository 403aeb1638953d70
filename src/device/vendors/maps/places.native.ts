export { placesOverHttp as places } from './placesOverHttp';
