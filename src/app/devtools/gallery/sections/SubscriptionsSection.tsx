import { useState } from 'react';

import { FullButton, ModalSelectSubscriptionActivate, SubscriptionSummary } from '@/kit';
import type { CatalogOption } from '@/platform';
import { Toast } from '@/services/toast';

import { Specimen } from '../Specimen';

const GB = 1024 * 1024;

const option = (name: string, type: string, value?: number): CatalogOption => ({
  name,
  type,
  ouid: name,
  characteristic: value === undefined ? null : { unit: null, value: String(value) },
  characteristics: [],
  periodicity: {},
  price: { dutyFreeAmount: 0, taxIncludedAmount: 0 },
  taxes: null,
  relationships: [],
  validity: Infinity,
});

const callsAndTexts = [option('OZVOICE100', 'VOICE', 6000), option('OZSMS10', 'SMS', 10)];
const addOns = ['FACEBOOK', 'YOUTUBE', 'SPOTIFY'].map(app => option(`${app}_DATA_CREDIT`, 'DEFAULT'));
const highSpeed = [option('OZDATA40GB', 'DATA', 40 * GB), ...callsAndTexts, ...addOns];
const unlimited = [
  option('OZUPDATA3MBPS', 'DATA', 3),
  ...callsAndTexts,
  option('OZHOTSPOTDATA5GB', 'HOTSPOTDATA', 5 * GB),
  option('OZROAMING1GB', 'ROAMING', GB),
];
const freePass = {
  ...option('OZ5GPASS', 'PASS_5G_DATA'),
  characteristics: [{ name: 'DATA_CREDIT', unit: 'VOLUME', value: String(25 * GB) }],
};
const roamingPass = {
  name: 'ZONEA3GB',
  type: 'KO_ZONEA_DATA',
  characteristics: { unit: 'VOLUME', value: String(3 * GB) },
};

const lines = [
  { ouid: '1', line: { alias: 'Mine', number: '0123456701', rank: 1 }, options: highSpeed, products: [] },
  { ouid: '2', line: { alias: '', number: '0123456702', rank: 2 }, options: unlimited, products: [] },
];

function Cards() {
  const [chosen, choose] = useState(0);
  return (
    <Specimen legend="SubscriptionSummary">
      {lines.map(({ ouid, line, options }, index) => (
        <SubscriptionSummary
          key={ouid}
          showLineAlias
          line={line}
          index={index}
          options={options}
          planCharacteristics={{}}
          price={index === 0 ? '35' : '48.50'}
          isUpfront={index === 1}
          upfrontValidity={90}
          selected={chosen === index}
          onPress={() => choose(index)}
        />
      ))}
    </Specimen>
  );
}

function WhichSim() {
  const [shown, show] = useState<'lines' | 'loading'>();
  const button = { medium: true, smallText: true, secondaryButtonColors: true };
  return (
    <Specimen legend="ModalSelectSubscriptionActivate" row>
      <FullButton {...button} text="Which SIM" onPress={() => show('lines')} />
      <FullButton {...button} text="Which SIM, loading" onPress={() => show('loading')} />
      <ModalSelectSubscriptionActivate
        visible={shown !== undefined}
        subscriptions={shown === 'lines' ? lines : []}
        isLoading={shown === 'loading'}
        onDismiss={() => show(undefined)}
        onConfirm={chosen => {
          show(undefined);
          Toast.showMessage(chosen?.line.number ?? 'A new line');
        }}
      />
    </Specimen>
  );
}

export function SubscriptionsSection() {
  return (
    <>
      <Cards />
      <Specimen legend="Recommended, with a free 5G pass">
        <SubscriptionSummary
          recommendedPlan
          bestSeller
          options={[...highSpeed, freePass]}
          planCharacteristics={{}}
          price="40"
          validity={30}
          validityPeriod="days"
          style={{ marginTop: 10 }}
        />
      </Specimen>
      <Specimen legend="A roaming pass that was paid">
        <SubscriptionSummary isRoamingIDD name="Roaming" options={[roamingPass]} planCharacteristics={{}} price="28" />
      </Specimen>
      <WhichSim />
    </>
  );
}
