namespace Content.Texts;

internal sealed class SummaryTexts : TextTable
{
    public SummaryTexts()
    {
        Add("SCOREBOARD_HEADER_NAME", "Name", "Nom", "Name", "Nombre", "Nome", "Имя", "名字", "名前", "이름");
        Add(
            "SUMMARY_PAY",
            "The take",
            "Le butin",
            "Die Abrechnung",
            "El botín",
            "O acerto",
            "Расчёт",
            "本次收益",
            "今回の取り分",
            "이번 수입"
        );
        Add(
            "SUMMARY_CONTRACT",
            "Contract",
            "Contrat",
            "Auftrag",
            "Contrato",
            "Contrato",
            "Контракт",
            "合约报酬",
            "契約報酬",
            "계약 보수"
        );
        Add(
            "SUMMARY_BONUS_LOOT",
            "Extra loot",
            "Butin en prime",
            "Zusätzliche Beute",
            "Botín extra",
            "Saque extra",
            "Добыча сверх плана",
            "额外赃物",
            "追加の戦利品",
            "추가 전리품"
        );
        Add(
            "SUMMARY_STEALTH_BONUS",
            "Nobody noticed",
            "Ni vu ni connu",
            "Unbemerkt",
            "Sin ser vistos",
            "Sem ser visto",
            "Никто не заметил",
            "无人察觉",
            "気づかれずに",
            "잠입 보너스"
        );
        Add(
            "SUMMARY_CONTRACT_COST",
            "Stake",
            "Mise",
            "Einsatz",
            "Apuesta",
            "Aposta",
            "Ставка",
            "赌注",
            "賭け金",
            "판돈"
        );
        Add(
            "SUMMARY_CLEANING",
            "Cleaners",
            "Nettoyeurs",
            "Aufräumkosten",
            "Limpieza",
            "Limpeza",
            "Чистильщики",
            "善后费用",
            "後始末代",
            "뒤처리 비용"
        );
        Add(
            "SUMMARY_YOUR_CUT",
            "Your cut",
            "Votre part",
            "Dein Anteil",
            "Tu parte",
            "Sua parte",
            "Ваша доля",
            "你的分成",
            "取り分",
            "내 몫"
        );
        Add(
            "SUMMARY_CONSOLATION",
            "For your trouble",
            "Pour la peine",
            "Für die Mühe",
            "Por las molestias",
            "Pelo trabalho",
            "За труды",
            "辛苦费",
            "骨折り賃",
            "수고비"
        );
        Add(
            "SUMMARY_YOUR_CREW",
            "Your crew",
            "Votre équipe",
            "Deine Crew",
            "Tu banda",
            "Sua equipe",
            "Ваша банда",
            "我方",
            "味方クルー",
            "우리 팀"
        );
        Add(
            "SUMMARY_RIVALS",
            "Rivals",
            "Rivaux",
            "Rivalen",
            "Rivales",
            "Rivais",
            "Соперники",
            "对手",
            "ライバル",
            "상대 팀"
        );
        Add(
            "SUMMARY_SAFE_GRANTED",
            "A safe came home with you.",
            "Vous repartez avec un coffre.",
            "Ein Tresor ist mit nach Hause gekommen.",
            "Te llevas una caja fuerte a casa.",
            "Um cofre veio para casa com você.",
            "Вы прихватили с собой сейф.",
            "你顺手带回了一个保险箱。",
            "金庫をひとつ持ち帰った。",
            "금고를 하나 챙겨 왔습니다."
        );
        Add(
            "SUMMARY_SAFES_FULL",
            "No room for another safe.",
            "Plus de place pour un autre coffre.",
            "Kein Platz für noch einen Tresor.",
            "No hay sitio para otra caja fuerte.",
            "Não há espaço para outro cofre.",
            "Для нового сейфа нет места.",
            "已经放不下更多保险箱了。",
            "これ以上金庫を置く場所がない。",
            "금고를 더 둘 자리가 없습니다."
        );
        Add(
            "SUMMARY_NO_SAFE",
            "No safe tonight.",
            "Pas de coffre ce soir.",
            "Heute kein Tresor.",
            "Esta noche no hay caja fuerte.",
            "Nada de cofre esta noite.",
            "Сегодня без сейфа.",
            "今晚没有保险箱。",
            "今夜は金庫なし。",
            "오늘 밤은 금고가 없습니다."
        );
        Add(
            "SUMMARY_TROPHIES",
            "Your trophy safe is filling up.",
            "Votre coffre trophée se remplit.",
            "Dein Trophäentresor füllt sich.",
            "Tu caja de trofeos se va llenando.",
            "Seu cofre de troféus está enchendo.",
            "Ваш трофейный сейф пополнился.",
            "你的战利品保险箱又满了一些。",
            "戦利品金庫の中身が増えた。",
            "전리품 금고가 채워지고 있습니다."
        );
        Add(
            "SUMMARY_TROPHIES_FULL",
            "Your trophy safe is full: open it.",
            "Votre coffre trophée est plein : ouvrez-le.",
            "Dein Trophäentresor ist voll: Öffne ihn.",
            "Tu caja de trofeos está llena: ábrela.",
            "Seu cofre de troféus está cheio: abra-o.",
            "Ваш трофейный сейф полон: откройте его.",
            "你的战利品保险箱满了：去打开它。",
            "戦利品金庫がいっぱいだ。開けよう。",
            "전리품 금고가 가득 찼습니다. 열어 보세요."
        );
        Add(
            "SUMMARY_UNPAID",
            "This match did not count for you.",
            "Cette partie n’a pas compté pour vous.",
            "Diese Partie hat für dich nicht gezählt.",
            "Esta partida no ha contado para ti.",
            "Esta partida não contou para você.",
            "Этот матч вам не засчитан.",
            "这一局没有计入你的成绩。",
            "この試合はあなたには加算されませんでした。",
            "이 매치는 당신에게 집계되지 않았습니다."
        );
        Add(
            "SUMMARY_TIME_UP",
            "The time ran out.",
            "Le temps est écoulé.",
            "Die Zeit war um.",
            "Se acabó el tiempo.",
            "O tempo acabou.",
            "Время вышло.",
            "时间到了。",
            "時間切れだった。",
            "시간이 다 됐습니다."
        );
        Add(
            "SUMMARY_PLAYER_TAKEN",
            "The police took you, and your crew fled.",
            "La police vous a arrêté, et votre équipe a fui.",
            "Die Polizei hat dich gefasst, und deine Crew ist geflohen.",
            "La policía te detuvo y tu banda huyó.",
            "A polícia prendeu você, e sua equipe fugiu.",
            "Полиция взяла вас, а банда сбежала.",
            "你被警察抓走，队友都逃了。",
            "あなたは警察に捕まり、クルーは逃げた。",
            "당신은 경찰에 붙잡혔고, 팀은 달아났습니다."
        );
        Add(
            "SUMMARY_CREW_TAKEN",
            "The police took the whole crew.",
            "La police a arrêté toute l’équipe.",
            "Die Polizei hat die ganze Crew gefasst.",
            "La policía detuvo a toda la banda.",
            "A polícia prendeu toda a equipe.",
            "Полиция взяла всю банду.",
            "全队都被警察抓走了。",
            "クルー全員が警察に捕まった。",
            "경찰이 팀 전원을 붙잡았습니다."
        );
        Add(
            "MATCH_RESULT_VICTORY",
            "Victory",
            "Victoire",
            "Sieg",
            "Victoria",
            "Vitória",
            "Победа",
            "胜利",
            "勝利",
            "승리"
        );
        Add(
            "MATCH_RESULT_DEFEAT",
            "Defeat",
            "Défaite",
            "Niederlage",
            "Derrota",
            "Derrota",
            "Поражение",
            "失败",
            "敗北",
            "패배"
        );
        Add(
            "MATCH_RESULT_TIE",
            "Draw",
            "Égalité",
            "Unentschieden",
            "Empate",
            "Empate",
            "Ничья",
            "平局",
            "引き分け",
            "무승부"
        );
    }
}
