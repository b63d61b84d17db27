namespace Content.Texts;

internal sealed class HudTexts : TextTable
{
    public HudTexts()
    {
        Add(
            "LOW_AMMO_TEXT",
            "Low ammo",
            "Peu de munitions",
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
        Add(
            "AMMO_SUPPLY",
            "Refill where you deliver the loot",
            "Rechargez là où vous livrez le butin",
            "Nachschub gibt es, wo du die Beute ablieferst",
            "Recarga donde entregas el botín",
            "Reabasteça onde você entrega o saque",
            "Пополните запас там, куда сдаёте добычу",
            "交货的地方有补给",
            "戦利品の受け渡し場所で補給できる",
            "전리품을 싣는 곳에 더 있습니다"
        );
        Add("CREW_DOWN", "Down", "À terre", "Am Boden", "Caído", "Caído", "Ранен", "倒地", "ダウン", "쓰러짐");
        Add("CREW_OUT", "Out", "Hors jeu", "Raus", "Fuera", "Fora", "Выбыл", "出局", "離脱", "이탈");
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
            "Банда останется в меньшинстве, а вы не получите наград за этот матч.",
            "你的队伍将少一人，你也无法获得本局奖励。",
            "チームの人数が減り、このマッチの報酬も受け取れません。",
            "팀원이 한 명 줄어들고, 이번 매치의 보상을 받을 수 없습니다."
        );
        Add(
            "LEAVE_MATCH_DESCRIPTION_HOST",
            "You are the host. The match ends for everybody, and you will get no rewards for it.",
            "Vous êtes l’hôte. La partie s’arrête pour tout le monde, et vous ne recevrez aucune récompense.",
            "Du bist der Host. Die Partie endet für alle, und du bekommst dafür keine Belohnung.",
            "Eres el anfitrión. La partida termina para todos y no recibirás recompensas.",
            "Você é o anfitrião. A partida acaba para todos, e você não receberá recompensas.",
            "Вы хост. Матч закончится для всех, и вы не получите наград.",
            "你是房主。对局会为所有人结束，且你无法获得奖励。",
            "あなたがホストです。全員のマッチが終了し、あなたは報酬を受け取れません。",
            "당신이 호스트입니다. 모두의 매치가 끝나고 당신은 보상을 받을 수 없습니다."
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
        Add(
            "LEAVE_MATCH_STAKE",
            "{0} Your stake of ${1:N0} is gone too.",
            "{0} Votre mise de {1:N0}\u00A0$ est perdue aussi.",
            "{0} Dein Einsatz von {1:N0}\u00A0$ ist dann auch weg.",
            "{0} También pierdes tu apuesta de {1:N0}\u00A0$.",
            "{0} Você também perde sua aposta de ${1:N0}.",
            "{0} Ваша ставка ({1:N0}\u00A0$) тоже пропадёт.",
            "{0}你的赌注 ${1:N0} 也会失去。",
            "{0}賭け金 ${1:N0} も失われます。",
            "{0} 판돈 ${1:N0}도 잃게 됩니다."
        );
        Add(
            "HUD_LAYOUT",
            "Arrange the HUD",
            "Disposer l’interface",
            "HUD anordnen",
            "Organizar la interfaz",
            "Organizar a interface",
            "Расположение HUD",
            "调整界面布局",
            "HUDの配置",
            "HUD 배치"
        );
        Add(
            "HUD_LAYOUT_OPACITY",
            "Opacity",
            "Opacité",
            "Deckkraft",
            "Opacidad",
            "Opacidade",
            "Непрозрачность",
            "不透明度",
            "不透明度",
            "불투명도"
        );
        Add("HUD_LAYOUT_SCALE", "Size", "Taille", "Größe", "Tamaño", "Tamanho", "Размер", "大小", "サイズ", "크기");
        Add(
            "HUD_LAYOUT_PLACE",
            "Drag it, or nudge it",
            "Faites glisser ou ajustez",
            "Ziehen oder schieben",
            "Arrastra o ajusta",
            "Arraste ou ajuste",
            "Перетащите или сдвиньте",
            "拖动或微调",
            "ドラッグまたは微調整",
            "끌거나 조금씩 이동"
        );
        Add(
            "HUD_LAYOUT_NEXT",
            "Next element",
            "Élément suivant",
            "Nächstes Element",
            "Siguiente elemento",
            "Próximo elemento",
            "Следующий элемент",
            "下一个元素",
            "次の要素",
            "다음 요소"
        );
        Add(
            "HUD_LAYOUT_SECOND_FIRE",
            "Second fire button",
            "Second bouton de tir",
            "Zweite Feuertaste",
            "Segundo botón de disparo",
            "Segundo botão de disparo",
            "Вторая кнопка огня",
            "第二射击按钮",
            "2つ目の射撃ボタン",
            "두 번째 발사 버튼"
        );
        Add(
            "HUD_LAYOUT_RESET",
            "Reset",
            "Réinitialiser",
            "Zurücksetzen",
            "Restablecer",
            "Redefinir",
            "Сбросить",
            "重置",
            "リセット",
            "초기화"
        );
        Add(
            "HUD_LAYOUT_APPLY",
            "Apply",
            "Appliquer",
            "Übernehmen",
            "Aplicar",
            "Aplicar",
            "Применить",
            "应用",
            "適用",
            "적용"
        );
        Add(
            "HUD_LAYOUT_APPLIED",
            "Applied",
            "Appliqué",
            "Übernommen",
            "Aplicado",
            "Aplicado",
            "Применено",
            "已应用",
            "適用済み",
            "적용됨"
        );
        Add(
            "HUD_LAYOUT_CHANGED_TITLE",
            "Apply the changes?",
            "Appliquer les changements ?",
            "Änderungen übernehmen?",
            "¿Aplicar los cambios?",
            "Aplicar as alterações?",
            "Применить изменения?",
            "要应用更改吗？",
            "変更を適用しますか？",
            "변경 사항을 적용할까요?"
        );
        Add(
            "HUD_LAYOUT_CHANGED",
            "You have arranged the HUD anew.",
            "Vous avez réorganisé l’interface.",
            "Du hast das HUD neu angeordnet.",
            "Has reorganizado la interfaz.",
            "Você reorganizou a interface.",
            "Вы изменили расположение HUD.",
            "你调整了界面布局。",
            "HUDの配置が変更されています。",
            "HUD 배치를 변경했습니다."
        );
        Add(
            "HUD_LAYOUT_DISCARD",
            "Discard",
            "Abandonner",
            "Verwerfen",
            "Descartar",
            "Descartar",
            "Не применять",
            "放弃",
            "破棄",
            "버리기"
        );
        Add("HUD_WEAPONS", "Weapons", "Armes", "Waffen", "Armas", "Armas", "Оружие", "武器", "武器", "무기");
        Add(
            "HUD_INTERACTION",
            "Interact",
            "Interagir",
            "Interagieren",
            "Interactuar",
            "Interagir",
            "Действие",
            "互动",
            "アクション",
            "상호작용"
        );
        Add("HUD_HEALTH", "Health", "Santé", "Gesundheit", "Salud", "Vida", "Здоровье", "生命", "体力", "체력");
        Add(
            "HUD_FRAME_RATE",
            "FPS, ping",
            "FPS, ping",
            "FPS, Ping",
            "FPS, ping",
            "FPS, ping",
            "FPS, пинг",
            "FPS、延迟",
            "FPS、Ping",
            "FPS, 핑"
        );
        Add(
            "HUD_SCORES",
            "Score and time",
            "Score et temps",
            "Punkte und Zeit",
            "Puntos y tiempo",
            "Pontos e tempo",
            "Счёт и время",
            "得分与时间",
            "スコアと時間",
            "점수와 시간"
        );
        Add("HUD_CARRIED", "Loot", "Butin", "Beute", "Botín", "Saque", "Добыча", "赃物", "戦利品", "전리품");
        Add("HUD_EFFECTS", "Effects", "Effets", "Effekte", "Efectos", "Efeitos", "Эффекты", "效果", "効果", "효과");
        Add(
            "HUD_KILLS",
            "Kill feed",
            "Éliminations",
            "Abschüsse",
            "Bajas",
            "Abates",
            "Убийства",
            "击杀信息",
            "キルログ",
            "처치 기록"
        );
        Add("HUD_POLICE", "Police", "Police", "Polizei", "Policía", "Polícia", "Полиция", "警察", "警察", "경찰");
    }
}
