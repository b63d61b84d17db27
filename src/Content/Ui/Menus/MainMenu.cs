using Content.Baking;
using Content.Characters;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

[Package("MainMenus")]
internal static class MainMenu
{
    private const float PitchWidth = 760;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MainMenu", MenuBackgrounds.Shaded, Build);

    private static void Build(UiView view)
    {
        var (root, body) = (view.SceneObject, view.Body!.SceneObject);
        var presenter = root.Add(new MainMenuPresenter { _quit = root.Add<AndroidBackButtonQuit>() });
        root.Add(
            new MainMenuPopupPresenter
            {
                _mainMenuView = view,
                _popupPresenters = [new() { Result = root.Add<AppReviewPresenter>() }],
            }
        );

        root.Plate("Pool", Plates.Halo, UiColors.Night.WithAlpha(0.7f))
            .Pinned(Anchor.BottomLeft, 1700, 1150, -480, -110)
            .SceneObject.SiblingIndex = 0;
        var page = body.Column(Space.Apart).Covering(new Insets(Space.Margin, 40, Space.Margin, 20));
        page.Spring();
        Pitch(page.Row().Column(Space.Near).Named("Pitch").Wide(PitchWidth), presenter);
        page.Gap(40);
        var footer = page.Row(Space.Wide).Named("Footer").Tall(44);
        var select = footer.Row(10);
        select.KeyCap(Key.Return, GamepadButton.South)._plate.Color = UiColors.Muted;
        select.Label("MENU_SELECT", TextStyle.Small);

        // The screen itself answers the key; the hint is for the pointer.
        var quit = footer.Hint("QUIT", Key.Escape, GamepadButton.East);
        quit.SceneObject.Require<Shortcut>().Enabled = false;
        presenter._quitButtons = [.. presenter._quitButtons, quit];
        footer.Spring();
        presenter._version = footer.Label(default, TextStyle.Small with { Color = UiColors.Faint });
    }

    private static void Pitch(SceneObject column, MainMenuPresenter presenter)
    {
        var caption = column.Row(12).Entering(1);
        caption.Icon(Icons.Pin, 24, UiColors.Gold);
        caption.Label("MENU_TARGET", TextStyle.Caption with { Size = 20, Color = UiColors.Gold });
        column.Words("Lantern Loans", TextStyle.Poster).Entering(2);
        column
            .Label("MENU_PITCH", TextStyle.Body with { Size = 25, Color = UiColors.Text.WithAlpha(0.86f) })
            .Entering(3);
        column.Gap(Space.Near);

        var buttons = column.Row().Entering(4).Column(Space.Near).Wide(520);
        var play = presenter._playButton = buttons.PrimaryButton("MENU_PLAY", Icons.Play).Tall(88).Default();
        play._text!.Text.FontSize = 38;
        play.SceneObject.Find("Icon")!.Sized(36, 36);
        var others = buttons.Row();
        others.Button("SETTINGS", Icons.Settings).Grow(3).LeadingTo("Settings");
        presenter._quitButtons = [others.Button("QUIT", Icons.Power).Grow(2.2f)];
    }
}
