namespace Content.Texts;

internal sealed class ControlTexts : TextTable
{
    public ControlTexts()
    {
        Add(
            "CONTROLS_MOVING",
            "Movement",
            "Déplacement",
            "Bewegung",
            "Movimiento",
            "Movimento",
            "Движение",
            "移动",
            "移動",
            "이동"
        );
        Add("CONTROLS_FIGHTING", "Combat", "Combat", "Kampf", "Combate", "Combate", "Бой", "战斗", "戦闘", "전투");
        Add(
            "CONTROLS_HEIST",
            "Heist",
            "Braquage",
            "Überfall",
            "Golpe",
            "Assalto",
            "Ограбление",
            "劫案",
            "強盗",
            "강도"
        );
        Add(
            "CONTROLS_RESET",
            "Restore defaults",
            "Réinitialiser",
            "Zurücksetzen",
            "Restablecer",
            "Restaurar",
            "Сбросить",
            "恢复默认",
            "初期設定に戻す",
            "기본값 복원"
        );
        Add(
            "CONTROLS_NO_GAMEPAD",
            "Plug in a gamepad to change its buttons.",
            "Branchez une manette pour modifier ses touches.",
            "Schließe einen Controller an, um seine Tasten zu belegen.",
            "Conecta un mando para cambiar sus botones.",
            "Conecte um controle para alterar os botões.",
            "Подключите геймпад, чтобы настроить его кнопки.",
            "连接手柄后即可更改按键。",
            "コントローラーを接続するとボタンを変更できます。",
            "게임패드를 연결하면 버튼을 변경할 수 있습니다."
        );
        Add(
            "CONTROLLER_SENSITIVITY",
            "Look sensitivity",
            "Sensibilité de la caméra",
            "Blickempfindlichkeit",
            "Sensibilidad de la cámara",
            "Sensibilidade da câmera",
            "Чувствительность обзора",
            "视角灵敏度",
            "視点感度",
            "시점 감도"
        );
        Add(
            "ACTION_FORWARD",
            "Forward",
            "Avancer",
            "Vorwärts",
            "Avanzar",
            "Para a frente",
            "Вперёд",
            "前进",
            "前進",
            "앞으로"
        );
        Add(
            "ACTION_BACKWARD",
            "Backward",
            "Reculer",
            "Rückwärts",
            "Retroceder",
            "Para trás",
            "Назад",
            "后退",
            "後退",
            "뒤로"
        );
        Add("ACTION_LEFT", "Left", "Gauche", "Links", "Izquierda", "Esquerda", "Влево", "向左", "左", "왼쪽");
        Add("ACTION_RIGHT", "Right", "Droite", "Rechts", "Derecha", "Direita", "Вправо", "向右", "右", "오른쪽");
        Add("CONTROL_NOT_SET", "Not set", "Aucune", "Leer", "Ninguno", "Nenhum", "Нет", "未设置", "未設定", "없음");
        Add(
            "CONTROL_SPACE",
            "Space",
            "Espace",
            "Leertaste",
            "Espacio",
            "Espaço",
            "Пробел",
            "空格",
            "スペース",
            "스페이스"
        );
        Add("CONTROL_CTRL", "Ctrl", "Ctrl", "Strg", "Ctrl", "Ctrl", "Ctrl", "Ctrl", "Ctrl", "Ctrl");
        Add(
            "CONTROL_LEFT",
            "Left {0}",
            "{0} gauche",
            "{0} links",
            "{0} izq.",
            "{0} esquerdo",
            "Левый {0}",
            "左 {0}",
            "左{0}",
            "왼쪽 {0}"
        );
        Add(
            "CONTROL_RIGHT",
            "Right {0}",
            "{0} droit",
            "{0} rechts",
            "{0} der.",
            "{0} direito",
            "Правый {0}",
            "右 {0}",
            "右{0}",
            "오른쪽 {0}"
        );
        Add(
            "CONTROL_MOUSE_LEFT",
            "Left click",
            "Clic gauche",
            "Linke Maustaste",
            "Clic izquierdo",
            "Clique esquerdo",
            "ЛКМ",
            "鼠标左键",
            "左クリック",
            "왼쪽 클릭"
        );
        Add(
            "CONTROL_MOUSE_RIGHT",
            "Right click",
            "Clic droit",
            "Rechte Maustaste",
            "Clic derecho",
            "Clique direito",
            "ПКМ",
            "鼠标右键",
            "右クリック",
            "오른쪽 클릭"
        );
        Add(
            "CONTROL_MOUSE_BUTTON",
            "Mouse {0}",
            "Souris {0}",
            "Maustaste {0}",
            "Ratón {0}",
            "Mouse {0}",
            "Мышь {0}",
            "鼠标键 {0}",
            "マウス{0}",
            "마우스 {0}"
        );
        Add(
            "CONTROL_WHEEL_UP",
            "Wheel ↑",
            "Molette ↑",
            "Mausrad ↑",
            "Rueda ↑",
            "Roda ↑",
            "Колесо ↑",
            "滚轮 ↑",
            "ホイール↑",
            "휠 ↑"
        );
        Add(
            "CONTROL_WHEEL_DOWN",
            "Wheel ↓",
            "Molette ↓",
            "Mausrad ↓",
            "Rueda ↓",
            "Roda ↓",
            "Колесо ↓",
            "滚轮 ↓",
            "ホイール↓",
            "휠 ↓"
        );
    }
}
