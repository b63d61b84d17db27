/*
 * Builds one canvas with three screens, all inactive at first: the splash, the loading screen and
 * the sign-in card. Poster draws the backdrop that the first two share. Progress adds the bar, the
 * status line and the presenter that drives them, and serves both the loading screen and the card.
 * The manager on the canvas root is given the splash directly, while the other two are told apart
 * by the LoadingType of their presenters.
 */
using Content.Baking;
using Content.Ui;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.App;

[Package("Boot")]
internal static class LoadingScreens
{
    /// <summary>Above menus and the HUD, below the global popups.</summary>
    private const int SortingOrder = 500;

    /// <summary>A picture of the gallery's LoadingKeyArt.</summary>
    public static Entry<PictureSprite> KeyArt { get; } =
        new(() => StoredPictures.Read("src/Content/App/Loading/KeyArt.jpg"));

    public static Entry<LoadingPresenterManager> Screens { get; } =
        new(() =>
        {
            var root = Canvas.Create("LoadingScreens", SortingOrder).SceneObject;
            var splash = Poster(root, "Splash");
            FullScreen(root);
            SigningIn(root);
            return root.Add(new LoadingPresenterManager { _splashScreen = splash });
        });

    /// <summary>The splash and the loading screen share it, so that one turns into the other without a cut.</summary>
    private static SceneObject Poster(SceneObject root, string name)
    {
        var screen = root.AddRect(name).Inactive();
        var picture = screen.Plate("KeyArt", KeyArt.Value);
        // Lets the picture catch the pointer, so that nothing beneath the screen can be clicked.
        picture.RaycastTarget = true;
        screen.Add<Modal>();
        // Covers the parent and lets the excess stick out: a parent of 1600 by 1200 gets a picture
        // about 2133 wide. The f matters, since 16 / 9 in whole numbers is 1.
        picture.SceneObject.Add(new AspectRatioFitter { Mode = AspectMode.CoverParent, AspectRatio = 16 / 9f });
        screen.Plate("Vignette", new Shape { Fill = Brush.Radial(Night(0), Night(0.6f), 0.75f) });
        // Darkens the lower 56 hundredths of the screen, where the logo, tip and progress stand.
        screen
            .Plate("Shade", new Shape { Fill = Brush.Vertical(Night(0), Night(0.97f)) })
            .Spanning(Vector2.Zero, new(1, 0.56f));
        screen.Logo(104).Pinned(Anchor.BottomLeft, x: Space.Margin, y: 208);
        return screen;
    }

    private static void FullScreen(SceneObject root)
    {
        var screen = Poster(root, "Loading");
        var column = screen.Column(Space.Near).Aligned(Anchor.Bottom).Covering(new Insets(Space.Margin, 60));
        var tip = column.Row().Named("Tip").Tall(60);
        // Starts empty, as the presenter added below fills it in.
        var text = tip.Words("", TextStyle.Lead with { Font = Fonts.Medium, Color = UiColors.Muted }).Grow();
        text.HasMarkup = true;
        tip.Add(new LoadingTipPresenter { _loadingTip = text });
        // Progress runs before the button is made and returns its presenter, so the button can be
        // attached to it. Only this screen gets a way out; the sign-in card sets none.
        Progress(screen, column, LoadingType.Global)._wayOut = screen
            .Button("CANCEL", Icons.Close)
            .Pinned(Anchor.TopRight, 280, 60, -Space.Margin, -Space.Margin);

        var notice = screen
            .Row(Space.Apart)
            .Named("Retrying")
            .Padded(Space.Apart)
            .Pinned(Anchor.TopLeft, 760, 0, Space.Margin, -Space.Margin);
        notice.Add(new Image { Sprite = Plates.Rounded, Color = Night(0.92f) });
        notice.Spinner();
        notice.Label("DOWNLOAD_RETRYING").Grow();
        // The component sits on the screen and not on the notice, which starts hidden and would
        // take its own component with it.
        screen.Add(new DownloadRetryNotice { _notice = notice.Inactive() });
    }

    /// <summary>
    /// A card in a corner: a sign-in happens over the loading screen, and over the menus to link an account. It has no bar,
    /// since that of the loading screen is in sight or the wait is short.
    /// </summary>
    private static void SigningIn(SceneObject root)
    {
        var screen = root.AddRect("SigningIn").Inactive();
        // Invisible, but it catches the pointer, so that menus under the card cannot be used
        // meanwhile.
        screen.Plate("Blocker", new Shape { Fill = Color.Clear }).RaycastTarget = true;
        screen.Add<Modal>();
        var card = screen
            .Row(Space.Apart)
            .Padded(Space.Apart)
            .Pinned(Anchor.TopLeft, 520, 0, Space.Margin, -Space.Margin);
        card.Add(new Image { Sprite = Plates.Rounded, Color = Night(0.92f) });
        card.Spinner();
        var words = card.Column(Space.Tight).Grow();
        var progress = Progress(screen, words, LoadingType.Authentication);
        // The presenter still gets every part it expects; the bar and percentage are merely
        // hidden. The bar is found by the name that Progress gives it, so the two strings must
        // match.
        words.Find("Bar")!.IsActive = progress._percentage.SceneObject.IsActive = false;
    }

    /// <summary>
    /// Adds the parts to the column but the presenter and its CanvasGroup to the screen, so the
    /// group's alpha covers the backdrop too and not just the bar.
    /// </summary>
    private static LoadingPresenter Progress(SceneObject screen, SceneObject column, LoadingType type)
    {
        var fill = column
            .Plate("Bar", Plates.Pill, UiColors.Line)
            .Tall(6)
            .SceneObject.Plate("Fill", Plates.Pill, UiColors.Accent);
        // Progress shows as a cut through the full-width pill, which therefore need not be
        // resized.
        fill.FillMethod = FillMethod.Horizontal;
        var row = column.Row(Space.Apart).Named("Status");
        // The description grows and so pushes bytes and percentage to the right; tabular digits
        // keep the byte count from jittering as it changes.
        return screen.Add(
            new LoadingPresenter
            {
                _loadingType = type,
                _canvasGroup = screen.Add<CanvasGroup>(),
                _progressFillImage = fill,
                _description = row.Words("", TextStyle.Small).Grow(),
                _bytesRemaining = row.Words("", TextStyle.Small with { IsTabular = true }),
                _percentage = row.Words("0%", TextStyle.Number),
            }
        );
    }

    /// <summary>
    /// All dark areas use one colour and differ in opacity only; 0 gives the clear end of a
    /// gradient.
    /// </summary>
    private static Color Night(float alpha) => UiColors.Night.WithAlpha(alpha);
}
