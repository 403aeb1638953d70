import { Notice, StatusEmblem } from '@/kit';

/** Says in the middle of its box that there is nothing for a country. */
export function Unavailable(props: { title: string; text: string }) {
  return <Notice role="status" visual={<StatusEmblem status="failed" />} {...props} />;
}
