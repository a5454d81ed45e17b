/** Words that Arabic counts, each with its plural; their other forms follow from the word. */
const plurals = new Map(
  Object.entries({
    أداة: 'أدوات',
    أغنية: 'أغانٍ',
    إجراء: 'إجراءات',
    انفجار: 'انفجارات',
    تخمين: 'تخمينات',
    تعليق: 'تعليقات',
    تمريرة: 'تمريرات',
    تنبيه: 'تنبيهات',
    ثانية: 'ثوانٍ',
    جولة: 'جولات',
    حرف: 'أحرف',
    خطوة: 'خطوات',
    خيار: 'خيارات',
    داعم: 'داعمين',
    درع: 'دروع',
    دخولية: 'دخوليات',
    دقيقة: 'دقائق',
    رابط: 'روابط',
    راكب: 'ركاب',
    رسالة: 'رسائل',
    زر: 'أزرار',
    ساعة: 'ساعات',
    سؤال: 'أسئلة',
    صف: 'صفوف',
    صفحة: 'صفحات',
    صوت: 'أصوات',
    عملة: 'عملات',
    عنصر: 'عناصر',
    فائز: 'فائزين',
    لاعب: 'لاعبين',
    لايك: 'لايكات',
    لفّة: 'لفّات',
    متابع: 'متابعين',
    مرة: 'مرات',
    مزايد: 'مزايدين',
    مشارك: 'مشاركين',
    مشاركة: 'مشاركات',
    مشاهد: 'مشاهدين',
    مشترك: 'مشتركين',
    مكان: 'أماكن',
    ملف: 'ملفات',
    مؤقت: 'مؤقتات',
    نقطة: 'نقاط',
    نمط: 'أنماط',
    هدية: 'هدايا',
    يوم: 'أيام',
  }),
);

const singulars = new Map(Array.from(plurals, ([singular, plural]) => [plural, singular]));

const rules = new Intl.PluralRules('ar');

/** The word behind its number: 3 coins, 11 coins and 100 coins are three forms. Words that aren't known stay as they are. */
export function arabicAfter(figure: string, told: string): string {
  const word = singulars.get(told) ?? told;
  const plural = plurals.get(word);
  if (!plural) return told;
  // "1.2K" is no whole number, and so takes the word as it is.
  const form = rules.select(Number(figure.replace(/[+,\u2066\u2069-]/g, '')));
  if (form === 'few') return plural;
  return form === 'many' && !/[ةء]$/.test(word) ? `${word}ًا` : word;
}

/** A figure in a line of the other direction stands between signs that keep it in order, and so may the word. */
const countedWord = /(^|[^\d.,:\u2066])(\u2066?\d[\d,]*\u2069?)( \u2068?)([\u0621-\u0652]+)/g;
/** What makes the next word end as in "of two coins". */
const governing =
  /(?:^|\s)(?:في|من|إلى|على|بين|بعد|قبل|حتى|كل|آخر|بقيمة|هدية|رفع|حذف|تحديد|استيراد|إضافة|خصم|وصول) $/;

/** The text with each counted word in the form of its number. Two are told by the word alone, unless it would read as "some". */
export const withArabicCounts = (text: string): string =>
  text.replace(
    countedWord,
    (_, before: string, figure: string, blank: string, word: string, place: number) => {
      const sentence = text.slice(0, place) + before;
      const two = word.replace(/ة$/, 'ت') + (governing.test(sentence) ? 'ين' : 'ان');
      const isTwo =
        /^\u2066?2\u2069?$/.test(figure) && blank === ' ' && plurals.has(word) && two !== plurals.get(word);
      if (isTwo && !/[^\s(و]$|ـ $/.test(sentence)) return before + two;
      return before + figure + blank + arabicAfter(figure, word);
    },
  );
