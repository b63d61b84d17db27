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
    private const float PitchWidth = 660;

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

        var page = body.Column(Space.Apart).Covering(new Insets(Space.Margin, 40, Space.Margin, 20));
        Header(page.Row(Space.Wide).Named("Header").Tall(76), presenter);
        page.Spring();
        Pitch(page.Row().Column(Space.Near).Named("Pitch").Wide(PitchWidth), presenter);
        page.Gap(72);
        var footer = page.Row(Space.Wide).Named("Footer").Tall(44);
        KeyNote(footer, "MENU_SELECT", Key.Return, GamepadButton.South);
        KeyNote(footer, "QUIT", Key.Escape, GamepadButton.East);
        footer.Spring();
        presenter._version = footer.Label(default, TextStyle.Small with { Color = UiColors.Faint });
    }

    private static void Header(SceneObject header, MainMenuPresenter presenter)
    {
        header.Logo(60);
        header.Spring();
        var card = header.Row(Space.Apart).Named("Player").Padded(new Insets(28, 0)).Tall(76);
        card.Add(new Image { Sprite = Plates.Glass });
        presenter._cash = Balance(card, Icons.Cash, UiColors.Good);
        presenter._gold = Balance(card, Icons.Gold, UiColors.Gold);
        card.Divider();
        var player = card.Row(12);
        player.Icon(Icons.Mask, 34);
        presenter._name = player.Words("");
        presenter._level = player.Chip(default, UiColors.Accent).Label;
    }

    private static void Pitch(SceneObject column, MainMenuPresenter presenter)
    {
        var caption = column.Row(12).Entering(1);
        caption.Icon(Icons.Pin, 24, UiColors.Gold);
        caption.Label("MENU_TARGET", TextStyle.Caption with { Size = 20, Color = UiColors.Gold });
        column.Words("Calder Reserve", TextStyle.Poster).Entering(2);
        column.Label("MENU_PITCH", TextStyle.Body with { Size = 25 }).Entering(3);
        column.Gap(Space.Near);

        var buttons = column.Row().Entering(4).Column(Space.Near).Wide(520);
        buttons
            .PrimaryButton("MENU_WALK", Icons.Eye)
            .Tall(88)
            .Default()
            .LeadingTo(WalkPresenter.NodeName)
            ._text!.Text.FontSize = 38;
        var others = buttons.Row();
        others.Button("SETTINGS", Icons.Settings).Grow(3).LeadingTo("Settings");
        presenter._quitButton = others.Button("QUIT", Icons.Power).Grow(2.2f);
    }

    private static LocaliseText Balance(SceneObject parent, Sprite icon, Color color)
    {
        var row = parent.Row(10).Named("Balance");
        row.Icon(icon, 32, color);
        return row.Label(default, TextStyle.Number with { Size = 26 });
    }

    private static void KeyNote(SceneObject parent, LocalisationKey label, Key key, GamepadButton button)
    {
        var row = parent.Row(10);
        row.KeyCap(key, button)._plate.Color = UiColors.Muted;
        row.Label(label, TextStyle.Small);
    }
}
