import { Notice, StatusEmblem } from '@/kit';

/** Says that there are no offers for a country. */
export function Unavailable(props: { title: string; text: string }) {
  return <Notice role="status" visual={<StatusEmblem status="failed" />} {...props} />;
}
