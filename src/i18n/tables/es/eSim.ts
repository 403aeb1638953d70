/**
 * Supplies the Spanish texts for choosing between a physical SIM and an eSIM, and for the result
 * of the installation. Three outcomes have their own group: success, failed, and portInSuccess for
 * a number brought from another operator, where the QR code comes later. No text has a slot to
 * fill, and promo already carries its own brackets, so callers should add none.
 */
export const eSim = {
  eSim: {
    selectSim: 'Elige el tipo de SIM',
    title: 'eSIM',
    sim: 'SIM',
    normalSim: 'SIM física',
    normalSimDesc: '¡Insértala y listo!',
    eSimDesc: 'No hay nada que insertar. ¡Todo listo!',
    oops: '¡Vaya!',
    submitTicket: 'Enviar una consulta',
    promo: '(Gratis)',
    installThisDevice: 'Instalar en este dispositivo',
    activationError: 'No hemos podido instalar tu eSIM aquí. Usa el código QR de tu correo.',
    success: {
      pageTitle: '¡eSIM activada!',
      title: '¡Vincula tu dispositivo!',
      sub: 'Te hemos enviado por correo el código QR de tu eSIM.\nSigue las instrucciones para activarla.',
      extra: '¿No encuentras el correo? Mira en el correo no deseado.',
      note: 'Mantén el wifi conectado mientras añades tu eSIM.',
      footnote: 'No compartas tu código QR.',
    },
    failed: {
      pageTitle: 'No se ha podido activar la eSIM en este dispositivo. ¡No te preocupes!',
    },
    portInSuccess: {
      title: '¡Gracias por traer tu número!',
      sub: 'Sigue tu portabilidad en el inicio. Tras el SMS de tu anterior operador, te enviaremos un código QR para escanear en los ajustes.',
    },
  },
};
