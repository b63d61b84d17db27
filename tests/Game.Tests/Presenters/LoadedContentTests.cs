/*
 * Bakes two icons, a font and the language files into a temporary folder, lets the content store
 * of a running game read them, and checks what presenters and LocalisationFacade make of them. The
 * constructor sets all this up, and the order matters: the packages are baked first, then the
 * bench is built, and only then can the store be pointed at the folder and initialised. Loading
 * takes frames, so the tests let the game run until a result or a log line appears.
 * Store.ReferenceCount shows whether a package is still held.
 */
using Content.Baking;
using Content.Texts;
using Content.Ui;
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.Presenters;

/// <summary>Icons, languages and fonts that come from real packages.</summary>
public sealed class LoadedContentTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Workbench _bench;
    private readonly Entry<Font> _japanese = new(() => new(), "Japanese") { Package = "Japanese" };
    /// <summary>
    /// Gold carries a sprite. Blank can be found and loaded as well but has none, which is a
    /// different failure from a name that is not in the lookup.
    /// </summary>
    private readonly Entry<IconAsset>[] _icons =
    [
        new(() => new() { _icon = Icons.Gold.Clone() }, "Gold") { Package = "Icons" },
        new(() => new(), "Blank") { Package = "Icons" },
    ];

    public LoadedContentTests()
    {
        Baker.Bake([.. _icons, _japanese, LanguageFiles.Keys, .. LanguageFiles.Values.Values], _folder.Path);
        // Icons are numbered from 1 in the order of the array, so Gold gets 1 and Blank gets 2.
        var lookup = new AssetLookup
        {
            _entries =
            [
                .. _icons.Select(
                    (icon, i) =>
                        new AssetLookup.Entry(
                            icon.Name,
                            typeof(IconAsset).FullName!,
                            new((ushort)(i + 1)),
                            icon.Reference
                        )
                ),
            ],
        };
        lookup.Initialize();
        _bench = new(builder =>
        {
            builder.RegisterInstance(lookup);
            builder.RegisterLoadingFacade();
        });
        Store.Local = new FolderSource(_folder.Path);
        _bench.Game.Await(Store.InitialiseAsync());
    }

    private ContentStore Store => _bench.Game.Application.Content;

    /// <summary>
    /// The game goes before the folder from which its store reads.
    /// </summary>
    public void Dispose()
    {
        _bench.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void An_icon_is_held_while_it_is_bound_and_a_missing_one_is_logged_by_name()
    {
        var root = Workbench.Rect("Icon").Add<Image>().SceneObject;
        root.Add<IconAssetPresenter>();
        root.Add<IconAssetAsyncPresenter>();
        var icon = _bench.Show(root.Add<IconAssetLoadingPresenter>());
        // Show puts a copy on the screen, so the image has to come from the copy and not from
        // root.
        var image = icon.SceneObject.Require<Image>();

        icon.Bind<ShortId>("Gold");
        WaitUntil(() => image.Sprite is not null);

        // No frame passes between this bind and the check, so the old icon must be hidden and its
        // package released at once.
        icon.Bind<ShortId>("Nonesuch");
        (image.Enabled, Store.ReferenceCount("Icons")).ShouldBe((false, 0));
        _bench.Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("no IconAsset for 'Nonesuch'");

        // No sprite will come of this one, so the wait is for the failure in the log. The earlier
        // error has already been taken, which leaves a single one.
        icon.Bind<ShortId>("Blank");
        WaitUntil(() => _bench.Game.Log.Any(line => line.IsFailure));
        _bench.Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Null sprite found encountered on model: Blank");
    }

    [Fact]
    public void The_language_that_was_asked_for_last_wins_with_its_fonts()
    {
        var original = new Font { Name = "Body" };
        var config = new LocalisationFontConfig();
        // Only "ja" replaces the Body font; French has no entry and must fall back to the
        // original.
        config.FontOverrides["ja"] = [new(original, _japanese.Reference)];
        using var facade = new LocalisationFacade(SafeLog.GetSafeLogger(), config);
        _bench.Scope.Inject(facade);
        var text = new SceneObject("Label", new RectTransform()).Add(new Text { Font = original });
        facade.Localise(text, "YES");

        _bench.Game.Await(facade.LoadLanguage("ja"));
        (text.Value, text.Font!.Name).ShouldBe(("はい", "Japanese"));

        // A language that fails to load must leave the text as it was, and the font it uses alive.
        Should.Throw<Exception>(() => _bench.Game.Await(facade.LoadLanguage("xx")));
        (text.Value, text.Font!.Name, text.Font.IsDestroyed).ShouldBe(("はい", "Japanese", false));

        // Both loads are under way together. French was asked for last, so it wins, and the
        // Japanese font must be given back: its count ends at 0.
        _bench.Game.Await(Task.WhenAll(facade.LoadLanguage("ja"), facade.LoadLanguage("fr")));
        (text.Value, text.Font, Store.ReferenceCount("Japanese")).ShouldBe(("Oui", original, 0));
    }

    private void WaitUntil(Func<bool> condition) => _bench.Game.Await(Frame.Until(condition));
}
