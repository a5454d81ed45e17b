import { type IconProps, PartyIcon } from '@/overlay/party/icons/PartyIcon';

/** The rocket, on its way up to the right. */
export const RocketMark = ({ size, flame = false }: IconProps & { flame?: boolean }) => (
  <PartyIcon size={size} box="0 0 40 40" className="rc-mark">
    <g transform="rotate(45 20 20)">
      {flame && <path className="rc-flame" d="M15.5 28.5h9c.6 3.5-2.2 6-4.5 10.5-2.3-4.5-5.1-7-4.5-10.5z" />}
      <path d="M13.5 20 8 26.5V33l6.5-4zM26.5 20l5.5 6.5V33l-6.5-4z" fill="#ff4d5e" />
      <path
        d="M20 2c5.5 4 7.5 10 7.5 15.5 0 4.5-1 8-2.5 11.5H15c-1.5-3.5-2.5-7-2.5-11.5C12.5 12 14.5 6 20 2z"
        fill="#fff"
      />
      <path d="M20 2c5.5 4 7.5 10 7.5 15.5 0 4.5-1 8-2.5 11.5h-5z" fill="#d5deec" />
      <circle cx="20" cy="15" r="4" fill="#3fa9ff" stroke="#22324d" strokeWidth="1.4" />
    </g>
  </PartyIcon>
);
