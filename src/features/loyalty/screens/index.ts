export { LoyaltyPoints } from './points/LoyaltyPoints';
export { Points } from './points/Points';
