/*
 * Checks how TextBase finds texts, falls back and switches language, and how items, abilities and
 * signs follow it. Tests of the lookup itself use Open, which puts a small table in place of the
 * real ones; the others read the texts that come with the application. A missing text shows as its
 * key behind a dollar sign, which some tests use to find gaps.
 */
using Engine.Content;
using Engine.Device;
using Legacy.Arcade;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Texts;

namespace Legacy.Tests.Core;

public sealed class TextTests
{
    /// <summary>
    /// The rows hold one case each: curly quotes, an ellipsis and a written \n to be turned into
    /// plain characters, an empty Russian cell, a row that is too short, a row without texts, a
    /// repeated key and an empty key.
    /// </summary>
    private const string Table =
        "KEYID;English;Russian\nCultureCode;en-US;ru-RU\nboth;a “b”…\\nc;б\nempty;yes;\nshort;only\nnone;;\nnone;again;\n;x;y";

    [Fact]
    public void A_text_falls_back_on_english_and_a_missing_one_shows_its_key()
    {
        using var test = Open(Table);
        TextBase.CurrentLanguage.ShouldBe("English");
        TextBase.GetRaw("both").ShouldBe("a \"b\"...\nc");

        // Set by display name, but stored in the preferences below under the id Russian. An empty
        // or absent Russian cell gives the English text. For none the first row counts, so the
        // later "again" is ignored and the key is shown.
        TextBase.CurrentLanguageName = "Русский";
        (TextBase.GetRaw("both"), TextBase.GetRaw("empty"), TextBase.GetRaw("short")).ShouldBe(("б", "yes", "only"));
        (TextBase.GetRaw("none"), TextBase.GetRaw("nowhere"), TextBase.GetRaw(null)).ShouldBe(
            ("$none", "$nowhere", "$")
        );
        TextBase.CurrentCultureInfo.Name.ShouldBe("ru-RU");
        test.Application.Preferences.GetText("Language").ShouldBe("Russian");

        // The new table overrides what it fills in; its empty cell leaves the earlier fallback
        // "yes" in force.
        TextBase.SetCdnText("KEYID;Russian\nboth;сверху\nempty;");
        (TextBase.GetRaw("both"), TextBase.GetRaw("empty")).ShouldBe(("сверху", "yes"));

        // An unknown language is logged and the current one kept.
        TextBase.CurrentLanguage = "Klingon";
        TextBase.CurrentLanguage.ShouldBe("Russian");
        test.TakeErrors().ShouldBe(["Unsupported language Klingon"]);
    }

    [Theory]
    [InlineData("KEY;English\na;b", "header possibly wrong")]
    [InlineData("KEYID;German\na;b", "contain neither default language nor selected language English")]
    public void A_wrong_table_is_told_and_left_out(string table, string error)
    {
        using var test = Open(table);
        TextBase.GetRaw("a").ShouldBe("$a");
        test.TakeErrors()[^1].ShouldContain(error);
    }

    [Fact]
    public void Names_numbers_and_dates_follow_the_language()
    {
        using var test = new TestApplication();
        // A local function, so names and culture are looked up anew on each call, after the
        // language has changed.
        string Show() =>
            string.Format(
                TextBase.CurrentCultureInfo,
                "{0} {1} {2:N1} {3:d}",
                WeaponDefs.GetName(WeaponDefs.WeaponID.Larch),
                MaskDefs.GetName(MaskDefs.MaskID.Owl),
                1234.5,
                new DateTime(2026, 3, 9)
            );
        Show().ShouldBe("Larch Owl 1,234.5 3/9/2026");
        TextBase.CurrentLanguage = "Russian";
        Show().ShouldBe("Лиственница Сова 1\u00A0234,5 09.03.2026");
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Russian")]
    public void Whatever_can_be_owned_or_learned_is_described(string language)
    {
        using var test = new TestApplication();
        TextBase.CurrentLanguage = language;
        // Has to run before AllItems is read.
        ItemFactory.Initialize();
        var texts = ItemFactory
            .AllItems.Values.SelectMany(item => (string[])[item.LocalizedName, item.LocalizedDescription])
            .ToList();
        foreach (var ability in new AbilityManager().Abilities)
        {
            texts.AddRange([ability.LocalizedName, ability.LocalizedDescription]);
            texts.AddRange(ability.LocalizedData.Select(entry => $"{entry.Label} {entry.Value}"));
            for (var track = 0; track < ability.AbilityValueCount; track++)
            {
                texts.Add(new AbilityEffect(ability.GetValueType(track), ability.GetValue(track)).LocalizedDescription);
                texts.AddRange([ability.GetLocalizedValueName(track)!, ability.GetLocalizedValueDescription(track)!]);
            }
        }

        // A text without an entry comes back as $ and its key, so a single dollar sign betrays a
        // gap in the tables.
        texts.Where(text => text.Contains('$')).ShouldBeEmpty();
    }

    [Fact]
    public void Settings_are_written_as_they_are_read()
    {
        using var test = new TestApplication();
        var json = TextBase.Settings!.SerializeJson();
        json.ShouldStartWith("""{"TextBase":{"m_StandardTextFiles":["Texts/Common",""");
        // Writing again what was read must give the same text, so a setting lost on either side
        // would show.
        TextBaseSettings.DeserializeJson(json).SerializeJson().ShouldBe(json);
    }

    [Fact]
    public void Every_sign_follows_the_language()
    {
        // The language comes from the device's "ru", without any call to TextBase.
        using var test = new TestApplication(new() { Device = new DeviceInfo { SystemLanguage = "ru" } });
        var board = test.Application.Scenes.Active.Add(Corner.Of(PriceList.PriceBoard).Build());
        test.Step();
        Shown().ShouldStartWith("ЦЕНЫ|Клешня   Монет: 2\nТанцпол   Монет: 1.5");

        TextBase.CurrentLanguage = "English";
        // The test calls Localize after the change, and the signs are read only then.
        board.Localize();
        Shown().ShouldStartWith("PRICES|Claw machine   2 coins");
        test.Log.ShouldBeEmpty();

        string Shown() => string.Join('|', board.GetAllInChildren<Sign>().Select(sign => sign.Text));
    }

    /// <summary>
    /// Adds the settings and the table before the caller first asks TextBase for anything. The
    /// caller owns the returned application and must dispose it.
    /// </summary>
    private static TestApplication Open(string table)
    {
        var test = new TestApplication();
        Resources.Current.Add(
            "TextBaseSettings",
            new TextAsset(
                """
                { "TextBase": { "m_StandardTextFiles": ["Table"], "m_AvailableLanguages": [
                  { "m_LanguageId": "English", "m_LanguageName": "English" },
                  { "m_LanguageId": "Russian", "m_LanguageName": "Русский" } ] } }
                """
            )
        );
        Resources.Current.Add("Table", new TextAsset(table));
        return test;
    }
}
