/**
 * Supplies the spoken names of controls and colours in a given language, or in English if that
 * language is not listed. Each language has one string of words for the names and one for the
 * colours, and a word belongs to a key by its position alone. A new key therefore needs a word at
 * the same place in every language, and a reordered list needs all its strings reordered. The two
 * halves are joined into one new object per call, so a caller may change its copy freely.
 */
const NAMES = [
  "back",
  "close",
  "menu",
  "top",
  "bottom",
  "none",
  "centre",
  "justified",
  "flash",
  "switchCamera",
  "intervals",
  "laps",
] as const;

/** In the order of the names. */
const WORDS = {
  en: "Back, Close, Menu, Top, Bottom, None, Centre, Justified, Flash, Switch camera, Intervals, Laps",
  cs: "Zpět, Zavřít, Nabídka, Nahoře, Dole, Žádný, Na střed, Do bloku, Blesk, Přepnout fotoaparát, Intervaly, Okruhy",
  da: "Tilbage, Luk, Menu, Øverst, Nederst, Ingen, Centreret, Lige margener, Blitz, Skift kamera, Intervaller, Omgange",
  de: "Zurück, Schließen, Menü, Oben, Unten, Keine, Zentriert, Blocksatz, Blitz, Kamera wechseln, Intervalle, Runden",
  es: "Atrás, Cerrar, Menú, Arriba, Abajo, Ninguna, Centrado, Justificado, Flash, Cambiar de cámara, Intervalos, Vueltas",
  fi: "Takaisin, Sulje, Valikko, Ylhäällä, Alhaalla, Ei mitään, Keskitetty, Tasattu, Salama, Vaihda kameraa, Intervallit, Kierrokset",
  fr: "Retour, Fermer, Menu, En haut, En bas, Aucun, Centré, Justifié, Flash, Changer de caméra, Intervalles, Tours",
  id: "Kembali, Tutup, Menu, Atas, Bawah, Tidak ada, Tengah, Rata kiri-kanan, Lampu kilat, Ganti kamera, Interval, Putaran",
  it: "Indietro, Chiudi, Menu, In alto, In basso, Nessuno, Centrato, Giustificato, Flash, Cambia fotocamera, Intervalli, Giri",
  ja: "戻る, 閉じる, メニュー, 上, 下, なし, 中央揃え, 両端揃え, フラッシュ, カメラを切り替え, インターバル, 手動ラップ",
  ko: "뒤로, 닫기, 메뉴, 위, 아래, 없음, 가운데 정렬, 양쪽 정렬, 플래시, 카메라 전환, 인터벌, 랩",
  ms: "Kembali, Tutup, Menu, Atas, Bawah, Tiada, Tengah, Laras penuh, Denyar, Tukar kamera, Latihan selang, Pusingan",
  nb: "Tilbake, Lukk, Meny, Øverst, Nederst, Ingen, Midtstilt, Blokkjustert, Blits, Bytt kamera, Intervaller, Runder",
  nl: "Terug, Sluiten, Menu, Boven, Onder, Geen, Gecentreerd, Uitgevuld, Flitser, Camera wisselen, Intervallen, Rondes",
  pl: "Wstecz, Zamknij, Menu, Na górze, Na dole, Brak, Wyśrodkowane, Wyjustowane, Lampa błyskowa, Przełącz aparat, Interwały, Okrążenia",
  pt: "Voltar, Fechar, Menu, Em cima, Em baixo, Nenhum, Centrado, Justificado, Flash, Mudar de câmara, Intervalos, Voltas",
  "pt-BR":
    "Voltar, Fechar, Menu, Em cima, Embaixo, Nenhum, Centralizado, Justificado, Flash, Trocar de câmera, Intervalos, Voltas",
  sv: "Tillbaka, Stäng, Meny, Överst, Nederst, Ingen, Centrerad, Raka marginaler, Blixt, Byt kamera, Intervaller, Varv",
  th: "กลับ, ปิด, เมนู, ด้านบน, ด้านล่าง, ไม่มี, กึ่งกลาง, เต็มแนว, แฟลช, สลับกล้อง, อินเทอร์วัล, รอบ",
  zh: "返回, 关闭, 菜单, 顶部, 底部, 无, 居中, 两端对齐, 闪光灯, 切换摄像头, 间歇, 计圈",
  "zh-TW": "返回, 關閉, 選單, 上方, 下方, 無, 置中, 左右對齊, 閃光燈, 切換相機, 間歇, 計圈",
};

/**
 * These keys end up in the same object as the names above, so no key may occur in both lists. The
 * table of colour words is typed by the languages of WORDS: a language added there does not
 * compile until it has its colours too.
 */
const COLOURS = [
  "black",
  "grey",
  "lightGrey",
  "white",
  "lime",
  "green",
  "yellow",
  "orange",
  "red",
  "purple",
  "darkBlue",
  "lightBlue",
] as const;

