import { useState } from 'react';
import { View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { BasePlanAlert, Icon, ListItemOption, ListItemRadio, ListSelection } from '@/kit';

import { doNothing, Specimen } from '../Specimen';

export function RowsSection() {
  const [paysByCard, setPaysByCard] = useState(true);
  const [period, setPeriod] = useState('This month');
  const [isExpress, setExpress] = useState(false);
  const [isNotified, setNotified] = useState(true);
  const { gradient } = currentTheme;

  return (
    <>
      <Specimen legend="ListItemOption">
        <View>
          <ListItemOption
            icon="creditcard"
            title="Card"
            description="Debit or credit"
            selected={paysByCard}
            darkWithLine
            onPress={() => setPaysByCard(true)}
          />
          <ListItemOption
            icon="wallet"
            iconBackground={gradient.ombrelBlue}
            title="Credit wallet"
            description="Your balance"
            rightText="RM25.00"
            selected={!paysByCard}
            darkWithLine
            onPress={() => setPaysByCard(false)}
          />
          <ListItemOption
            icon="rewards"
            iconBackground={gradient.pastelYellow}
            iconBgRadius={12}
            title="Rewards"
            additionalRight={<Icon name="arrow-right" size={18} />}
            onPress={doNothing}
          />
          <ListItemOption icon="online-banking" title="Disabled" disabled onPress={doNothing} />
          <ListItemOption icon="activity" iconBackground={gradient.navy} title="Loading" isLoading />
        </View>
      </Specimen>
      <Specimen legend="ListItemRadio">
        <View role="radiogroup" aria-label="Period">
          {['This month', 'Last month'].map(title => (
            <ListItemRadio
              key={title}
              title={title}
              radioCircle
              iconSize={12}
              selected={period === title}
              onSelect={() => setPeriod(title)}
            />
          ))}
        </View>
        <View role="radiogroup" aria-label="Delivery">
          <ListItemRadio
            title="Standard"
            subtitle={t('prices.free')}
            showBelowTitle
            radioOnRight
            selected={!isExpress}
            onSelect={() => setExpress(false)}
          />
          <ListItemRadio
            title="Express"
            subtitle="RM10.00"
            showBelowTitle
            radioOnRight
            selected={isExpress}
            onSelect={() => setExpress(true)}
          />
          <ListItemRadio title="Pick-up" radioOnRight disabled onSelect={doNothing} />
        </View>
        <ListItemRadio title="012-345 6789" subtitle="Work" subtitlePlaceholder="Name of the line" isEditing />
      </Specimen>
      <Specimen legend="ListSelection">
        <View>
          <ListSelection title="Push notifications" toggle value={isNotified} onPress={setNotified} />
          <ListSelection title="Language" onPress={doNothing} hideSeparator />
        </View>
      </Specimen>
      <Specimen legend="BasePlanAlert">
        <BasePlanAlert title="Choose a base plan" subtitle="Add-ons need a plan with data or calls." />
      </Specimen>
    </>
  );
}
