/**
 * Shows the current page as dots; past twelve pages the lit dot starts over.
 */
const mostDots = 12;

/**
 * Page index 13 of 15 lights dot 1.
 */
export const SliderDots = ({ pages, at }: { pages: number; at: number }) =>
  pages > 1 && (
    <div className="as-dots" aria-hidden="true">
      {Array.from({ length: Math.min(pages, mostDots) }, (_, index) => (
        <i key={index} data-on={index === at % mostDots ? '' : undefined} />
      ))}
    </div>
  );
