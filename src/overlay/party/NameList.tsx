import { Fragment } from 'react';
import { NameLine } from '@/overlay/text/NameLine';
import './party.css';

/** Several viewers within a sentence. The style sheet says how long each name may be. */
export const NameList = ({ users }: { users: readonly { id: string; name: string }[] }) =>
  users.map(({ id, name }, place) => (
    <Fragment key={id}>
      {/* No line begins with a comma. */}
      <span className="pk-name">
        <NameLine name={name} />
        {place < users.length - 1 && ','}
      </span>{' '}
    </Fragment>
  ));
