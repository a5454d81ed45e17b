import type { ComponentType } from 'react';
import type { GoalDesignProps } from './designs/kit/goalDesignProps';

// A design is a file that bears its id: `Broadcast.tsx` draws `broadcast`.
const files = import.meta.glob<ComponentType<GoalDesignProps>>(['./designs/*.tsx', '!./designs/*.*.tsx'], {
  eager: true,
  import: 'default',
});

const drawings = new Map(
  Object.entries(files).map(([path, Drawing]) => [/(\w+)\.tsx$/.exec(path)![1]!.toLowerCase(), Drawing]),
);

/** An illustrated goal, as large as the room that it is given. */
export function GoalDesign(props: GoalDesignProps) {
  const { design, done, levelUp } = props;
  const Drawing = drawings.get(design)!;
  const marks = [done && 'gd-done', levelUp && 'gd-levelup'].filter(Boolean);
  return (
    <div className={['gd', `gd-${design}`, ...marks].join(' ')}>
      <Drawing {...props} />
    </div>
  );
}
