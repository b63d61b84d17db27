using Content.Ui;
using Engine.Mathematics;
using Engine.Ui;

namespace Gallery.Ui;

internal static class LanguageEntries
{
    /// <summary>Written differently in China, Japan and Korea.</summary>
    private const string SharedCharacters = "直 骨 海 角 言 刃";

    private static readonly (string Code, string Name, string Title, string Sentence)[] Samples =
    [
        (
            "en",
            "English",
            "Open the vault",
            "The drill needs two minutes. Keep the guards away from it, and don't trip the alarm."
        ),
        (
            "fr",
            "Français",
            "Ouvrir la chambre forte",
            "La perceuse a besoin de deux minutes. « Éloignez » les gardes, sans déclencher l’alarme\u00A0!"
        ),
        (
            "de",
            "Deutsch",
            "Großen Tresor öffnen",
            "Der Bohrer braucht zwei Minuten. Haltet die Wachleute fern, und löst bloß keinen Alarm aus."
        ),
        (
            "es",
            "Español",
            "¡Abre la cámara!",
            "El taladro necesita dos minutos. ¿Podéis alejar a los guardias sin que suene la señal?"
        ),
        (
            "pt",
            "Português",
            "Ação no cofre",
            "A broca precisa de dois minutos. Mantenham os seguranças à distância e não soem o alarme."
        ),
        (
            "ru",
            "Русский",
            "Вскрыть хранилище",
            "Дрели нужно две минуты. Не подпускайте к ней охрану — и всё пройдёт без тревоги."
        ),
        ("zh", "简体中文", "打开金库", "钻机需要两分钟。别让警卫靠近它，也不要触发警报；直升机（已在路上）不会等人。"),
        (
            "ja",
            "日本語",
            "金庫を開けろ",
            "ドリルには二分かかる。警備員を近づけるな。「アラーム」を鳴らしたら、ヘリは待ってくれない。"
        ),
        (
            "ko",
            "한국어",
            "금고 열기",
            "드릴은 2분이 걸립니다. 경비원이 가까이 오지 못하게 하고, 경보를 울리지 마십시오."
        ),
    ];

    /// <summary>As it stands in a crew's chat.</summary>
    [GalleryEntry]
    public static void CanvasFriendsWords(Stage stage)
    {
        string[] words =
        [
            "Nice one 👍🏽 😂😂 🔥 🎉",
            "❤️ 💔 😭 🥰 🤔 💰💎 🚓 👮‍♂️ 🏃 ☕ ⚽",
            "bob: שלום, אחי 50!",
            "יש לנו 50 דקות, bob (מהר)",
            "مرحبا يا صديقي، لدينا ٥ دقائق",
            "เจอกันที่รถตู้ในอีกสองนาที",
            "दो मिनट में वैन पर मिलते हैं",
            "Ça va 🙂? Да 👌 好的👍",
        ];
        var screen = Sketch.Screen(stage.Application);
        foreach (var half in words.Chunk(4))
        {
            screen.Panel("Chat").Label(string.Join('\n', half), 34).LineHeight = 1.5f;
        }
    }

    [GalleryEntry]
    public static void CanvasLanguages(Stage stage)
    {
        var screen = Sketch.Screen(stage.Application);
        foreach (var (code, name, title, sentence) in Samples)
        {
            var panel = screen.Panel(name);
            panel.Label(title, 44, Color.White, Fonts.Title.Value).IsUpperCase = true;
            panel.Label(sentence).LineHeight = 1.5f;
            panel.Label(code is "zh" or "ja" or "ko" ? SharedCharacters : "", 44, Sketch.Gold);
            panel.GetAllInChildren<Text>().ForEach(text => text.Language = code);
        }
    }
}
