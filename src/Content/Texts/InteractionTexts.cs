namespace Content.Texts;

/// <summary>The prompts of interactions and doors, and the frame of a tutorial's card.</summary>
internal sealed class InteractionTexts : TextTable
{
    public InteractionTexts()
    {
        Add(
            "INTERACT_HOLD",
            "Hold",
            "Maintenir",
            "Halten",
            "Mantener",
            "Segure",
            "Удерживайте",
            "长按",
            "長押し",
            "길게 누르기"
        );
        Add(
            "CHOOSE_INTERACTION",
            "Choose how",
            "Choisissez comment",
            "Wähle, wie",
            "Elige cómo",
            "Escolha como",
            "Выберите способ",
            "选择方式",
            "方法を選ぶ",
            "방법 선택"
        );
        Add(
            "CANNOT_INTERACT_CASING_MODE",
            "Put on your mask first",
            "Mettez d’abord votre masque",
            "Setz erst die Maske auf",
            "Ponte antes la máscara",
            "Coloque a máscara primeiro",
            "Сначала наденьте маску",
            "请先戴上面具",
            "先にマスクを着けよう",
            "먼저 마스크를 쓰세요"
        );
        Add("INTERACT_DOOR_BUTTON", "Open", "Ouvrir", "Öffnen", "Abrir", "Abrir", "Открыть", "打开", "開ける", "열기");
        Add(
            "INTERACT_DOOR",
            "Opening…",
            "Ouverture…",
            "Wird geöffnet…",
            "Abriendo…",
            "Abrindo…",
            "Открываем…",
            "正在打开…",
            "開けています…",
            "여는 중…"
        );
        Add(
            "INTERACT_UNBOLT_BUTTON",
            "Draw the bolt",
            "Tirer le verrou",
            "Entriegeln",
            "Descorrer el cerrojo",
            "Abrir o ferrolho",
            "Отодвинуть засов",
            "拉开门闩",
            "かんぬきを外す",
            "빗장 풀기"
        );
        Add(
            "INTERACT_LOCKPICK_BUTTON",
            "Pick the lock",
            "Crocheter la serrure",
            "Schloss knacken",
            "Forzar la cerradura",
            "Arrombar a fechadura",
            "Вскрыть замок",
            "撬锁",
            "ピッキングする",
            "자물쇠 따기"
        );
        Add(
            "INTERACT_LOCKPICK",
            "Picking the lock…",
            "Crochetage…",
            "Schloss wird geknackt…",
            "Forzando la cerradura…",
            "Arrombando…",
            "Вскрываем замок…",
            "正在撬锁…",
            "ピッキング中…",
            "자물쇠 따는 중…"
        );
        Add(
            "DOOR_LOCKED",
            "Locked",
            "Verrouillé",
            "Verschlossen",
            "Cerrado con llave",
            "Trancado",
            "Заперто",
            "已上锁",
            "鍵がかかっている",
            "잠겨 있음"
        );
        Add(
            "DOOR_LOCKED_SHOOT",
            "Locked. A bullet would open it",
            "Verrouillé. Une balle en viendrait à bout",
            "Verschlossen. Eine Kugel ins Schloss hilft",
            "Cerrado. Una bala lo abriría",
            "Trancado. Uma bala resolve",
            "Заперто. Замок можно отстрелить",
            "已上锁，可以开枪打坏锁",
            "鍵がかかっている。錠を撃てば開く",
            "잠겨 있음. 자물쇠를 쏘면 열립니다"
        );
        Add(
            "DOOR_LOCKED_CARD",
            "Needs a keycard",
            "Il faut un badge",
            "Braucht eine Schlüsselkarte",
            "Hace falta una tarjeta",
            "Requer um cartão de acesso",
            "Нужна ключ-карта",
            "需要门禁卡",
            "カードキーが必要",
            "키카드 필요"
        );
        Add(
            "DOOR_LOCKED_CARD_OR_SHOOT",
            "Needs a keycard, or a bullet in the lock",
            "Il faut un badge, ou une balle dans la serrure",
            "Braucht eine Schlüsselkarte oder eine Kugel ins Schloss",
            "Hace falta una tarjeta, o una bala en la cerradura",
            "Requer um cartão, ou uma bala na fechadura",
            "Нужна ключ-карта или пуля в замок",
            "需要门禁卡，或开枪打坏锁",
            "カードキーを使うか、錠を撃とう",
            "키카드를 쓰거나 자물쇠를 쏘세요"
        );
        Add("CARD_CAPTION", "Tip", "Conseil", "Tipp", "Consejo", "Dica", "Совет", "提示", "ヒント", "팁");
        Add(
            "CARD_CONTINUE",
            "Got it",
            "Compris",
            "Verstanden",
            "Entendido",
            "Entendi",
            "Понятно",
            "知道了",
            "了解",
            "알겠어요"
        );
    }
}
