using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Streaming;

namespace Legacy.Arcade.Match;

/// <summary>A picture over a place of the level that is seen through walls, and fades as the player comes near.</summary>
internal sealed class Landmark : Component
{
    private const float Size = 44;
    private const float ScaleByDistance = 0.0011f;

    /// <summary>In metres.</summary>
    private const float GoneAt = 4,
        FullFrom = 8;

    private ArcadeEyes _eyes = null!;
    private Image _picture = null!;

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
        var image = ArcadeMenu
            .AddBox(pin, "Picture", Anchor.Center, new(Size), default, new Shape { Fill = Color.Clear })
            .Get<Image>()!;
        var loader = new ResourceLoader_SpriteRenderer();
        loader.AddResource(image, picture, AssetBundlePriority.HUDStatsTexture);
        pin.Add(loader);
        pin.Add(new Landmark { _eyes = eyes, _picture = image });
    }

    protected override void LateUpdate()
    {
        var eyes = _eyes.Transform;
        var distance = Vector3.Distance(eyes.Position, Transform.Position);
        var share = Scalars.Clamp01((distance - GoneAt) / (FullFrom - GoneAt));
        _picture.Enabled = share > 0 && _eyes.Guest?.Phase == MatchPhase.Playing;
        if (_picture.Enabled)
        {
            _picture.Color = Color.White.WithAlpha(0.75f * share);
            Transform.Rotation = eyes.Rotation;
            Transform.LocalScale = new(distance * ScaleByDistance);
        }
    }
}