/** In the order of the colours. */
const COLOUR_WORDS: Record<keyof typeof WORDS, string> = {
  en: "Black, Grey, Light grey, White, Lime, Green, Yellow, Orange, Red, Purple, Dark blue, Light blue",
  cs: "Černá, Šedá, Světle šedá, Bílá, Limetková, Zelená, Žlutá, Oranžová, Červená, Fialová, Tmavě modrá, Světle modrá",
  da: "Sort, Grå, Lysegrå, Hvid, Limegrøn, Grøn, Gul, Orange, Rød, Lilla, Mørkeblå, Lyseblå",
  de: "Schwarz, Grau, Hellgrau, Weiß, Limettengrün, Grün, Gelb, Orange, Rot, Violett, Dunkelblau, Hellblau",
  es: "Negro, Gris, Gris claro, Blanco, Verde lima, Verde, Amarillo, Naranja, Rojo, Morado, Azul oscuro, Azul claro",
  fi: "Musta, Harmaa, Vaaleanharmaa, Valkoinen, Limenvihreä, Vihreä, Keltainen, Oranssi, Punainen, Violetti, Tummansininen, Vaaleansininen",
  fr: "Noir, Gris, Gris clair, Blanc, Vert citron, Vert, Jaune, Orange, Rouge, Violet, Bleu foncé, Bleu clair",
  id: "Hitam, Abu-abu, Abu-abu muda, Putih, Hijau limau, Hijau, Kuning, Oranye, Merah, Ungu, Biru tua, Biru muda",
  it: "Nero, Grigio, Grigio chiaro, Bianco, Verde lime, Verde, Giallo, Arancione, Rosso, Viola, Blu scuro, Azzurro",
  ja: "黒, グレー, ライトグレー, 白, 黄緑, 緑, 黄色, オレンジ, 赤, 紫, 紺, 水色",
  ko: "검은색, 회색, 밝은 회색, 흰색, 연두색, 초록색, 노란색, 주황색, 빨간색, 보라색, 남색, 하늘색",
  ms: "Hitam, Kelabu, Kelabu muda, Putih, Hijau limau, Hijau, Kuning, Jingga, Merah, Ungu, Biru tua, Biru muda",
  nb: "Svart, Grå, Lysegrå, Hvit, Limegrønn, Grønn, Gul, Oransje, Rød, Lilla, Mørkeblå, Lyseblå",
  nl: "Zwart, Grijs, Lichtgrijs, Wit, Limoengroen, Groen, Geel, Oranje, Rood, Paars, Donkerblauw, Lichtblauw",
  pl: "Czarny, Szary, Jasnoszary, Biały, Limonkowy, Zielony, Żółty, Pomarańczowy, Czerwony, Fioletowy, Granatowy, Jasnoniebieski",
  pt: "Preto, Cinzento, Cinzento-claro, Branco, Verde-lima, Verde, Amarelo, Cor de laranja, Vermelho, Roxo, Azul-escuro, Azul-claro",
  "pt-BR":
    "Preto, Cinza, Cinza-claro, Branco, Verde-limão, Verde, Amarelo, Laranja, Vermelho, Roxo, Azul-escuro, Azul-claro",
  sv: "Svart, Grå, Ljusgrå, Vit, Limegrön, Grön, Gul, Orange, Röd, Lila, Mörkblå, Ljusblå",
  th: "สีดำ, สีเทา, สีเทาอ่อน, สีขาว, สีเขียวมะนาว, สีเขียว, สีเหลือง, สีส้ม, สีแดง, สีม่วง, สีน้ำเงินเข้ม, สีฟ้า",
  zh: "黑色, 灰色, 浅灰色, 白色, 黄绿色, 绿色, 黄色, 橙色, 红色, 紫色, 深蓝色, 浅蓝色",
  "zh-TW": "黑色, 灰色, 淺灰色, 白色, 黃綠色, 綠色, 黃色, 橘色, 紅色, 紫色, 深藍色, 淺藍色",
};

/**
 * Pairs each key with the word at the same index. For German the tenth name, switchCamera, has
 * index 9 and gets "Kamera wechseln". The Name parameter carries the literal keys into the result,
 * so a misspelt key is a type error for the caller.
 */
const zip = <Name extends string>(names: readonly Name[], words: string) => {
  // The separator is a comma with a space, in the Asian lists too. Spaces within a word survive,
  // but a word cannot itself contain that pair, as it would shift all the words after it.
  const list = words.split(", ");
  // A list that is too short leaves undefined under the last keys, and surplus words are dropped.
  // The cast hides both from the type checker, so the lengths have to be kept right by hand and by
  // the test.
  return Object.fromEntries(names.map((name, index) => [name, list[index]])) as Record<Name, string>;
};

/** Names of controls for which the app has no text, as they are never shown. */
export function spokenWords(language: string) {
  // Only an exact key counts, and a region is not reduced to its language: "pt-BR" has its own
  // words, while "ru" and "en-US" both get the English ones. The same choice serves both tables,
  // so names and colours cannot come from different languages.
  const known = language in WORDS ? (language as keyof typeof WORDS) : "en";
  // If a key were in both lists, the colour would win, as it is spread last.
  return { ...zip(NAMES, WORDS[known]), ...zip(COLOURS, COLOUR_WORDS[known]) };
}
