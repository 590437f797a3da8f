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
] as const;

/** In the order of the names. */
const WORDS = {
  en: "Back, Close, Menu, Top, Bottom, None, Centre, Justified, Flash, Switch camera",
  cs: "Zpět, Zavřít, Nabídka, Nahoře, Dole, Žádný, Na střed, Do bloku, Blesk, Přepnout fotoaparát",
  da: "Tilbage, Luk, Menu, Øverst, Nederst, Ingen, Centreret, Lige margener, Blitz, Skift kamera",
  de: "Zurück, Schließen, Menü, Oben, Unten, Keine, Zentriert, Blocksatz, Blitz, Kamera wechseln",
  es: "Atrás, Cerrar, Menú, Arriba, Abajo, Ninguno, Centrado, Justificado, Flash, Cambiar de cámara",
  fi: "Takaisin, Sulje, Valikko, Ylhäällä, Alhaalla, Ei mitään, Keskitetty, Tasattu, Salama, Vaihda kameraa",
  fr: "Retour, Fermer, Menu, En haut, En bas, Aucun, Centré, Justifié, Flash, Changer de caméra",
  id: "Kembali, Tutup, Menu, Atas, Bawah, Tidak ada, Tengah, Rata kiri-kanan, Lampu kilat, Ganti kamera",
  it: "Indietro, Chiudi, Menu, In alto, In basso, Nessuno, Centrato, Giustificato, Flash, Cambia fotocamera",
  ja: "戻る, 閉じる, メニュー, 上, 下, なし, 中央揃え, 両端揃え, フラッシュ, カメラを切り替え",
  ko: "뒤로, 닫기, 메뉴, 위, 아래, 없음, 가운데 정렬, 양쪽 정렬, 플래시, 카메라 전환",
  ms: "Kembali, Tutup, Menu, Atas, Bawah, Tiada, Tengah, Laras penuh, Denyar, Tukar kamera",
  nb: "Tilbake, Lukk, Meny, Øverst, Nederst, Ingen, Midtstilt, Blokkjustert, Blits, Bytt kamera",
  nl: "Terug, Sluiten, Menu, Boven, Onder, Geen, Gecentreerd, Uitgevuld, Flitser, Camera wisselen",
  pl: "Wstecz, Zamknij, Menu, Na górze, Na dole, Brak, Wyśrodkowane, Wyjustowane, Lampa błyskowa, Przełącz aparat",
  pt: "Voltar, Fechar, Menu, Em cima, Em baixo, Nenhum, Centrado, Justificado, Flash, Mudar de câmara",
  "pt-BR":
    "Voltar, Fechar, Menu, Em cima, Embaixo, Nenhum, Centralizado, Justificado, Flash, Trocar de câmera",
  sv: "Tillbaka, Stäng, Meny, Överst, Nederst, Ingen, Centrerad, Raka marginaler, Blixt, Byt kamera",
  th: "กลับ, ปิด, เมนู, ด้านบน, ด้านล่าง, ไม่มี, กึ่งกลาง, เต็มแนว, แฟลช, สลับกล้อง",
  zh: "返回, 关闭, 菜单, 顶部, 底部, 无, 居中, 两端对齐, 闪光灯, 切换摄像头",
  "zh-TW": "返回, 關閉, 選單, 上方, 下方, 無, 置中, 左右對齊, 閃光燈, 切換相機",
};

/** Names of controls for which the app has no text, as they are never shown. */
export function spokenWords(language: string) {
  const words = WORDS[language in WORDS ? (language as keyof typeof WORDS) : "en"].split(", ");
  return Object.fromEntries(NAMES.map((name, index) => [name, words[index]])) as Record<
    (typeof NAMES)[number],
    string
  >;
}
