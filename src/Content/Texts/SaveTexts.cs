namespace Content.Texts;

/// <summary>Save data that could not be read, and names that were refused.</summary>
internal sealed class SaveTexts : TextTable
{
    public SaveTexts()
    {
        Add(
            "SAVE_DAMAGED_TITLE",
            "Save data reset",
            "Sauvegarde réinitialisée",
            "Speicherdaten zurückgesetzt",
            "Datos restablecidos",
            "Dados redefinidos",
            "Данные сброшены",
            "存档已重置",
            "セーブデータを初期化しました",
            "저장 데이터 초기화됨"
        );
        Add(
            "SAVE_DAMAGED_DESCRIPTION",
            "Part of your save data could not be read and has been reset:\n\n{0}\n\nYour items and money are safe, and a copy of the damaged data has been kept.",
            "Une partie de votre sauvegarde était illisible et a été réinitialisée :\n\n{0}\n\nVos objets et votre argent sont intacts, et une copie des données endommagées a été conservée.",
            "Ein Teil deiner Speicherdaten war nicht lesbar und wurde zurückgesetzt:\n\n{0}\n\nDeine Gegenstände und dein Geld sind sicher. Eine Kopie der beschädigten Daten wurde aufbewahrt.",
            "No se pudo leer parte de tus datos guardados y se han restablecido:\n\n{0}\n\nTus objetos y tu dinero están a salvo, y se ha guardado una copia de los datos dañados.",
            "Não foi possível ler parte dos seus dados salvos, e ela foi redefinida:\n\n{0}\n\nSeus itens e seu dinheiro estão seguros, e uma cópia dos dados danificados foi guardada.",
            "Часть сохранения не удалось прочитать, и она была сброшена:\n\n{0}\n\nВаши предметы и деньги в порядке, а копия повреждённых данных сохранена.",
            "部分存档无法读取，已恢复为默认值：\n\n{0}\n\n你的物品和金钱不受影响，损坏的数据已另行备份。",
            "セーブデータの一部を読み込めなかったため、初期化しました。\n\n{0}\n\nアイテムと所持金に影響はありません。破損したデータのコピーは保管されています。",
            "일부 저장 데이터를 읽을 수 없어 초기화했습니다.\n\n{0}\n\n아이템과 돈은 안전하며, 손상된 데이터의 사본은 보관되어 있습니다."
        );
        Add(
            "SAVE_ProfileData",
            "Profile",
            "Profil",
            "Profil",
            "Perfil",
            "Perfil",
            "Профиль",
            "个人资料",
            "プロフィール",
            "프로필"
        );
        Add(
            "SAVE_LoadoutPresetsModel",
            "Loadouts",
            "Équipements",
            "Ausrüstungen",
            "Equipamientos",
            "Equipamentos",
            "Наборы снаряжения",
            "装备配置",
            "装備セット",
            "장비 구성"
        );
        Add(
            "SAVE_SettingsModel",
            "Settings",
            "Paramètres",
            "Einstellungen",
            "Ajustes",
            "Configurações",
            "Настройки",
            "设置",
            "設定",
            "설정"
        );
        Add(
            "SAVE_ViewedItemsState",
            "Items marked as seen",
            "Objets déjà vus",
            "Gesehen-Markierungen",
            "Objetos marcados como vistos",
            "Itens marcados como vistos",
            "Отметки о просмотре",
            "已查看标记",
            "既読マーク",
            "확인한 항목 표시"
        );
        Add(
            "SAVE_TutorialMilestoneState",
            "Tutorial progress",
            "Progression du tutoriel",
            "Tutorial-Fortschritt",
            "Progreso del tutorial",
            "Progresso do tutorial",
            "Прогресс обучения",
            "教程进度",
            "チュートリアルの進行状況",
            "튜토리얼 진행 상황"
        );
        Add(
            "SAVE_ControllerMapModel",
            "Gamepad layout",
            "Configuration de la manette",
            "Controller-Belegung",
            "Controles del mando",
            "Mapeamento do controle",
            "Раскладка геймпада",
            "手柄键位",
            "ゲームパッドの割り当て",
            "게임패드 배치"
        );
        Add("ERROR", "Error", "Erreur", "Fehler", "Error", "Erro", "Ошибка", "错误", "エラー", "오류");
        Add(
            "NAME_NOT_AVAILABLE",
            "Somebody already goes by that name. Pick another.",
            "Ce nom est déjà pris. Choisissez-en un autre.",
            "Dieser Name ist schon vergeben. Wähle einen anderen.",
            "Ese nombre ya está en uso. Elige otro.",
            "Esse nome já está em uso. Escolha outro.",
            "Это имя уже занято. Выберите другое.",
            "该名称已被使用，请换一个。",
            "その名前はすでに使われています。別の名前を選んでください。",
            "이미 사용 중인 이름입니다. 다른 이름을 선택하세요."
        );
        Add(
            "PROFANE_DISPLAY_NAME",
            "That name contains a word that isn’t allowed. Pick another.",
            "Ce nom contient un mot interdit. Choisissez-en un autre.",
            "Dieser Name enthält ein unzulässiges Wort. Wähle einen anderen.",
            "Ese nombre contiene una palabra no permitida. Elige otro.",
            "Esse nome contém uma palavra não permitida. Escolha outro.",
            "В имени есть недопустимое слово. Выберите другое.",
            "该名称含有不当词语，请换一个。",
            "使用できない言葉が含まれています。別の名前を選んでください。",
            "사용할 수 없는 단어가 포함되어 있습니다. 다른 이름을 선택하세요."
        );
        Add(
            "FAILED_TO_CHANGE_NAME",
            "Your name could not be changed. Please try again.",
            "Impossible de changer votre nom. Veuillez réessayer.",
            "Dein Name konnte nicht geändert werden. Bitte versuche es noch einmal.",
            "No se pudo cambiar tu nombre. Inténtalo de nuevo.",
            "Não foi possível alterar seu nome. Tente novamente.",
            "Не удалось изменить имя. Попробуйте ещё раз.",
            "无法更改名称，请重试。",
            "名前を変更できませんでした。もう一度お試しください。",
            "이름을 변경하지 못했습니다. 다시 시도해 주세요."
        );
    }
}
