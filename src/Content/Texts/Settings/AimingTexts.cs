namespace Content.Texts;

internal sealed class AimingTexts : TextTable
{
    public AimingTexts()
    {
        Add(
            "AIM_SENSITIVITY",
            "Mouse sensitivity",
            "Sensibilité de la souris",
            "Mausempfindlichkeit",
            "Sensibilidad del ratón",
            "Sensibilidade do mouse",
            "Чувствительность мыши",
            "鼠标灵敏度",
            "マウス感度",
            "마우스 감도"
        );
        Add(
            "AIM_DOWN_SIGHTS_SENSITIVITY",
            "Sensitivity when aiming",
            "Sensibilité en visée",
            "Empfindlichkeit beim Zielen",
            "Sensibilidad al apuntar",
            "Sensibilidade ao mirar",
            "Чувствительность в прицеле",
            "开镜灵敏度",
            "エイム時の感度",
            "조준 시 감도"
        );
        Add(
            "GYROSCOPE_VERTICAL_SENSITIVITY",
            "Gyroscope, vertical",
            "Gyroscope, vertical",
            "Gyroskop, vertikal",
            "Giroscopio, vertical",
            "Giroscópio, vertical",
            "Гироскоп, по вертикали",
            "陀螺仪垂直灵敏度",
            "ジャイロ感度（縦）",
            "자이로 수직 감도"
        );
        Add(
            "GYROSCOPE_HORIZONTAL_SENSITIVITY",
            "Gyroscope, horizontal",
            "Gyroscope, horizontal",
            "Gyroskop, horizontal",
            "Giroscopio, horizontal",
            "Giroscópio, horizontal",
            "Гироскоп, по горизонтали",
            "陀螺仪水平灵敏度",
            "ジャイロ感度（横）",
            "자이로 수평 감도"
        );
        Add(
            "AUTOFIRE_MODE",
            "Trigger",
            "Détente",
            "Abzug",
            "Gatillo",
            "Gatilho",
            "Спуск",
            "开火方式",
            "射撃方式",
            "발사 방식"
        );
        Add(
            "FIRE_MODE_AUTO",
            "Automatic",
            "Automatique",
            "Automatisch",
            "Automático",
            "Automático",
            "Автоогонь",
            "自动",
            "オート",
            "자동"
        );
        Add(
            "FIRE_MODE_ADVANCED",
            "Manual",
            "Manuelle",
            "Manuell",
            "Manual",
            "Manual",
            "Вручную",
            "手动",
            "手動",
            "수동"
        );
        Add(
            "LIMIT_AUTO_FIRE_DISTANCE",
            "Auto-fire at close range only",
            "Tir auto à courte portée seulement",
            "Autofeuer nur auf kurze Distanz",
            "Disparo automático solo de cerca",
            "Tiro automático só de perto",
            "Автоогонь только вблизи",
            "仅近距离自动开火",
            "オート射撃は近距離のみ",
            "근거리에서만 자동 사격"
        );
        Add("SHOOT_MODE", "Firing", "Tir", "Schießen", "Disparo", "Disparo", "Стрельба", "射击", "射撃", "사격");
        Add(
            "Hipfire",
            "From the hip",
            "Au jugé",
            "Aus der Hüfte",
            "Desde la cadera",
            "Sem mirar",
            "От бедра",
            "腰射",
            "腰だめ",
            "지향 사격"
        );
        Add(
            "Ads",
            "Down the sights",
            "En visée",
            "Über das Visier",
            "Con la mira",
            "Com a mira",
            "С прицелом",
            "开镜",
            "構え撃ち",
            "조준 사격"
        );
        Add(
            "SHOOT_MODE_1",
            "You raise the sights yourself",
            "Vous épaulez vous-même",
            "Du legst die Waffe selbst an",
            "Tú decides cuándo usar la mira",
            "Você decide quando mirar",
            "Вы прицеливаетесь сами",
            "由你自己决定何时开镜",
            "エイムは自分で行います",
            "조준은 직접 합니다"
        );
        Add(
            "SHOOT_MODE_2",
            "Firing also raises the sights",
            "Tirer fait aussi passer en visée",
            "Beim Schießen wird die Waffe angelegt",
            "Al disparar también usas la mira",
            "Atirar também ergue a mira",
            "При стрельбе оружие вскидывается само",
            "开火时自动开镜",
            "射撃と同時にエイムします",
            "사격하면 자동으로 조준합니다"
        );
        Add(
            "AIM_OPTIONS",
            "Sights",
            "Viseur",
            "Visier",
            "Mira",
            "Mira",
            "Прицел",
            "开镜方式",
            "エイム操作",
            "조준 방식"
        );
        Add("Tap", "Toggle", "Bascule", "Umschalten", "Alternar", "Alternar", "Нажатие", "切换", "切り替え", "전환");
        Add("Hold", "Hold", "Maintien", "Halten", "Mantener", "Segurar", "Удержание", "按住", "長押し", "누르고 있기");
        Add(
            "DoubleTap",
            "Double press",
            "Double appui",
            "Doppelt drücken",
            "Doble toque",
            "Toque duplo",
            "Двойное",
            "双击",
            "2回押し",
            "두 번 누르기"
        );
        Add(
            "AIM_OPTION_1",
            "Press once to aim, and again to stop",
            "Un appui pour viser, un autre pour arrêter",
            "Einmal drücken zum Zielen, noch einmal zum Absetzen",
            "Pulsa para apuntar y otra vez para dejarlo",
            "Aperte para mirar e de novo para parar",
            "Нажмите, чтобы прицелиться, и ещё раз, чтобы выйти",
            "按一次开镜，再按一次退出",
            "一度押すとエイムし、もう一度押すと解除します",
            "한 번 누르면 조준하고 다시 누르면 해제합니다"
        );
        Add(
            "AIM_OPTION_2",
            "You aim for as long as you hold the button",
            "Vous visez tant que la touche est enfoncée",
            "Du zielst, solange du die Taste hältst",
            "Apuntas mientras mantienes el botón",
            "Você mira enquanto segura o botão",
            "Вы целитесь, пока держите кнопку",
            "按住按键期间保持开镜",
            "ボタンを押している間エイムします",
            "버튼을 누르고 있는 동안 조준합니다"
        );
        Add(
            "AIM_OPTION_3",
            "Press twice to aim, and twice to stop",
            "Deux appuis pour viser, deux pour arrêter",
            "Zweimal drücken zum Zielen, zweimal zum Absetzen",
            "Pulsa dos veces para apuntar y dos para dejarlo",
            "Aperte duas vezes para mirar e duas para parar",
            "Дважды нажмите, чтобы прицелиться или выйти",
            "双击开镜，再次双击退出",
            "2回押すとエイムし、再び2回押すと解除します",
            "두 번 누르면 조준하고 다시 두 번 누르면 해제합니다"
        );
        Add(
            "AIM_ASSIST",
            "Aim assist",
            "Aide à la visée",
            "Zielhilfe",
            "Ayuda al apuntar",
            "Assistência de mira",
            "Помощь в прицеливании",
            "辅助瞄准",
            "エイムアシスト",
            "조준 보정"
        );
        Add(
            "AIM_ASSIST_NOTE",
            "Draws your aim towards enemies close to it",
            "Attire la visée vers les ennemis proches du réticule",
            "Zieht das Fadenkreuz zu Gegnern in seiner Nähe",
            "Atrae la mira hacia los enemigos cercanos a ella",
            "Puxa a mira para inimigos próximos dela",
            "Подводит прицел к врагам рядом с ним",
            "将准星吸向附近的敌人",
            "照準を近くの敵に引き寄せます",
            "조준점을 근처의 적에게 끌어당깁니다"
        );
        Add(
            "SPRINT_RELOAD_CANCEL",
            "Sprinting cancels a reload",
            "Sprinter annule le rechargement",
            "Sprinten bricht das Nachladen ab",
            "Correr cancela la recarga",
            "Correr cancela a recarga",
            "Бег прерывает перезарядку",
            "冲刺取消换弹",
            "ダッシュでリロードを中断",
            "질주 시 재장전 취소"
        );
        Add(
            "FAST_TURN",
            "Quick turn",
            "Demi-tour rapide",
            "Schnelldrehung",
            "Giro rápido",
            "Giro rápido",
            "Быстрый разворот",
            "快速转身",
            "クイックターン",
            "빠른 회전"
        );
        Add(
            "FAST_TURN_NOTE",
            "Flick the right stick sideways twice to turn round",
            "Deux coups de stick droit sur le côté pour faire demi-tour",
            "Rechten Stick zweimal zur Seite tippen, um dich umzudrehen",
            "Mueve dos veces la palanca derecha a un lado para darte la vuelta",
            "Toque duas vezes o analógico direito para o lado para se virar",
            "Дважды отклоните правый стик вбок, чтобы развернуться",
            "向侧面连拨两次右摇杆即可转身",
            "右スティックを横に2回倒すと振り向きます",
            "오른쪽 스틱을 옆으로 두 번 튕기면 뒤로 돕니다"
        );
        Add(
            "INVERT_LOOK",
            "Invert vertical look",
            "Inverser l’axe vertical",
            "Vertikale Achse umkehren",
            "Invertir el eje vertical",
            "Inverter o eixo vertical",
            "Инверсия по вертикали",
            "反转垂直视角",
            "視点の上下反転",
            "상하 시점 반전"
        );
        Add(
            "GYROSCOPE_ASSIST",
            "Aim by tilting",
            "Visée gyroscopique",
            "Zielen durch Neigen",
            "Apuntar con giroscopio",
            "Mirar com giroscópio",
            "Прицеливание гироскопом",
            "陀螺仪瞄准",
            "ジャイロエイム",
            "자이로 조준"
        );
        Add(
            "SMALL_INPUT_SENSITIVITY_CURVE",
            "Precision of small swipes",
            "Précision des petits gestes",
            "Präzision kleiner Wischgesten",
            "Precisión de gestos pequeños",
            "Precisão de gestos pequenos",
            "Точность мелких движений",
            "微调精度",
            "細かいスワイプの精度",
            "미세 조작 정밀도"
        );
    }
}
