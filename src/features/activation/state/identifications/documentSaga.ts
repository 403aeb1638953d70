import { shallowEqual } from 'react-redux';
import { call, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { ignoringFailure } from '@/device/outcomes';
import {
  customerEmailSelector,
  customerOuidSelector,
  customerSelector,
  setDocumentCheckStatus,
  setPersonalInfo,
  storePassportInfo,
  type ScannedIdentity,
} from '@/features/account/state';
import { t } from '@/i18n';
import { platformNow, velmora, type AddressRecord, type OrderNote } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { navigate, untilPageIsLeft } from '@/services/navigation';
import { whileLoading } from '@/services/store';
import { tellInDialog } from '@/services/tellInDialog';

import { setIdentificationUuid, type confirmPersonalInfo, type getDocumentCheck } from './actions';
import { documentName, selfieName, selfieRecord, SENT_AS, STAND_IN_PICTURE } from './files';
import { formatCustomer, formatDocInformation, identificationTypeOf, type DocumentScanResult } from './formatting';

/** Replaces the data of an unreadable document if `canBypassIDCheck` is on. */
const STAND_IN_READING: DocumentScanResult = {
  surnamesAndGivenNames: 'ALI BIN CONTOH',
  sex: 'M',
  idNumber: '900101140001',
  address: 'NO 1 JALAN CONTOH^50450 KUALA LUMPUR^KUALA LUMPUR',
};

const readingIn = (note?: OrderNote): DocumentScanResult =>
  Object.fromEntries(
    Object.entries(note?.file?.characteristics ?? {}).flatMap(([name, value]) =>
      value == null ? [] : [[name, String(value)]],
    ),
  );

/** If the request fails, a toast says why. Otherwise the customer would think that her picture was bad. */
function* sendDocument(request: Parameters<typeof velmora.initValidateIndividual>[0]) {
  try {
    return yield* call([velmora, 'initValidateIndividual'], request);
  } catch (error) {
    HandleErrorService.showToastError(error);
    throw error;
  }
}

/** Sends the picture, which opens the identity check. Returns what the platform has read from the picture. */
function* readDocument(contentBase64: string) {
  const customerOuid = yield* select(customerOuidSelector);
  if (!customerOuid) throw new Error('error processing customer');
  const timestamp = platformNow();
  const answer = yield* sendDocument({
    customerOuid,
    identifications: [{ contentBase64, contentMediaType: SENT_AS }, selfieRecord(timestamp)],
    documentContentName: documentName(timestamp),
    selfieContentName: selfieName(timestamp),
    notificationContact: yield* select(customerEmailSelector),
    channel: '',
  });
  const notes = answer?.productOrder?.notes;
  if (!notes) throw new Error('error processing');
  yield* put(setIdentificationUuid(answer.uuid ?? null, timestamp, (yield* select(customerSelector)) ?? null));
  return readingIn(notes[0]);
}

function* showForm(identity: ScannedIdentity) {
  yield* put(storePassportInfo(identity));
  navigate('activate', { screen: 'confirmPersonalInfo' });
}

function refuseDocument() {
  const words = { title: t('error.default'), text: t('SignUp.ConfirmPersonalInfo.invalidId') };
  ignoringFailure(() => tellInDialog(words));
}

export function* initValidateIndividualSaga({ payload: { base64image } }: ReturnType<typeof getDocumentCheck>) {
  yield* whileLoading('initValidateIndividual', function* () {
    try {
      // If the customer has left the page, nothing is stored, because only the form could confirm or undo it.
      const reading = yield* untilPageIsLeft(() => readDocument(base64image));
      if (!reading) return;
      if (!reading.documentType) {
        if (!AppConfig.canBypassIDCheck) throw new Error('error processing documentType');
        return yield* showForm(formatDocInformation(STAND_IN_READING, 'IDENTITY_CARD', STAND_IN_PICTURE));
      }
      const type = identificationTypeOf(reading.documentType);
      if (!type) return refuseDocument();
      const identity = formatDocInformation(reading, type, base64image);
      trackAnalyticsEvent('scan_id_success');
      yield* showForm(identity);
    } catch {
      trackAnalyticsEvent('scan_id_failed');
      navigate('passportCheckFailed');
      yield* put(setDocumentCheckStatus('failed'));
    }
  });
}

export function* confirmPersonalInfoSaga({ payload, meta }: ReturnType<typeof confirmPersonalInfo>) {
  const customer = formatCustomer(payload);
  const idAddress: AddressRecord = { ...customer.idAddress, country: customer.nationality ?? undefined };
  const ownBillingAddress = shallowEqual(customer.billingAddress, idAddress) ? {} : customer.billingAddress;
  const billingAddress = meta.useAddressAsBilling ? idAddress : ownBillingAddress;
  yield* put(setPersonalInfo({ ...customer, idAddress, billingAddress }));
  navigate(meta.useAddressAsBilling ? 'selfieCheck' : 'billingAddress');
}
