namespace Content.Texts;

internal sealed class HudTexts : TextTable
{
    public HudTexts()
    {
        Add(
            "LOW_AMMO_TEXT",
            "Low ammo",
            "Munitions faibles",
            "Wenig Munition",
            "Poca munición",
            "Pouca munição",
            "Мало патронов",
            "弹药不足",
            "残弾わずか",
            "탄약 부족"
        );
        Add(
            "NO_AMMO_TEXT",
            "No ammo",
            "Plus de munitions",
            "Keine Munition",
            "Sin munición",
            "Sem munição",
            "Нет патронов",
            "弹药耗尽",
            "弾切れ",
            "탄약 없음"
        );
        Add("HUD_MARKER_DISTANCE", "{0} m", "{0} m", "{0} m", "{0} m", "{0} m", "{0} м", "{0}米", "{0}m", "{0}m");
        Add("MATCH_MENU_TITLE", "Menu", "Menu", "Menü", "Menú", "Menu", "Меню", "菜单", "メニュー", "메뉴");
        Add(
            "MATCH_MENU_PAUSED",
            "The match is paused.",
            "La partie est en pause.",
            "Die Partie ist angehalten.",
            "La partida está en pausa.",
            "A partida está pausada.",
            "Матч приостановлен.",
            "对局已暂停。",
            "マッチは一時停止中です。",
            "매치가 일시 정지되었습니다."
        );
        Add(
            "MATCH_MENU_RUNNING",
            "The match goes on meanwhile.",
            "La partie continue pendant ce temps.",
            "Die Partie läuft währenddessen weiter.",
            "La partida sigue en curso.",
            "A partida continua em andamento.",
            "Матч тем временем продолжается.",
            "对局仍在进行。",
            "マッチは進行中です。",
            "매치는 계속 진행됩니다."
        );
        Add(
            "RESUME_MATCH",
            "Resume",
            "Reprendre",
            "Fortsetzen",
            "Reanudar",
            "Retomar",
            "Продолжить",
            "继续",
            "再開",
            "계속하기"
        );
        Add(
            "LEAVE_MATCH",
            "Leave match",
            "Quitter la partie",
            "Partie verlassen",
            "Abandonar partida",
            "Sair da partida",
            "Покинуть матч",
            "退出对局",
            "マッチを退出",
            "매치 나가기"
        );
        Add(
            "LEAVE_MATCH_TITLE",
            "Leave the match?",
            "Quitter la partie ?",
            "Partie verlassen?",
            "¿Abandonar la partida?",
            "Sair da partida?",
            "Покинуть матч?",
            "要退出对局吗？",
            "マッチを退出しますか？",
            "매치에서 나갈까요?"
        );
        Add(
            "LEAVE_MATCH_DESCRIPTION",
            "Your team will be one short, and you will get no rewards for this match.",
            "Votre équipe perdra un membre et vous ne recevrez aucune récompense pour cette partie.",
            "Deinem Team fehlt dann jemand, und du bekommst für diese Partie keine Belohnung.",
            "Tu equipo tendrá un miembro menos y no recibirás recompensas por esta partida.",
            "Sua equipe ficará desfalcada e você não receberá recompensas por esta partida.",
            "Команда останется в меньшинстве, а вы не получите наград за этот матч.",
            "你的队伍将少一人，你也无法获得本局奖励。",
            "チームの人数が減り、このマッチの報酬も受け取れません。",
            "팀원이 한 명 줄어들고, 이번 매치의 보상을 받을 수 없습니다."
        );
        Add(
            "LEAVE_MATCH_DESCRIPTION_SINGLE_PLAYER",
            "Your progress in this match will be lost.",
            "Votre progression dans cette partie sera perdue.",
            "Dein Fortschritt in dieser Partie geht verloren.",
            "Perderás tu progreso en esta partida.",
            "Seu progresso nesta partida será perdido.",
            "Прогресс в этом матче будет потерян.",
            "本局的进度将会丢失。",
            "このマッチの進行状況は失われます。",
            "이번 매치의 진행 상황이 사라집니다."
        );
    }
}
