import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { PhotoFile } from '@/device/phone/photo';
import { t } from '@/i18n';
import { FooterPage, Heading, SubmitButton, Text } from '@/kit';
import { Field, useForm, type FormName } from '@/services/forms';
import { useAppSelector } from '@/services/store';

import { canUseHelpDeskSelector, type TicketDraft } from '../../state';
import { MessageInput } from './MessageInput';
import { PhotoButton } from './PhotoButton';
import { TopicChoice, type TitleOption } from './TopicChoice';

interface TicketFormProps {
  /** Shown instead of the fields while the app can't use the help desk. */
  notice: ReactNode;
  form: FormName<TicketDraft>;
  subtitle: string;
  tellUs: string;
  titleOptions: readonly TitleOption[];
  note?: string;
  isLoading: boolean;
  onSubmit: (title: string, issue: string, photo?: PhotoFile) => void;
}

const SHORTEST_MESSAGE = 3;

export function TicketForm({
  notice,
  form,
  subtitle,
  tellUs,
  titleOptions,
  note,
  isLoading,
  onSubmit,
}: TicketFormProps) {
  const canUseHelpDesk = useAppSelector(canUseHelpDeskSelector);
  // Also open behind the notice, so that it keeps what the customer has typed.
  const { valid, handleSubmit } = useForm(form, {
    initialValues: { topic: 0, message: '' },
    validate: ({ message = '' }) => ({ message: message.length < SHORTEST_MESSAGE && tellUs }),
    onSubmit: ({ topic, message, photo }) => onSubmit(titleOptions[topic]?.title ?? '', message, photo),
  });

  if (!canUseHelpDesk) return <FooterPage>{notice}</FooterPage>;
  return (
    <FooterPage
      contentContainerStyle={styles.page}
      footer={<SubmitButton valid={valid} isLoading={isLoading} text={t('submit')} onPress={handleSubmit} />}
    >
      <Heading gray textAlign="center">
        {subtitle}
      </Heading>
      <Field form={form} name="topic" component={TopicChoice} label={subtitle} options={titleOptions} />
      <Heading gray mt={8} textAlign="center">
        {tellUs}
      </Heading>
      <Field
        form={form}
        name="message"
        component={MessageInput}
        aria-label={tellUs}
        placeholder={t('HelpCenter.reportIssue.typeMessage')}
        readOnly={isLoading}
        containerStyle={styles.box}
        style={styles.message}
      />
      <Field
        form={form}
        name="photo"
        component={PhotoButton}
        disabled={isLoading}
        emptyStyle={styles.camera}
        photoStyle={styles.photo}
      />
      {!!note && (
        <Text gray size={13} textAlign="center" style={styles.note}>
          {note}
        </Text>
      )}
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14 },
  box: { borderRadius: 10 },
  message: { height: 160, paddingVertical: 12, lineHeight: 20, textAlignVertical: 'top' },
  camera: { width: 72, height: 52, borderWidth: 1 },
  photo: { width: 100, height: 130 },
  note: { lineHeight: 20 },
});
