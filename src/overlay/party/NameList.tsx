import { Fragment } from 'react';
import { visibleName } from '@/core/model/viewers/username';
import { NameLine } from '@/overlay/text/NameLine';
import './party.css';

/** Several viewers within a sentence. The style sheet says how long each name may be. */
export const NameList = ({ users }: { users: readonly { id: string; name: string }[] }) =>
  users.map(({ id, name }, place) => (
    <Fragment key={id}>
      {place > 0 && ' '}
      {/* No line begins with a comma. */}
      <span className="pk-name">
        <NameLine name={name} />
        {place < users.length - 1 && ','}
      </span>
    </Fragment>
  ));

/** Those whom a sentence can name: some viewers are called by nothing that can be seen. */
export const withNames = <User extends { name: string }>(users: readonly User[]): User[] =>
  users.filter(({ name }) => visibleName(name));
