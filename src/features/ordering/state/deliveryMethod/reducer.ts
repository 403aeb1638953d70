import type { Action } from '@reduxjs/toolkit';

import type { DropshipLocation } from '@/platform';

import { isBetweenOrders } from '../actions';
import {
  resetDeliveryMethod,
  setDeliveryMethod,
  setDeliveryMethods,
  setDropshipLocation,
  setDropshipLocations,
} from './actions';
import { choicesOf, type DeliveryMethodChoice } from './choices';

interface DeliveryMethodState {
  readonly selected?: string;
  readonly choices: Readonly<Partial<Record<string, DeliveryMethodChoice>>>;
  /** The ids of the choices, in the order in which the page shows them. */
  readonly order: readonly string[];
  readonly dropshipLocations: readonly DropshipLocation[];
  readonly selectedDropshipLocation?: DropshipLocation;
}

const initialState: DeliveryMethodState = { choices: {}, order: [], dropshipLocations: [] };

export function deliveryMethodReducer(state = initialState, action: Action): DeliveryMethodState {
  if (setDeliveryMethods.match(action)) {
    const choices = Object.fromEntries(choicesOf(action.payload.methods).map(choice => [choice.id, choice]));
    return { ...state, choices, order: Object.keys(choices), selected: undefined };
  }
  if (setDeliveryMethod.match(action)) return { ...state, selected: action.payload.deliveryMethod };
  if (setDropshipLocations.match(action)) return { ...state, dropshipLocations: action.payload.dropLocations };
  if (setDropshipLocation.match(action)) return { ...state, selectedDropshipLocation: action.payload.dropshipLocation };
  return resetDeliveryMethod.match(action) || isBetweenOrders(action) ? initialState : state;
}
