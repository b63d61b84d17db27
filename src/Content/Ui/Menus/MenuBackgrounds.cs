using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What lies between the scene and a screen.</summary>
[Package("MainMenus")]
internal static class MenuBackgrounds
{
    /// <summary>Leaves the scene sharp, and darkens its left side and its edges for what is written there.</summary>
    public static Entry<RectTransform> Shaded { get; } =
        new(() =>
        {
            var root = Sheet("Shaded");
            root.Plate("Left", Plates.FadeRight, UiColors.Night.WithAlpha(0.9f))
                .Spanning(Anchor.BottomLeft, new Vector2(0.55f, 1));
            root.Plate("Top", Plates.FadeDown, UiColors.Night.WithAlpha(0.75f))
                .Spanning(new Vector2(0, 0.82f), Anchor.TopRight);
            root.Plate("Bottom", Plates.FadeUp, UiColors.Night.WithAlpha(0.8f))
                .Spanning(Anchor.BottomLeft, new Vector2(1, 0.16f), -4);
            return root.RectTransform;
        });

    /// <summary>Leaves the scene as it is but for what is written along its upper and lower edge.</summary>
    public static Entry<RectTransform> Stage { get; } =
        new(() =>
        {
            var root = Sheet("Stage");
            root.Plate("Top", Plates.FadeDown, UiColors.Night.WithAlpha(0.86f))
                .Spanning(new Vector2(0, 0.84f), Anchor.TopRight);
            root.Plate("Bottom", Plates.FadeUp, UiColors.Night.WithAlpha(0.9f))
                .Spanning(Anchor.BottomLeft, new Vector2(1, 0.3f), -4);
            return root.RectTransform;
        });

    /// <summary>For screens full of panels.</summary>
    public static Entry<RectTransform> Blurred { get; } =
        new(() =>
        {
            var root = Sheet("Blurred");
            root.Veil();
            return root.RectTransform;
        });

    /// <summary>Blurred, with a pool of light in the middle for a preview to stand in.</summary>
    public static Entry<RectTransform> Showroom { get; } =
        new(() =>
        {
            var root = Sheet("Showroom");
            root.Veil();
            root.Plate("Light", Plates.Halo, UiColors.Info.WithAlpha(0.2f)).Pinned(Anchor.Center, 1500, 1000);
            return root.RectTransform;
        });

    /// <summary>Where the safes are kept: the gallery's Vault, softened so that what stands before it stands out.</summary>
    public static Entry<RectTransform> Strongroom { get; } =
        new(() =>
        {
            var root = Sheet("Strongroom");
            var picture = root.Plate("Room", StoredPictures.Read("src/Content/Ui/Menus/Safes/Strongroom.jpg"));
            picture.SceneObject.Add(new AspectRatioFitter { Mode = AspectMode.CoverParent, AspectRatio = 16 / 9f });
            root.Plate("Dusk", null, UiColors.Night.WithAlpha(0.5f)).Covering();
            root.Plate("Top", Plates.FadeDown, UiColors.Night.WithAlpha(0.8f))
                .Spanning(new Vector2(0, 0.8f), Anchor.TopRight);
            root.Plate("Bottom", Plates.FadeUp, UiColors.Night.WithAlpha(0.9f))
                .Spanning(Anchor.BottomLeft, new Vector2(1, 0.3f), -4);
            return root.RectTransform;
        });

    private static SceneObject Sheet(string name)
    {
        var root = Containers.Loose(name);
        root.Add<SmartInjectionRoot>();
        root.Add<CanvasGroup>();
        return root;
    }
}
