/*
 * Supplies the button words and rarity names that are shared between areas, as rows that
 * LanguageFiles bakes with those of the other tables. A key listed here must not appear in another
 * table, since Checked refuses a key that occurs twice and names the tables that list it.
 */
namespace Content.Texts;

/// <summary>Words that every area needs.</summary>
internal sealed class CommonTexts : TextTable
{
    public CommonTexts()
    {
        // The Russian “ОК” is in Cyrillic letters, so a search for the Latin pair misses it.
        Add("OK", "OK", "OK", "OK", "Aceptar", "OK", "ОК", "确定", "OK", "확인");
        Add("CANCEL", "Cancel", "Annuler", "Abbrechen", "Cancelar", "Cancelar", "Отмена", "取消", "キャンセル", "취소");
        // Korean has the same word for this and for OK, so the two cannot be told apart there if
        // shown side by side.
        Add(
            "CONFIRM",
            "Confirm",
            "Confirmer",
            "Bestätigen",
            "Confirmar",
            "Confirmar",
            "Подтвердить",
            "确认",
            "決定",
            "확인"
        );
        Add("YES", "Yes", "Oui", "Ja", "Sí", "Sim", "Да", "是", "はい", "예");
        Add("NO", "No", "Non", "Nein", "No", "Não", "Нет", "否", "いいえ", "아니요");
        Add("BACK", "Back", "Retour", "Zurück", "Atrás", "Voltar", "Назад", "返回", "戻る", "뒤로");
        Add("CLOSE", "Close", "Fermer", "Schließen", "Cerrar", "Fechar", "Закрыть", "关闭", "閉じる", "닫기");
        Add(
            "CONTINUE",
            "Continue",
            "Continuer",
            "Weiter",
            "Continuar",
            "Continuar",
            "Продолжить",
            "继续",
            "続ける",
            "계속"
        );
        Add(
            "TRY_AGAIN",
            "Try again",
            "Réessayer",
            "Erneut versuchen",
            "Reintentar",
            "Tentar novamente",
            "Повторить",
            "重试",
            "再試行",
            "다시 시도"
        );

        // The rarity keys end in mixed case. Sorting and the search for duplicates both heed case,
        // so keep the spelling exactly.
        Add("RARITY_Common", "Common", "Commun", "Gewöhnlich", "Común", "Comum", "Обычный", "普通", "コモン", "일반");
        Add("RARITY_Rare", "Rare", "Rare", "Selten", "Raro", "Raro", "Редкий", "稀有", "レア", "희귀");
        Add("RARITY_Epic", "Epic", "Épique", "Episch", "Épico", "Épico", "Эпический", "史诗", "エピック", "영웅");
        Add(
            "RARITY_Legendary",
            "Legendary",
            "Légendaire",
            "Legendär",
            "Legendario",
            "Lendário",
            "Легендарный",
            "传说",
            "レジェンダリー",
            "전설"
        );
        Add(
            "RARITY_Mythic",
            "Mythic",
            "Mythique",
            "Mythisch",
            "Mítico",
            "Mítico",
            "Мифический",
            "神话",
            "ミシック",
            "신화"
        );
        // Japanese and Korean say that the thing cannot be obtained, which suits an item but not,
        // say, a menu entry that is switched off.
        Add(
            "RARITY_Unavailable",
            "Unavailable",
            "Indisponible",
            "Nicht verfügbar",
            "No disponible",
            "Indisponível",
            "Недоступно",
            "不可用",
            "入手不可",
            "획득 불가"
        );
    }
}
