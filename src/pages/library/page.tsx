/*
 * Switches between the store and the management of the streamer's files, and owns what the two
 * share. The library and the shop are loaded here and passed down, and changes to the shop go
 * through shop.change. Offering a file adds it at once, or opens the dialog if it is already in
 * the store. The dialog lies over either view and is open while edited holds an item.
 */
import { useState } from 'react';
import { useMediaLibrary } from '@/core/media/library';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import { fileNameInText } from '@/core/model/media/mediaNames';
import { defaultCloudConfig } from '@/core/model/service/cloudConfig';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import './library.css';
import { ManageView } from './manage/ManageView';
import { ShopItemDialog } from './ShopItemDialog';
import { newShopItem, useOwnShop } from './shop';
import { StoreView } from './store/StoreView';
import type { StoreFilter } from './store/storeFilter';

/** Animations to choose from, each one step away from an automation that shows it. */
export default function AlertLibrary({ cloud }: PageProps<'library'>) {
  const library = useMediaLibrary();
  const shop = useOwnShop();
  const [managing, setManaging] = useState(false);
  const [edited, setEdited] = useState<ShopItem | null>(null);
  // Kept here and not in StoreView, which is unmounted during management, so the chosen filter is
  // still there on return.
  const [filter, setFilter] = useState<StoreFilter>({ by: 'all' });
  // Null, meaning not known yet, turns into an empty list here. The store is therefore told
  // separately, through loaded, whether it may call itself empty.
  const items = shop.items ?? [];

  const offer = (file: MediaFile) => {
    const known = items.find(item => item.file === file.file);
    if (known) return setEdited(known);
    // Built before the change and not inside it, so the toast names the very item that is added.
    const item = newShopItem(file);
    void shop.change(
      current => [...current, item],
      translate('"{0}" נוסף לחנות, בחינם. אפשר לשנות מחיר בעריכה.', fileNameInText(item.name)),
    );
  };

  return (
    <div className="page">
      {managing ? (
        <ManageView library={library} shop={items} onOffer={offer} onBack={() => setManaging(false)} />
      ) : (
        <StoreView
          config={cloud?.config ?? { ...defaultCloudConfig, categories: [] }}
          files={library.files}
          shop={items}
          loaded={library.loaded && shop.items !== null}
          filter={filter}
          onFilter={setFilter}
          onManage={() => setManaging(true)}
        />
      )}
      {edited && (
        <ShopItemDialog
          key={edited.id}
          item={edited}
          onSave={async item => {
            // Replaces by id in the list as it is at that moment, not as it was when this was
            // rendered.
            const saved = await shop.change(current =>
              current.map(each => (each.id === item.id ? item : each)),
            );
            // After a failed save the dialog stays open with the draft, so nothing typed is lost.
            if (saved) setEdited(null);
          }}
          onRemove={() => {
            void shop.change(
              current => current.filter(({ id }) => id !== edited.id),
              translate('הוצא מהחנות. הקובץ נשאר בספרייה.'),
            );
            // Closes without waiting for the host. If saving fails, shop.change brings the old
            // list back and shows an error.
            setEdited(null);
          }}
          onClose={() => setEdited(null)}
        />
      )}
    </div>
  );
}
