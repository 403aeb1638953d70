import { dropFromWayBack, navigate } from '@/services/navigation';

/** Goes on after a sign-in or a registration. Their pages are spent, so the way back leads to the number's choice. */
export function openDeliveryMap() {
  navigate('deliveryMap');
  dropFromWayBack([
    'authDuringOrderSIM',
    'authDuringSignUp',
    'createAccountDuringOrderSIM',
    'validateEmailDuringOrderSIM',
    'signUpSuccessDuringOrderSIM',
  ]);
}
