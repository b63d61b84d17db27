using Content.Characters;
using Content.Firearms;
using Content.Levels;
using Content.Looks;
using Content.Materials;
using Content.Ui;
using Engine.Animation;
using Engine.Input;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace Gallery.Kit;

internal static class MenuEntries
{
    /// <summary>Drag a thing to turn it; the right stick turns all three.</summary>
    [GalleryEntry(At = 1.5)]
    public static void MenuPreviews(Stage stage)
    {
        var view = Open(
            stage,
            MenuBackgrounds.Showroom.Value,
            body =>
            {
                var frame = body.Frame("RARITY_Legendary");
                frame.Hints.BackHint();
                var columns = frame.Body.Columns();
                var gear = columns.Column(Space.Apart).Grow(3);
                gear.Panel(padding: 16).GrowTall().Preview(turn: 90).GrowTall();
                gear.Panel(padding: 16).GrowTall().Preview().GrowTall();
                columns.Panel(padding: 16).Grow(2).Preview().GrowTall();
            }
        );
        var mask = stage.Create("Mask");
        mask.Add(
            new MeshRenderer
            {
                Mesh = Wardrobe.Masks["BrassOwl"].Value,
                SharedMaterial = Palette.Plain(0xFFFFFF).Material,
            }
        );
        var figure = Crew.Benvar.Value.Instantiate();
        figure.Require<Animator>().Play("MenuPose");
        SceneObject[] things = [Arsenal.CloseUps["Drover"].Value.Instantiate(), mask, figure];
        foreach (var (preview, thing) in view.GetAllInChildren<RenderToTexture>().Zip(things))
        {
            preview.RenderToTextureRig.UpdateRenderParent(thing);
        }
    }

    [GalleryEntry(At = 2.2)]
    public static void MenuPreviewsTurning(Stage stage)
    {
        MenuPreviews(stage);
        var feed = stage.Application.Input.Feed;
        feed.Tilt(feed.Connect(), GamepadAxis.RightX, 0.4f);
    }

    [GalleryEntry(At = 1)]
    public static void MenuOverTheScene(Stage stage)
    {
        var view = Bank.Level.Value.Instantiate().Find("Views")!.Find("Menu")!;
        view.Add(new Camera { FieldOfView = 42 }).SceneObject.Add(PictureLooks.Night());
        Open(
            stage,
            MenuBackgrounds.Shaded.Value,
            body => body.Logo(72).Pinned(Anchor.TopLeft, x: Space.Margin, y: -Space.Margin)
        );
    }

    private static SceneObject Open(Stage stage, RectTransform background, Action<SceneObject> build)
    {
        var services = stage.Services(builder =>
        {
            builder.Register<Locator<BackgroundParent>>();
            builder.RegisterPreviews();
        });
        var menus = services.Instantiate(MenuGraph.Root.Value);
        var screen = MenuGraph.Screen("MainMenu", new(() => background), view => build(view.Body!.SceneObject));
        return services.Instantiate(screen.Value, menus.UIViewsParent.SceneObject).SceneObject;
    }
}
