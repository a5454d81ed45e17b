// untranslated file: words as each language has them
/** Each word behind many, one and, where the language has a third form, a few. Arabic has rules of its own. */
const words: Readonly<Record<string, string>> = {
  he: `אוטומציות/אוטומציה, אפשרויות/אפשרות, אקשנים/אקשן, דקות/דקה, הודעות/הודעה, זוכים/זוכה, טיימרים/טיימר, ימים/יום,
    כניסות VIP/כניסת VIP, כניסות/כניסה, כפתורים/כפתור, לייקים/לייק, מטבעות/מטבע, מנויים/מנוי, מקומות/מקום,
    משתתפים/משתתף, מתנות/מתנה, נקודות/נקודה, סיבובים/סיבוב, עוקבים/עוקב, עמודים/עמוד, פעמים/פעם, צופים/צופה,
    צלילים/צליל, קבצים/קובץ, קולות/קול, שאלות/שאלה, שורות/שורה, שירים/שיר, שיתופים/שיתוף, שלבים/שלב, שניות/שנייה,
    שעות/שעה, תגובות/תגובה, תווים/תו, תומכים/תומך`,
  en: `VIP entrances/VIP entrance, actions/action, buttons/button, characters/character, coins/coin, comments/comment,
    days/day, entrances/entrance, entries/entry, files/file, followers/follower, gifts/gift, hours/hour, likes/like,
    messages/message, minutes/minute, options/option, pages/page, places/place, points/point, questions/question,
    rounds/round, rows/row, seconds/second, shares/share, songs/song, sounds/sound, steps/step, subscribers/subscriber,
    supporters/supporter, timers/timer, times/time, viewers/viewer, votes/vote, winners/winner`,
  es: `acciones/acción, archivos/archivo, botones/botón, canciones/canción, caracteres/carácter, comentarios/comentario,
    compartidos/compartido, días/día, entradas VIP/entrada VIP, entradas/entrada, espectadores/espectador,
    ganadores/ganador, horas/hora, lugares/lugar, líneas/línea, mecenas/mecenas, mensajes/mensaje, minutos/minuto,
    monedas/moneda, opciones/opción, participantes/participante, pasos/paso, preguntas/pregunta, puntos/punto,
    páginas/página, regalos/regalo, rondas/ronda, seguidores/seguidor, segundos/segundo, sonidos/sonido,
    suscriptores/suscriptor, temporizadores/temporizador, veces/vez, votos/voto`,
  fr: `abonnés/abonné, actions/action, boutons/bouton, cadeaux/cadeau, caractères/caractère, chansons/chanson,
    commentaires/commentaire, endroits/endroit, entrées VIP/entrée VIP, entrées/entrée, fichiers/fichier,
    followers/follower, gagnants/gagnant, heures/heure, lignes/ligne, likes/like, messages/message, minutes/minute,
    minuteurs/minuteur, pages/page, partages/partage, participants/participant, pièces/pièce, points/point,
    questions/question, secondes/seconde, sons/son, soutiens/soutien, spectateurs/spectateur, tours/tour, votes/vote,
    étapes/étape`,
  pt: `Ações/Ação, apoiadores/apoiador, arquivos/arquivo, assinantes/assinante, ações/ação, botões/botão, caracteres/caractere,
    comentários/comentário, compartilhamentos/compartilhamento, curtidas/curtida, dias/dia, entradas VIP/entrada VIP,
    entradas/entrada, espectadores/espectador, etapas/etapa, ganhadores/ganhador, horas/hora, linhas/linha,
    lugares/lugar, mensagens/mensagem, minutos/minuto, moedas/moeda, músicas/música, opções/opção,
    participantes/participante, perguntas/pergunta, pontos/ponto, presentes/presente, páginas/página,
    seguidores/seguidor, segundos/segundo, sons/som, timers/timer, vezes/vez, voltas/volta, votos/voto`,
  ru: `голосов/голос/голоса, дарителей/даритель/дарителя, зрителей/зритель/зрителя,
    комментариев/комментарий/комментария, кругов/круг/круга, лайков/лайк/лайка, минут/минута/минуты,
    монет/монета/монеты, очков/очко/очка, победителей/победитель/победителя, подарков/подарок/подарка,
    подписчиков/подписчик/подписчика, раз/раз/раза, репостов/репост/репоста, секунд/секунда/секунды,
    символов/символ/символа, сообщений/сообщение/сообщения, строк/строка/строки, участников/участник/участника,
    фолловеров/фолловер/фолловера, часов/час/часа`,
  ur: `حروف/حرف, راؤنڈز/راؤنڈ, سبسکرائبرز/سبسکرائبر, سپورٹرز/سپورٹر, شرکا/شریک, شیئرز/شیئر, فالوورز/فالوور, لائنیں/لائن,
    لائکس/لائک, میسجز/میسج, ناظرین/ناظر, پوائنٹس/پوائنٹ, کمنٹس/کمنٹ, کوائنز/کوائن, گفٹس/گفٹ, گھنٹے/گھنٹا`,
};

