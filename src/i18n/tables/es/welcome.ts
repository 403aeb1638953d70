/**
 * Supplies the Spanish onboarding and welcome texts, a smaller set than the English one, which
 * fills in what is absent here, such as the tour and the greetings. The numbered screens must keep
 * the keys 0 to 3, because each is matched to its English counterpart by key.
 */
export const welcome = {
  Onboarding: {
    doneLabel: 'Empezar',
    screens: {
      0: {
        title: 'Crea tu propio plan',
        subtitle: 'Elige tus datos, llamadas y SMS. Paga solo lo que necesitas.',
      },
      1: {
        title: 'Actívala desde casa',
        subtitle: 'Tu SIM o eSIM, lista en minutos. Sin colas ni papeleo.',
      },
      2: {
        title: 'Tú tienes el control',
        subtitle: 'Mira lo que te queda y recarga en unos toques.',
      },
      3: {
        title: 'Premios y ayuda',
        subtitle: 'Gana premios con el uso. Estamos aquí cuando nos necesites.',
      },
    },
  },
  WelcomeScreen: {
    title: 'Te damos la bienvenida a {{brand}}',
    subtitle: 'Tu plan, a tu manera. Vamos a conectarte.',
    welcomeBack: 'Hola de nuevo',
    alreadyHaveAccount: '¿Ya tienes cuenta?',
  },
};
