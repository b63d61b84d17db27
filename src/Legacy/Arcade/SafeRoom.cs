/*
 * Runs a side room of the menu in which the visitor opens one of three safes. Install registers
 * the scene built in code and the list of prizes, and Open loads that scene on top of the menu by
 * the same name. Once the scene runs, Start connects the buttons: a safe leads to Unlock, the back
 * button to Leave. BackToMenu.m_IsOpened is shared with the menu: Open sets it and OnDestroy
 * clears it.
 */
using Engine;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Scenes;
using Legacy.Texts;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>A room beside the menu with three safes. The visitor opens one, and sees what was in the others.</summary>
public sealed class SafeRoom : Component
{
    private const string SceneName = "Safes";

    private static readonly Shape Steel = new()
    {
        Corners = 14,
        Fill = Brush.Vertical(Color.Hex(0x66708A), Color.Hex(0x2A3042)),
        BorderWidth = 5,
        Border = Color.Hex(0x9AA6C4),
        Shadow = new Shadow(Color.Black.WithAlpha(0.6f), 24),
    };

    private static readonly Shape Dial = new()
    {
        Corners = 60,
        Fill = Brush.Vertical(Color.Hex(0x1A1E2C), Color.Hex(0x3A4258)),
        BorderWidth = 8,
        Border = Color.Hex(0xD8B050),
    };

    private static readonly Shape Spoke = new() { Corners = 7, Fill = Color.Hex(0xD8B050) };

    [Serialized]
    internal Button[] _safes = [];

    [Serialized]
    internal Button _back = null!;

    /// <summary>Puts the room and its prizes where they are looked for.</summary>
    public static void Install()
    {
        Resources.Current.Add(OlderScenes.Folder + SceneName, Build());
        // Each prize is stored as a text key made from a figure's key, which Unlock later turns
        // into words.
        Resources.Current.Add(
            $"{SafePrizes.SingletonBasePath}/{nameof(SafePrizes)}",
            new SafePrizes { m_Names = [.. PrizeFigures.All.Keys.Select(figure => $"Prize_{figure}")] }
        );
    }

    /// <summary>Takes the visitor from the menu there; <see cref="BackToMenu"/> is the way back.</summary>
    public static void Open()
    {
        // A second click while the room is open or still loading ends here, so the scene is not
        // added twice.
        if (BackToMenu.m_IsOpened)
        {
            return;
        }

        BackToMenu.m_IsOpened = true;
        Application.Current.Views.Hide("MainMenu");
        Application.Current.Views.Hide("MainMenuBar");
        OlderScenes.Load(SceneName, SceneLoadMode.Additive);
    }

    protected override void Start()
    {
        foreach (var safe in _safes)
        {
            safe.Clicks.Subscribe(_ => Unlock(safe)).AddTo(this);
        }

        _back.Clicks.Subscribe(_ => Leave()).AddTo(this);
    }

    protected override void Update()
    {
        if (Application.Ui.Focus.WasBackPressed)
        {
            Leave();
        }
    }

    /// <summary>
    /// Clears the flag however the room goes away; otherwise Open would refuse from then on.
    /// </summary>
    protected override void OnDestroy() => BackToMenu.m_IsOpened = false;

    /// <summary>
    /// The routine runs on the pop-up and not on this component, so it is not tied to the room it
    /// leaves. Without a pop-up nothing happens.
    /// </summary>
    private static void Leave() => PopUp.Instance?.StartRoutine(BackToMenu.GoBackToMainMenu());

    private static SceneObject Build()
    {
        var root = Canvas.Create(SceneName, sortingOrder: 10).SceneObject;
        ArcadeMenu.AddText(
            ArcadeMenu.AddBox(root, "Title", Anchor.Top, new(900, 80), new(0, -120), ArcadeMenu.Panel),
            "Arcade_Safes",
            40,
            ColorDefs.SafeGold
        );
        var room = new SafeRoom { _back = ArcadeMenu.AddButton(root, "Arcade_SafeBack", Anchor.Bottom, new(0, 150)) };
        // The centres lie at x = -400, 0 and 400, which leaves 60 between safes 340 wide.
        for (var i = -1; i <= 1; i++)
        {
            var safe = ArcadeMenu.AddBox(root, "Safe", Anchor.Center, new(340, 380), new(i * 400, 20), Steel);
            var wheel = ArcadeMenu.AddBox(safe, "Wheel", Anchor.Center, new(120, 120), new(0, 40), null);
            // Each bar crosses the whole wheel, so turns of 0, 60 and 120 degrees make six arms,
            // and 180 would repeat the first. The bars are 190 long and stick out 35 on both sides
            // of the dial.
            for (var turn = 0; turn < 180; turn += 60)
            {
                var spoke = ArcadeMenu.AddBox(wheel, "Spoke", Anchor.Center, new(190, 14), default, Spoke);
                spoke.Transform.LocalRotation = Quaternion.Euler(0, 0, turn);
            }

            ArcadeMenu.AddBox(wheel, "Dial", Anchor.Center, new(120, 120), default, Dial);
            ArcadeMenu.AddText(safe, "Arcade_SafeShut", 30, insets: new Insets(20, 280, 20, 20));
            room._safes = [.. room._safes, safe.Add(new Button())];
        }

        room._safes[0].SceneObject.Add<SetDefaultObject>();
        root.Add(room);
        return root;
    }

    /// <summary>
    /// Settles the prizes only now, by shuffling the names and dealing them out in the order of the
    /// safes, so the choice of safe does not influence the draw. All safes that get a prize are
    /// locked, which leaves the visitor one try.
    /// </summary>
    private void Unlock(Button chosen)
    {
        var prizes = (SafePrizes.Instance?.m_Names ?? []).OrderBy(_ => Application.Random.Value());
        // Zip stops at the shorter side: with no prizes at all, the safes stay shut and can still
        // be clicked.
        foreach (var (safe, prize) in _safes.Zip(prizes))
        {
            safe.Interactable = false;
            safe.SceneObject.Find("Wheel")!.IsActive = false;
            // The safe's single text, which said that it was shut, is reused for the prize, so the
            // wheel has to make room first.
            var words = safe.SceneObject.GetInChildren<Text>()!;
            words.RectTransform.Fill(20);
            (words.Value, words.FaceColor, words.Wraps) = (
                TextBase.GetRaw(prize) ?? "",
                safe == chosen ? ColorDefs.SafeGold : Color.White.WithAlpha(0.45f),
                true
            );
        }
    }
}