/**
 * The parsed lists by language code, filled by formsIn when a language is first asked for. The
 * inner key is the word behind many; its value holds the form for one and, in Russian, the one for
 * a few.
 */
const formsOf = new Map<string, ReadonlyMap<string, readonly string[]>>();

/**
 * Parses the list of a language once and hands out the same map from then on. A code without a
 * list gets a map too, in which no word is found, so formAfter leaves its words alone.
 */
function formsIn(code: string): ReadonlyMap<string, readonly string[]> {
  let forms = formsOf.get(code);
  if (!forms) {
    // Entries are parted by a comma and the whitespace behind it, which may be a line break with
    // its indent. A space alone parts nothing, so "VIP entrances/VIP entrance" stays one entry.
    const entries = (words[code] ?? '').split(/,\s+/).map(entry => entry.split('/'));
    // The order within an entry matters: many, one, few. "минут/минута/минуты" becomes the key
    // "минут" with ["минута", "минуты"], and "coins/coin" the key "coins" with ["coin"].
    forms = new Map(entries.map(([many = '', ...others]) => [many, others]));
    formsOf.set(code, forms);
  }
  return forms;
}

/**
 * Sorts Russian numbers: 21 is "one" and gives "минута", 3 is "few" and gives "минуты", 1.5 is
 * "other" and shares the form of a few. 11 is "many", which formAfter has no entry for, so the
 * word stays "минут" as it came in.
 */
const russian = new Intl.PluralRules('ru');

/** The word behind its figure, such as a unit: "1 coin". One that isn't known stays as it is. */
export function formAfter(code: string, figure: string, word: string): string {
  // Only the form behind many is a key, letter for letter: "coins" is found, while "coin" and
  // "Coins" are not and come back as they are.
  const forms = formsIn(code).get(word);
  // Signs, commas and the marks of direction go first, so "+1" and "-1" both count as 1 and
  // "1,004" as 1004. "1.2K" becomes NaN.
  const count = Number(figure.replace(/[+,\u2066\u2069-]/g, ''));
  // A shortened figure keeps the form behind many. It has to leave here: the Russian rules would
  // sort NaN as "other" and so give it the form of a few.
  if (!forms || Number.isNaN(count)) return word;
  // A form that the list lacks falls back to the word itself, as the third one does in every
  // language but Russian.
  const [one = word, few = word] = forms;
  // Outside Russian only exactly 1 takes the single form; 0, 21 and 1.5 keep the one behind many.
  if (code !== 'ru') return count === 1 ? one : word;
  // Also 21 counts like one, and 1.5 like a few.
  return { one, few, other: few }[russian.select(count) as string] ?? word;
}

/** No part of a name or of another number, as in "pc-1" and "1.1". Safari 15 doesn't know `(?<!…)`. */
const single = /(^|[^\w.,:/-]|(?:^|\W)[-.,:/])(1|\u20661\u2069) ((?:VIP )?\p{L}+(?: VIP)?)/gu;

/** The text with a single one of what it counts. In Russian the sentence has a say in the word: its texts count beside it. */
export const withSingles = (code: string, text: string): string =>
  code === 'ru'
    ? text
    : text.replace(
        single,
        (_, before: string, figure: string, word: string) =>
          `${before}${figure} ${formAfter(code, figure, word)}`,
      );
