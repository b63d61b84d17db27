/*
 * Pins a round picture to a place in the level and keeps it readable from any distance. Add builds
 * a pin with a world canvas, a disc and a picture that a loader fills, then attaches the component
 * that looks after them. In each LateUpdate the distance to the eyes decides whether the disc is
 * shown, how opaque it is and how large it must be.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Streaming;

namespace Legacy.Arcade.Match;

/// <summary>A picture over a place of the level that is seen through walls, and fades as the player comes near.</summary>
internal sealed class Landmark : Component
{
    private const float Size = 60;
    /// <summary>
    /// World scale for each metre of distance, which keeps the size on screen about the same: at 10
    /// m the disc is 60 * 0.012 = 0.72 wide, at 20 m 1.44.
    /// </summary>
    private const float ScaleByDistance = 0.0012f;

    /// <summary>In metres.</summary>
    private const float GoneAt = 4,
        FullFrom = 8;

    private static readonly Shape Disc = new()
    {
        Corners = Size / 2,
        Fill = Color.Hex(0x0C0A1C, 0.75f),
        BorderWidth = 2,
        Border = Color.Hex(0xFFD24A, 0.7f),
    };

    private ArcadeEyes _eyes = null!;
    private CanvasGroup _look = null!;

    public static void Add(SceneObject parent, ArcadeEyes eyes, string picture, Vector3 place)
    {
        var pin = parent.AddChild("Landmark", new RectTransform());
        pin.Transform.Position = place;
        pin.Add(
            new Canvas
            {
                Space = CanvasSpace.World,
                WorldCamera = eyes.SceneObject.Require<Camera>(),
                SortingOrder = -1,
            }
        );
        var disc = ArcadeMenu.AddBox(pin, "Disc", Anchor.Center, new(Size), default, Disc);
        var image = ArcadeMenu
            .AddBox(disc, "Picture", Anchor.Center, new(Size * 0.65f), default, new Shape { Fill = Color.Clear })
            .Get<Image>()!;
        var loader = new ResourceLoader_SpriteRenderer();
        loader.AddResource(image, picture, AssetBundlePriority.HUDStatsTexture);
        pin.Add(loader);
        // The group sits on the disc and not on the pin, so hiding the disc leaves this component
        // running and able to show it again.
        pin.Add(new Landmark { _eyes = eyes, _look = disc.Add<CanvasGroup>() });
    }

    protected override void LateUpdate()
    {
        var eyes = _eyes.Transform;
        var distance = Vector3.Distance(eyes.Position, Transform.Position);
        // 0 up to 4 m, (6 - 4) / (8 - 4) = 0.5 at 6 m, and 1 from 8 m on.
        var share = Scalars.Clamp01((distance - GoneAt) / (FullFrom - GoneAt));
        _look.SceneObject.IsActive = share > 0 && _eyes.Guest?.Phase == MatchPhase.Playing;
        if (_look.SceneObject.IsActive)
        {
            _look.Alpha = 0.8f * share;
            Transform.Rotation = eyes.Rotation;
            Transform.LocalScale = new(distance * ScaleByDistance);
        }
    }
}
