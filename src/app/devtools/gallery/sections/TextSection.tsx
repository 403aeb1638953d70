import { dayjs, t, toPrice } from '@/i18n';
import { DateTimeLabel, ErrorText, Heading, Text } from '@/kit';
import { getDaysLeft, getHoursLeftBeforeDate, getRenewalDate } from '@/services/format/days';

import { Specimen } from '../Specimen';

export function TextSection() {
  const inHours = (hours: number) => dayjs().add(hours, 'hour').valueOf();
  return (
    <>
      <Specimen legend="Sizes">
        {[24, 18, 14, 12].map(size => (
          <Text key={size} size={size}>
            Stay connected, {size}
          </Text>
        ))}
      </Specimen>
      <Specimen legend="Weights and colours" row>
        <Text light>Light</Text>
        <Text>Regular</Text>
        <Text medium>Medium</Text>
        <Text bold>Bold</Text>
        <Text primary>Primary</Text>
        <Text gray>Gray</Text>
        <Text mediumGray>Medium gray</Text>
        <Text uppercase>Upper case</Text>
      </Specimen>
      <Specimen legend="Heading and ErrorText">
        <Heading aria-level={4} size={18}>
          Your details
        </Heading>
        <ErrorText text="The two passwords differ" />
      </Specimen>
      <Specimen legend="Prices, dates and plurals">
        <Text>{toPrice(1234.5) + t('periodicity.MONTH', { count: 1 })}</Text>
        <Text>{toPrice(5) + t('periodicity.DAY', { count: 7 })}</Text>
        <Text>{t('yourPlanWillChangeIn', { count: 3 })}</Text>
        <Text>{`${getRenewalDate(inHours(120))}, ${getDaysLeft(5)}`}</Text>
        <Text>{getHoursLeftBeforeDate(inHours(2.5))}</Text>
        <DateTimeLabel timestamp={inHours(-2)} />
        <DateTimeLabel timestamp={inHours(-240)} />
      </Specimen>
    </>
  );
}
