namespace Content.Texts;

/// <summary>The banners, alerts and screens that tell the course of a match.</summary>
internal sealed class MatchScreenTexts : TextTable
{
    public MatchScreenTexts()
    {
        Add(
            "OBJECTIVE_CAPTION",
            "Objective",
            "Objectif",
            "Ziel",
            "Objetivo",
            "Objetivo",
            "Задача",
            "目标",
            "目標",
            "목표"
        );
        Add(
            "OBJECTIVE_ACTIVATED",
            "New objective",
            "Nouvel objectif",
            "Neues Ziel",
            "Nuevo objetivo",
            "Novo objetivo",
            "Новая задача",
            "新目标",
            "新しい目標",
            "새 목표"
        );
        Add(
            "OBTAINED_MISSION_EQUIPMENT",
            "Equipment obtained",
            "Équipement obtenu",
            "Ausrüstung erhalten",
            "Equipo conseguido",
            "Equipamento obtido",
            "Снаряжение получено",
            "获得装备",
            "装備を入手",
            "장비 획득"
        );
        Add(
            "CAMERA_ID",
            "Security camera",
            "Caméra",
            "Kamera",
            "Cámara",
            "Câmera",
            "Камера",
            "监控摄像头",
            "監視カメラ",
            "감시 카메라"
        );
        Add(
            "CIVILIAN_KILLED",
            "Civilian killed",
            "Civil tué",
            "Zivilist getötet",
            "Civil muerto",
            "Civil morto",
            "Убит гражданский",
            "平民被杀",
            "民間人を殺害",
            "민간인 사망"
        );
        Add(
            "CIVILIAN_KILLED_DEDUCTION",
            "Clean-up costs ${0:N0}",
            "Nettoyage : {0:N0}\u00A0$",
            "Aufräumen kostet {0:N0}\u00A0$",
            "La limpieza cuesta {0:N0}\u00A0$",
            "A limpeza custa ${0:N0}",
            "Уборка обойдётся в {0:N0}\u00A0$",
            "善后费用 ${0:N0}",
            "後始末に ${0:N0}",
            "뒤처리 비용 ${0:N0}"
        );
        Add(
            "ALERT_PLAYER_JOINED",
            "{0} has joined",
            "{0} a rejoint la partie",
            "{0} ist beigetreten",
            "{0} se ha unido",
            "{0} entrou",
            "{0} в игре",
            "{0} 已加入",
            "{0} が参加しました",
            "{0} 님이 참가했습니다"
        );
        Add(
            "ALERT_PLAYER_MISSING",
            "{0} is not here yet",
            "{0} n’est pas encore là",
            "{0} ist noch nicht da",
            "{0} aún no ha llegado",
            "{0} ainda não chegou",
            "{0} ещё не на месте",
            "{0} 尚未到达",
            "{0} がまだ来ていません",
            "{0} 님이 아직 오지 않았습니다"
        );
        Add(
            "ALERT_PLAYER_LEFT",
            "{0} has left",
            "{0} a quitté la partie",
            "{0} hat das Spiel verlassen",
            "{0} se ha ido",
            "{0} saiu",
            "{0} покидает игру",
            "{0} 已离开",
            "{0} が退出しました",
            "{0} 님이 나갔습니다"
        );
        Add(
            "ALERT_PLAYER_DOWNED",
            "{0} is down and needs help",
            "{0} est à terre et a besoin d’aide",
            "{0} liegt am Boden und braucht Hilfe",
            "{0} ha caído y necesita ayuda",
            "{0} caiu e precisa de ajuda",
            "{0} истекает кровью, нужна помощь",
            "{0} 倒地，需要救援",
            "{0} がダウン、救助が必要です",
            "{0} 님이 쓰러졌습니다. 도움이 필요합니다"
        );
        Add(
            "ALERT_PLAYER_CUSTODY",
            "{0} is in custody",
            "{0} est en garde à vue",
            "{0} ist in Gewahrsam",
            "{0} está bajo arresto",
            "{0} está sob custódia",
            "{0} под арестом",
            "{0} 已被拘留",
            "{0} が拘束されました",
            "{0} 님이 체포되었습니다"
        );
        Add(
            "OVERTIME",
            "Overtime",
            "Prolongation",
            "Verlängerung",
            "Prórroga",
            "Prorrogação",
            "Дополнительное время",
            "加时",
            "延長戦",
            "연장전"
        );
        Add(
            "INTRO_WAITING",
            "Getting everyone in position",
            "Tout le monde se met en place",
            "Alle gehen in Stellung",
            "Todos a sus puestos",
            "Todos em posição",
            "Все занимают позиции",
            "全员就位中",
            "全員の配置を待っています",
            "모두 자리를 잡는 중"
        );
        Add(
            "MATCH_STARTING_IN",
            "Match starts in",
            "Début de la partie dans",
            "Die Partie beginnt in",
            "La partida empieza en",
            "A partida começa em",
            "До начала матча",
            "距离对局开始",
            "マッチ開始まで",
            "매치 시작까지"
        );
        Add(
            "KILLER_LABEL",
            "Killed by",
            "Éliminé par",
            "Ausgeschaltet von",
            "Eliminado por",
            "Abatido por",
            "Убийца",
            "击杀你的是",
            "あなたを倒した相手",
            "나를 처치한 상대"
        );
        Add(
            "SPECTATING_LABEL",
            "Watching",
            "Vous observez",
            "Du beobachtest",
            "Observando a",
            "Assistindo a",
            "Наблюдение",
            "正在观战",
            "観戦中",
            "관전 중"
        );
        Add(
            "TEAM_WINS",
            "{0} win!",
            "Victoire des {0} !",
            "Die {0} gewinnen!",
            "¡Ganadores: {0}!",
            "{0} vencem!",
            "{0} побеждают!",
            "{0}获胜！",
            "{0}の勝利！",
            "{0} 팀 승리!"
        );
        Add(
            "PLAYER_WINS",
            "{0} wins!",
            "Victoire de {0} !",
            "{0} gewinnt!",
            "¡Gana {0}!",
            "{0} vence!",
            "{0} побеждает!",
            "{0}获胜！",
            "{0}の勝利！",
            "{0} 승리!"
        );
        Add(
            "TEAMS_TIED",
            "The match is a draw",
            "Match nul…",
            "Die Partie endet unentschieden",
            "La partida acaba en empate…",
            "A partida terminou empatada…",
            "Матч закончился вничью…",
            "对局以平局告终……",
            "マッチは引き分け…",
            "무승부로 끝났습니다…"
        );
        Add(
            "KILL_DEATH_RATIO",
            "Kills per death",
            "Élim. par mort",
            "Abschüsse pro Tod",
            "Bajas por muerte",
            "Abates por morte",
            "Убийств на смерть",
            "击杀死亡比",
            "キルデス比",
            "킬뎃 비율"
        );
        Add(
            "XP_LEVEL",
            "Level {0}",
            "Niveau {0}",
            "Stufe {0}",
            "Nivel {0}",
            "Nível {0}",
            "Уровень {0}",
            "等级 {0}",
            "レベル {0}",
            "레벨 {0}"
        );
        Add(
            "SPECTATING_LEVEL",
            "Level {0}",
            "Niveau {0}",
            "Stufe {0}",
            "Nivel {0}",
            "Nível {0}",
            "Уровень {0}",
            "等级 {0}",
            "レベル {0}",
            "레벨 {0}"
        );
        Add(
            "SPECTATING_PREVIOUS",
            "Previous",
            "Précédent",
            "Vorheriger",
            "Anterior",
            "Anterior",
            "Предыдущий",
            "上一位",
            "前へ",
            "이전"
        );
        Add(
            "SPECTATING_NEXT",
            "Next",
            "Suivant",
            "Nächster",
            "Siguiente",
            "Próximo",
            "Следующий",
            "下一位",
            "次へ",
            "다음"
        );
        Add(
            "SPECTATING_RESPAWN",
            "Back in {0} s",
            "De retour dans {0} s",
            "Zurück in {0} s",
            "Vuelves en {0} s",
            "De volta em {0} s",
            "Возрождение через {0} с",
            "{0} 秒后重生",
            "復帰まで {0} 秒",
            "부활까지 {0}초"
        );
        Add(
            "RESPAWN_JAMMED",
            "Respawn jammed",
            "Retour brouillé",
            "Rückkehr gestört",
            "Reaparición bloqueada",
            "Retorno bloqueado",
            "Возрождение заблокировано",
            "重生受到干扰",
            "復帰が妨害されています",
            "부활이 방해받고 있습니다"
        );
    }
}
