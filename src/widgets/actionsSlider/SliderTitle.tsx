export const SliderTitle = ({ title }: { title: string }) =>
  title && (
    <span className="as-title" dir="auto">
      {title}
    </span>
  );
