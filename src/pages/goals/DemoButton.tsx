import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

interface DemoButtonProps {
  linkKey: string;
  /** What to say once it plays. */
  done?: string;
}

/** Lets the widget of a link show what it does, on air too. */
export function DemoButton({ linkKey, done }: DemoButtonProps) {
  const play = async () => {
    const { ok, message } = await api.demo(linkKey);
    if (!ok) toast.error(translate('ההדגמה לא נשלחה'));
    // Where no overlay shows it, the host says so.
    else if (message) toast.info(message);
    else if (done) toast(done);
  };
  return (
    <Button size="sm" variant="ghost" icon="play" onClick={() => void play()}>
      {translate('הדגמה')}
    </Button>
  );
}
