/*
 * Turns a CSV table of machines and coins into two signs in the current language. OnLocalize does
 * all the work, once from Start and again whenever the language changes while the component is
 * enabled.
 */
using Engine.Content;
using Engine.Scenes;
using Legacy.Data;
using Legacy.Texts;

namespace Legacy.Arcade;

/// <summary>What each machine costs, from a table, in the player's language.</summary>
public sealed class PriceList : Component, ILocalized
{
    [Serialized]
    internal Sign _caption = null!;

    [Serialized]
    internal Sign _prices = null!;

    [Corner(x: 7.2f, z: 6, yaw: 90)]
    public static void PriceBoard(SceneObject corner)
    {
        corner.AddBox("PriceBoard", new(0, 1.9f, 0.1f), new(2.2f, 1.3f, 0.08f), 0x14121E);
        corner.Add(
            new PriceList
            {
                _caption = corner.AddSign("", new(0, 2.35f, 0.05f), 0.13f, 0xFFD24A),
                _prices = corner.AddSign("", new(0, 1.75f, 0.05f), 0.08f, 0xE8F0FF),
            }
        );
    }

    public void OnLocalize()
    {
        // A missing table counts as an empty one.
        var table = Resources.Current.LoadText("Arcade/Prices") ?? "";
        // The number is formatted in the player's culture, so a price of 0.5 can read 0,5.
        var lines = CsvSerializer
            .DeserializeData<Price>(table, null, 0, CsvParser.DelimiterType.Auto)
            .Select(price =>
                $"{TextBase.GetRaw(price.Machine)}   "
                + string.Format(TextBase.CurrentCultureInfo, TextBase.GetRaw("Arcade_Coins"), price.Coins)
            );
        (_caption.Text, _prices.Text) = (TextBase.GetRaw("Arcade_Prices"), string.Join('\n', lines));
    }

    /// <summary>
    /// Paired with OnDisable, as the static event would otherwise keep calling a component that is
    /// gone.
    /// </summary>
    protected override void OnEnable() => TextBase.LanguageChanged += OnLocalize;

    protected override void OnDisable() => TextBase.LanguageChanged -= OnLocalize;

    protected override void Start() => OnLocalize();

    private sealed class Price
    {
        /// <summary>
        /// A text key, not the name shown; OnLocalize looks up the words.
        /// </summary>
        public string Machine = "";
        public float Coins;
    }
}
